using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>A log for developers. Each line says which method has written it, and the number of the line of code.</summary>
public class Logger : Behaviour
{
    private static Logger? _instance;

    /// <summary>The lines that were logged with <c>gui: true</c>. They are meant to be shown on the screen.</summary>
    [NotSaved] public readonly List<FrameLog> frameLog = [];

    public static GameObject? consoleGameObject { get; private set; }

    /// <summary>The logger, which is created at the first use.</summary>
    public static Logger Instance
    {
        get
        {
            SetInstance();
            return _instance!;
        }
    }

    /// <summary>The colours for the lines on the screen.</summary>
    public (Texture2D? Background, Color TextColor) labelStyle { get; private set; }

    /// <summary>Creates the logger, unless there is one. It stays when another scene is loaded.</summary>
    public static void SetInstance()
    {
        if (_instance != null) return;
        consoleGameObject = new GameObject("RuntimeConsole");
        SurviveSceneLoads(consoleGameObject);
        _instance = consoleGameObject.AddComponent<Logger>();
    }

    /// <summary>Creates a texture of a single pixel in this colour.</summary>
    public static Texture2D GetColor(Color color)
    {
        var texture = new Texture2D(1, 1) { Name = "loggerColor" };
        texture.SetPixel(0, 0, color);
        texture.Apply(keepReadable: false);
        return texture;
    }

    /// <summary>Logs a value. A collection is not logged.</summary>
    /// <param name="gui">Whether the line goes into <see cref="frameLog"/> and not into the usual log.</param>
    public static void EditorLog(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => $" :{value}", gui, caller, sourceLineNumber);

    /// <summary>Logs a value as indented JSON. A collection is not logged.</summary>
    /// <param name="gui">Whether the line goes into <see cref="frameLog"/> and not into the usual log.</param>
    public static void EditorLogJson(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => "\n" + Json.Write(value, pretty: true), gui, caller, sourceLineNumber);

    /// <summary>Logs that the calling line of code was reached, with its class.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)] // the class is found one step up in the stack
    public static void StatusLog([CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Debug.LogInfo($"Type:{new StackFrame(1).GetMethod()?.DeclaringType?.Name}Line:{sourceLineNumber} Caller:{caller}");

    /// <summary>Logs a value with the stack of calls that led here.</summary>
    public static void EditorLogWithTrace(object? obj)
    {
        const int PAST_FIRST_AT = 10; // the first line of the stack is the call that reads it, and is left out
        string trace = System.Environment.StackTrace;
        int secondLine = trace.IndexOf("at", PAST_FIRST_AT, StringComparison.Ordinal);
        Debug.LogInfo($"{obj} {trace[Math.Max(secondLine, 0)..]}");
    }

    protected override void WhenCreated()
    {
        labelStyle = (GetColor(new Color(0, 0.3f, 0.5f, 0.6f)), Color.White);
        Log.TracesInformation = false; // lines that only inform are logged without a stack of calls
    }

    private static void Write(object? obj, Func<object, string> describe, bool gui, string caller, int line)
    {
        if (obj is IEnumerable items and not string)
        {
            foreach (object? _ in items) { } // a lazy collection still does its work
            return;
        }

        string value = obj is null ? " :null" : describe(obj);
        string text = $"Caller:{caller} Line:{line}{value}";
        if (gui) Instance.frameLog.Add(new FrameLog(text, Time.Frame));
        else Debug.LogInfo(text);
    }
}

/// <summary>A line for the screen, and the number of the frame in which it was logged.</summary>
public readonly record struct FrameLog(object obj, int frame);
