using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>A developer's log, whose lines say which member wrote them and from which line.</summary>
public class Logger : Behaviour
{
    private static Logger? _instance;

    /// <summary>The lines that were meant for the screen.</summary>
    [NotSaved] public readonly List<FrameLog> frameLog = [];

    public static GameObject? consoleGameObject { get; private set; }

    public static Logger Instance
    {
        get
        {
            SetInstance();
            return _instance!;
        }
    }

    /// <summary>How the lines for the screen are to look.</summary>
    public (Texture2D? Background, Color TextColor) labelStyle { get; private set; }

    public static void SetInstance()
    {
        if (_instance != null) return;
        consoleGameObject = new GameObject("RuntimeConsole");
        SurviveSceneLoads(consoleGameObject);
        _instance = consoleGameObject.AddComponent<Logger>();
    }

    /// <summary>A texture of one pixel in this colour.</summary>
    public static Texture2D GetColor(Color color)
    {
        var texture = new Texture2D(1, 1) { Name = "loggerColor" };
        texture.SetPixel(0, 0, color);
        texture.Apply(keepReadable: false);
        return texture;
    }

    /// <summary>Logs a value, or with <paramref name="gui"/> keeps it for the screen. A collection gives no line.</summary>
    public static void EditorLog(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => $" :{value}", gui, caller, sourceLineNumber);

    /// <summary>The same, with the value as indented JSON.</summary>
    public static void EditorLogJson(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => "\n" + Json.Write(value, pretty: true), gui, caller, sourceLineNumber);

    /// <summary>Logs that this place in the code was reached.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static void StatusLog([CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Debug.LogInfo($"Type:{new StackFrame(1).GetMethod()?.DeclaringType?.Name}Line:{sourceLineNumber} Caller:{caller}");

    /// <summary>Logs a value with the calls that led here.</summary>
    public static void EditorLogWithTrace(object? obj)
    {
        const int INSIDE_FIRST_LINE = 10;
        string trace = System.Environment.StackTrace;
        int next = trace.IndexOf("at", INSIDE_FIRST_LINE, StringComparison.Ordinal);
        Debug.LogInfo($"{obj} {trace[Math.Max(next, 0)..]}");
    }

    protected override void WhenCreated()
    {
        labelStyle = (GetColor(new Color(0, 0.3f, 0.5f, 0.6f)), Color.White);
        Log.TracesInformation = false;
    }

    private static void Write(object? obj, Func<object, string> describe, bool gui, string caller, int line)
    {
        if (obj is IEnumerable items and not string)
        {
            foreach (object? _ in items) { } // a lazy one does its work, and is not shown
            return;
        }

        string text = $"Caller:{caller} Line:{line}{(obj is null ? " :null" : describe(obj))}";
        if (gui) Instance.frameLog.Add(new FrameLog(text, Time.Frame));
        else Debug.LogInfo(text);
    }
}

/// <summary>A line for the screen, and the frame in which it was written.</summary>
public readonly record struct FrameLog(object obj, int frame);
