/*
 * Shows one message at a time through an icon in the notification area, using calls of the Windows
 * shell. Show removes the icon of the message before, then adds a new one that carries the texts;
 * Hide removes it and frees the picture. Both describe the icon by the same window and an Id of
 * zero, by which the shell finds it again. The picture's handle is kept between calls so that Hide
 * can free it.
 */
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
    const int HasLargePictureOfItsOwn = 4 | 32;
    const int VersionOfIcons = 0x30000;
    const int UsualSize = 64;

    nint picture;

    public override Task Show(string title, string text, byte[]? newPicture)
    {
        // Hide does its work at once and returns a finished task, so nothing is left to await.
        // Without it the shell would refuse a second icon with the same window and Id, and the
        // handle of the old picture would be lost.
        _ = Hide();
        var message = Describe();
        (message.Flags, message.Icon) = (HasIcon | HasMessage, LoadIcon(NativeLibrary.GetMainProgramHandle(), ApplicationIcon));
        (message.Title, message.Text) = (title, text);

        if (newPicture != null)
            picture = CreateIconFromResourceEx(newPicture, newPicture.Length, isIcon: true, VersionOfIcons, 0, 0, UsualSize);

        // The struct is copied before the picture goes in, so plain can be tried if the fuller
        // message is refused.
        var plain = message;
        (message.LargeIcon, message.Kind) = (picture, picture == 0 ? 0 : HasLargePictureOfItsOwn);

        // The message matters more than its picture.
        return Shell_NotifyIcon(Add, ref message) || Shell_NotifyIcon(Add, ref plain)
            ? Task.CompletedTask
            : throw new IOException("Windows doesn't take the message");
    }

    public override Task Hide()
    {
        var message = Describe();
        Shell_NotifyIcon(Delete, ref message);

        if (picture != 0)
            DestroyIcon(picture);

        // Zero means nothing to free: a second Hide doesn't destroy the same handle again.
        picture = 0;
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

    /// <summary>Reads PNG, too.</summary>
    [DllImport("user32")]
    static extern nint CreateIconFromResourceEx(byte[] file, int length, [MarshalAs(UnmanagedType.Bool)] bool isIcon, int version, int width, int height, int flags);

    [DllImport("user32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    static extern bool DestroyIcon(nint icon);

    /// <summary>As Windows lays it out.</summary>
    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    struct IconData
    {
        /// <summary>
        /// The shell tells by this size which layout it gets, so the fields below must keep their
        /// order and types.
        /// </summary>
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
