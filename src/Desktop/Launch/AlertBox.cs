using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The system's own box with a line of text, where Windows and macOS have one. The game needs no window for it.</summary>
internal static partial class AlertBox
{
    private const string TITLE = "Talloway";
    private const string CORE_FOUNDATION = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const uint ERROR_ICON = 0x10;

    /// <summary>Returns once it was closed.</summary>
    public static void Show(string text)
    {
        if (OperatingSystem.IsWindows()) MessageBox(0, text, TITLE, ERROR_ICON);
        if (OperatingSystem.IsMacOS()) DisplayAlert(0, 0, 0, 0, 0, MacText(TITLE), MacText(text), 0, 0, 0, out _);
    }

    private static nint MacText(string text) => CreateString(0, text, text.Length);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);

    [LibraryImport(CORE_FOUNDATION, EntryPoint = "CFStringCreateWithCharacters", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateString(nint allocator, string characters, nint count);

    [LibraryImport(CORE_FOUNDATION, EntryPoint = "CFUserNotificationDisplayAlert")]
    private static partial int DisplayAlert(
        double seconds, nuint kind, nint icon, nint sound, nint localization, nint title, nint text,
        nint button, nint secondButton, nint thirdButton, out nuint answer);
}
