using System.Runtime.InteropServices;

namespace Kelvo.Engine.Hosts.Window;

/// <summary>
/// Pictures take large blocks of memory outside of .NET. On Linux the C library soon begins to keep those that are given
/// back, for blocks to come that hardly ever fit: after a few screens that is a third of all that the program holds.
/// </summary>
static partial class LargeBlocks
{
    const int MmapThreshold = -3;
    const int Bytes = 128 << 10;

    public static void GiveBackAtOnce()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetOption(MmapThreshold, Bytes);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than that of GNU have no such habit, nor the option.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
