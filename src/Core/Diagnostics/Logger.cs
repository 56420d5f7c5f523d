using System.Diagnostics;
using System.Runtime.CompilerServices;

/// <summary>
/// Logs values for developers. Each line names the method that has written it, and its line of code. Lines go into the usual log (<see
/// cref="Debug"/>), or into a list that is meant to be shown on the screen.
/// </summary>
public class Logger : Behaviour
{
    private static Logger? _instance;

    /// <summary>The lines for the screen: those that were logged with <c>gui: true</c>. Nothing shows them yet.</summary>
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

    /// <summary>Logs a value, but nothing for a collection.</summary>
    /// <param name="gui">Whether the line goes into <see cref="frameLog"/> and not into the usual log.</param>
    /// <param name="caller">The calling method. The compiler fills in this and the number of the line.</param>
    public static void EditorLog(
        object? obj, bool gui = false, [CallerMemberName] string caller = "", [CallerLineNumber] int sourceLineNumber = 0) =>
        Write(obj, value => $" :{value}", gui, caller, sourceLineNumber);

    /// <summary>Logs a value as indented JSON, but nothing for a collection.</summary>
    /// <inheritdoc cref="EditorLog"/>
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
        string stack = System.Environment.StackTrace;
        int secondLine = stack.IndexOf('\n') + 1; // the first line is only the call that has read the stack
        Debug.LogInfo($"{obj} {stack[secondLine..].TrimStart()}");
    }

    protected override void WhenCreated()
    {
        labelStyle = (GetColor(new Color(0, 0.3f, 0.5f, 0.6f)), Color.White);
        Log.TracesInformation = false; // these lines name their caller already, so they need no stack of calls
    }

    /// <param name="describe">Turns the value into text. This is not called for null.</param>
    private static void Write(object? obj, Func<object, string> describe, bool gui, string caller, int line)
    {
        if (obj is IEnumerable items and not string)
        {
            // Lazy collections run their code while they are listed, and callers may count on what that code does.
            foreach (object? _ in items) { }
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
