using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>
/// Logs values while a developer looks for a fault. Each line names the method that has written it, and its line of code. The game itself
/// never calls this.
/// </summary>
/// <remarks>The class has no namespace, so that it can be called from anywhere without a using directive.</remarks>
public class Logger : Behaviour
{
    private static Logger? _instance;

    // Lines that are logged with "gui: true" are only collected here. The game has no view that would show them.
    [NotSaved] public readonly List<FrameLog> frameLog = [];

    /// <summary>The object of the logger, or null if there is none yet.</summary>
    public static GameObject? consoleGameObject { get; private set; }

    /// <summary>The only logger. It is created at the first use.</summary>
    public static Logger Instance
    {
        get
        {
            SetInstance();
            return _instance!;
        }
    }

    /// <summary>The colours in which a view should show the <see cref="frameLog"/>.</summary>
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

    /// <summary>Logs a value. A collection is not logged, but run through, so that a lazy one does its work.</summary>
    /// <param name="gui">Whether the line goes into <see cref="frameLog"/> and not into the usual log.</param>
    /// <param name="caller">The calling method. The compiler fills in this and the number of the line.</param>
    public static void EditorLog(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => $" :{value}", gui, caller, sourceLineNumber);

    /// <summary>Logs a value as indented JSON. A collection is not logged, but run through, so that a lazy one does its work.</summary>
    /// <inheritdoc cref="EditorLog"/>
    public static void EditorLogJson(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => "\n" + Json.Write(value, pretty: true), gui, caller, sourceLineNumber);

    /// <summary>Logs that the calling line of code was reached, with its class.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)] // the class is found one step up in the stack
    public static void StatusLog([CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0)
    {
        string? type = new StackFrame(1).GetMethod()?.DeclaringType?.Name;
        Debug.LogInfo($"Type:{type}Line:{sourceLineNumber} Caller:{caller}");
    }

    /// <summary>Logs a value with the stack of calls that led here.</summary>
    public static void EditorLogWithTrace(object? obj)
    {
        string stack = System.Environment.StackTrace;
        int secondLine = stack.IndexOf('\n') + 1; // the first line is only the call that has read the stack
        Debug.LogInfo($"{obj} {stack[secondLine..].TrimStart()}");
    }

    protected override void WhenCreated()
    {
        labelStyle = (GetColor(new Color(0, 0.3f, 0.5f, 0.6f)), Color.White);
        Log.TracesInformation = false; // the lines name their caller, and would be hard to read with a stack of calls each
    }

    /// <param name="describe">Turns the value into text. This is not called for null.</param>
    private static void Write(object? obj, Func<object, string> describe, bool gui, string caller, int line)
    {
        if (obj is IEnumerable items and not string)
        {
            foreach (object? _ in items) { }
            return;
        }

        string value = obj is null ? " :null" : describe(obj);
        string text = $"Caller:{caller} Line:{line}{value}";
        if (gui) Instance.frameLog.Add(new FrameLog(text, Time.Frame));
        else Debug.LogInfo(text);
    }
}

/// <summary>A line of <see cref="Logger.frameLog"/>, and the number of the frame in which it was logged.</summary>
public readonly record struct FrameLog(object obj, int frame);
