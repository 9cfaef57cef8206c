using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;

namespace Kelvo.Engine.Hosts.Notifications;

/// <summary>A message beside the clock of Windows. It belongs to an icon, which goes with it.</summary>
[SupportedOSPlatform("windows")]
sealed partial class WindowsNotifications : SystemNotifications
{
    const int Add = 0;
    const int Delete = 2;
    const int HasIcon = 2;
    const int HasMessage = 16;
    const nint ApplicationIcon = 32512;

    public override Task Show(string title, string text)
    {
        _ = Hide();
        var message = Describe();
        (message.Flags, message.Icon) = (HasIcon | HasMessage, LoadIcon(NativeLibrary.GetMainProgramHandle(), ApplicationIcon));
        (message.Title, message.Text) = (title, text);
        return Shell_NotifyIcon(Add, ref message) ? Task.CompletedTask : throw new IOException("Windows doesn't take the message");
    }

    public override Task Hide()
    {
        var message = Describe();
        Shell_NotifyIcon(Delete, ref message);
        return Task.CompletedTask;
    }

    static IconData Describe()
    {
        using var process = Process.GetCurrentProcess();
        return new IconData { Size = Marshal.SizeOf<IconData>(), Window = process.MainWindowHandle, Tip = "", Text = "", Title = "" };
    }

    [DllImport("shell32", EntryPoint = "Shell_NotifyIconW", CharSet = CharSet.Unicode)]
    [return: MarshalAs(UnmanagedType.Bool)]
    static extern bool Shell_NotifyIcon(int what, ref IconData data);

    [DllImport("user32", EntryPoint = "LoadIconW")]
    static extern nint LoadIcon(nint program, nint name);

    /// <summary>As Windows lays it out.</summary>
    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    struct IconData
    {
        public int Size;
        public nint Window;
        public int Id;
        public int Flags;
        public int Callback;
        public nint Icon;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 128)] public string Tip;
        public int State;
        public int StateMask;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 256)] public string Text;
        public int Version;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 64)] public string Title;
        public int Kind;
        public Guid Item;
        public nint LargeIcon;
    }
}
