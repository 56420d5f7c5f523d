using System.Runtime.InteropServices;

namespace Desktop.Tests;

/// <summary>The two messages of a window manager that xdotool cannot send: "are you there?" and "close".</summary>
internal sealed unsafe partial class XConnection : IDisposable
{
    private const string XLIB = "libX11.so.6";
    private const int CLIENT_MESSAGE = 33;
    private const nint SUBSTRUCTURE_NOTIFY = 1 << 19;

    private readonly nint _display;

    public XConnection(string display)
    {
        XSetErrorHandler(&IgnoreError); // the usual one ends the process when a window has gone
        _display = XOpenDisplay(display);
        Assert.True(_display != 0, $"The display {display} cannot be opened.");
        XSelectInput(_display, XDefaultRootWindow(_display), SUBSTRUCTURE_NOTIFY);
    }

    /// <summary>The window answers when it next reads its events.</summary>
    public void Ping(nint window) => Send(window, "_NET_WM_PING");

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

    private nint Atom(string name) => XInternAtom(_display, name, 0);

    [UnmanagedCallersOnly]
    private static int IgnoreError(nint display, nint error) => 0;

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
