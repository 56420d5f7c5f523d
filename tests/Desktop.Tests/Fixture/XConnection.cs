using System.Runtime.InteropServices;

namespace Desktop.Tests;

/// <summary>
/// Sends windows two messages of a window manager, which xdotool can't send: one asks for an answer, and the other asks the window to
/// close.
/// </summary>
internal sealed unsafe partial class XConnection : IDisposable
{
    private const string XLIB = "libX11.so.6";

    // Numbers of the X protocol
    private const int CLIENT_MESSAGE = 33; // the kind of event that both messages are
    private const nint SUBSTRUCTURE_NOTIFY = 1 << 19; // the mask of the events to which windows answer

    private readonly nint _display;

    public XConnection(string display)
    {
        XSetErrorHandler(&IgnoreError); // the usual handler ends the process when a window no longer exists
        _display = XOpenDisplay(display);
        Assert.True(_display != 0, $"The display {display} cannot be opened.");
        XSelectInput(_display, XDefaultRootWindow(_display), SUBSTRUCTURE_NOTIFY);
    }

    /// <summary>Asks a window for an answer. It answers when it next reads its events.</summary>
    public void Ping(nint window) => Send(window, "_NET_WM_PING");

    /// <summary>Returns whether a window has answered, and forgets that answer.</summary>
    public bool TakePingAnswer()
    {
        while (XCheckTypedEvent(_display, CLIENT_MESSAGE, out ClientMessage message) != 0)
        {
            if (message.Protocol == Atom("_NET_WM_PING")) return true;
        }
        return false;
    }

    public void AskToClose(nint window) => Send(window, "WM_DELETE_WINDOW");

    public void Dispose() => XCloseDisplay(_display);

    private void Send(nint window, string protocol)
    {
        var message = new ClientMessage
        {
            Type = CLIENT_MESSAGE,
            Window = window,
            MessageType = Atom("WM_PROTOCOLS"),
            Format = 32,
            Protocol = Atom(protocol),
        };
        XSendEvent(_display, window, 0, 0, message);
        XFlush(_display);
    }

    /// <summary>Returns the number that the X server has given to a name.</summary>
    private nint Atom(string name) => XInternAtom(_display, name, 0);

    [UnmanagedCallersOnly]
    private static int IgnoreError(nint display, nint error) => 0;

    /// <summary>Those fields of XClientMessageEvent that are needed here, on a 64-bit computer.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct ClientMessage
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint MessageType;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public nint Protocol;
    }

    [LibraryImport(XLIB, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport(XLIB, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(XLIB)]
    private static partial nint XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [LibraryImport(XLIB)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(XLIB)]
    private static partial int XSelectInput(nint display, nint window, nint mask);

    [LibraryImport(XLIB)]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint mask, in ClientMessage message);

    [LibraryImport(XLIB)]
    private static partial int XCheckTypedEvent(nint display, int type, out ClientMessage message);

    [LibraryImport(XLIB)]
    private static partial int XFlush(nint display);

    [LibraryImport(XLIB)]
    private static partial int XCloseDisplay(nint display);
}
