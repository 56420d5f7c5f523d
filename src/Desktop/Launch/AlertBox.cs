using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// A message box of the operating system, for errors before the game has a window. Only Windows and macOS have one; elsewhere the
/// terminal has to do.
/// </summary>
internal static partial class AlertBox
{
    private const string TITLE = "Talloway";
    private const string CORE_FOUNDATION = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    private const uint MB_ICONERROR = 0x10; // shows the box with the icon for errors

    /// <summary>Shows a text and waits until the player has closed the box.</summary>
    public static void Show(string text)
    {
        if (OperatingSystem.IsWindows()) MessageBox(owner: 0, text, TITLE, MB_ICONERROR);
        if (OperatingSystem.IsMacOS()) ShowOnMac(text);
    }

    // A zero stands for the default, or for none: no time limit, the plain icon, one button that says "OK".
    private static void ShowOnMac(string text) =>
        DisplayAlert(0, 0, 0, 0, 0, ToMacString(TITLE), ToMacString(text), 0, 0, 0, out _);

    private static nint ToMacString(string text) => CreateString(allocator: 0, text, text.Length);

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);

    [LibraryImport(CORE_FOUNDATION, EntryPoint = "CFStringCreateWithCharacters", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateString(nint allocator, string characters, nint count);

    [LibraryImport(CORE_FOUNDATION, EntryPoint = "CFUserNotificationDisplayAlert")]
    private static partial int DisplayAlert(
        double seconds, nuint kind, nint icon, nint sound, nint localization, nint title, nint text,
        nint button, nint secondButton, nint thirdButton, out nuint answer);
}
