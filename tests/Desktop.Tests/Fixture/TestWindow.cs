using System.IO.Compression;
using System.Runtime.CompilerServices;
using Framework.Core;
using Framework.Core.Managers;
using Xunit.Sdk;

namespace Desktop.Tests;

/// <summary>
/// The game or a gallery scene, which runs as a real program and fills a virtual screen. Positions are pixels from the upper left corner.
/// </summary>
/// <remarks>
/// Nothing here waits for a certain time. An action, such as a tap, returns once the program has read it. Assertions about the picture are
/// repeated until they hold.
/// </remarks>
public sealed class TestWindow : IDisposable
{
    private const int DRAG_STEPS = 8;

    private readonly TemporaryFolder _saves = new();
    private readonly nint _id; // the window's

    private TestWindow(VirtualScreen screen, Type program, IEnumerable<string> arguments, string? keptWorld = null)
        : this(screen, saves =>
        {
            if (keptWorld is not null) ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "KeptSaves", keptWorld), saves);
            CountPresentsAsGiven(saves);
            return ChildProcess.StartBuilt(screen.Display, program, [.. arguments, "--saves", saves]);
        })
    {
    }

    /// <param name="start">
    /// Starts the program. It is given an empty folder for the saves, which is deleted together with the window.
    /// </param>
    public TestWindow(VirtualScreen screen, Func<string, ChildProcess> start)
    {
        Screen = screen;
        Program = start(Saves);
        try
        {
            _id = FindWindow();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public VirtualScreen Screen { get; }

    public ChildProcess Program { get; }

    public string Saves => _saves.Path;

    /// <summary>Opens the game in a new world.</summary>
    public static TestWindow OpenGame(int width = 1365, int height = 768, params string[] options) =>
        new(new VirtualScreen(width, height), typeof(Launcher), ["--size", $"{width}x{height}", .. options]);

    /// <summary>Opens the game in a copy of a world that an earlier release has saved.</summary>
    /// <param name="keptWorld">The name of a file in <c>tests/Play/KeptSaves</c>.</param>
    public static TestWindow OpenGameIn(string keptWorld, params string[] options) =>
        new(new VirtualScreen(1365, 768), typeof(Launcher), ["--size", "1365x768", .. options], keptWorld);

    /// <summary>Opens a scene of the gallery.</summary>
    /// <param name="scene">A method marked <see cref="GallerySceneAttribute"/>.</param>
    public static TestWindow OpenScene(Action scene, int width = 800, int height = 600) =>
        OpenScene(scene, new VirtualScreen(width, height), "--size", $"{width}x{height}");

    /// <summary>Opens a scene on a screen that the test has prepared. The screen is disposed together with the window.</summary>
    public static TestWindow OpenScene(Action scene, VirtualScreen screen, params string[] options) =>
        new(screen, typeof(Gallery), [Gallery.NameOf(scene.Method), .. options]);

    /// <summary>
    /// Notes that today's sticker and gift were given already. On a slow machine, they would otherwise appear during a test and cover the
    /// screen.
    /// </summary>
    public static void CountPresentsAsGiven(string saves)
    {
        Directory.CreateDirectory(saves);
        string today = $"{DateTime.Today:d}";
        File.WriteAllText(
            $"{saves}/preferences.json",
            $$"""{ "{{GiftMenu.KEY_GIFT_TIMER}}": "{{today}}", "{{DailyGiftManager.KEY_GIFT_TIMER}}": "{{today}}" }""");
    }

    /// <summary>Takes photographs of the screen until the assertions hold for one of them.</summary>
    /// <param name="name">The last photograph is kept under this name in <c>artifacts/screenshots</c>.</param>
    /// <returns>The photograph for which the assertions hold.</returns>
    public Screenshot WaitUntil(Action<Screenshot> assertions, [CallerMemberName] string name = "")
    {
        Screenshot picture = null!;
        XunitException? failure = null;
        Patience.WaitFor(() =>
        {
            picture = Screen.Photograph();
            failure = FailureOf(() => assertions(picture));
            return failure is null || Program.HasEnded;
        }, pauseMilliseconds: 50);

        string path = Keep(picture, name);
        if (failure is null) return picture;
        throw new XunitException($"{failure.Message}\nSee {path}\n{Program.Transcript}", failure);
    }

    /// <summary>Waits until the program has printed a line, once or several times.</summary>
    public void WaitForLine(string line, int times = 1)
    {
        bool IsPrinted() => Program.Output.Count(printed => printed == line) >= times;
        Patience.WaitFor(() => IsPrinted() || Program.HasEnded);
        Assert.True(IsPrinted(), $"The program never printed '{line}'.\n{Program.Transcript}");
    }

    public void MoveTo(int x, int y) => Do($"mousemove {x} {y}");

    public void Press(int x, int y) => Do($"mousemove {x} {y} mousedown 1");

    public void Release() => Do("mouseup 1");

    public void Tap(int x, int y) => Do($"mousemove {x} {y} mousedown 1 mouseup 1");

    public void Drag(int fromX, int fromY, int toX, int toY)
    {
        Press(fromX, fromY);
        for (int step = 1; step <= DRAG_STEPS; step++)
            MoveTo(fromX + (toX - fromX) * step / DRAG_STEPS, fromY + (toY - fromY) * step / DRAG_STEPS);
        Release();
    }

    /// <param name="key">The X name of the key, such as "Escape" or "F11".</param>
    public void Key(string key) => Do($"key {key}");

    public void Resize(int width, int height) => Do($"windowsize {_id} {width} {height}");

    public void Minimise() => Do($"windowminimize {_id}");

    public void Restore() => Do($"windowactivate {_id}");

    public void Close() => Screen.Connection.AskToClose(_id);

    /// <summary>Cuts the program off from its screen, as if the screen's server had ended.</summary>
    public void LoseScreen() => Screen.Do($"windowkill {_id}");

    public void Dispose()
    {
        Program.Dispose();
        Screen.Dispose();
        _saves.Dispose();
    }

    private void Do(string command)
    {
        Screen.Do(command);
        WaitUntilEventsAreRead(_id);
    }

    private void WaitUntilEventsAreRead(nint window)
    {
        Screen.Connection.Ping(window);
        bool hasAnswered = Patience.WaitFor(() => Screen.Connection.TakePingAnswer() || Program.HasEnded, pauseMilliseconds: 5);
        Assert.True(hasAnswered, $"The window does not answer.\n{Program.Transcript}");
    }

    private nint FindWindow()
    {
        string? id = null;
        Patience.WaitFor(() =>
        {
            id = Screen.GameWindows.FirstOrDefault();
            return id is not null || Program.HasEnded;
        });
        Assert.True(id is not null, $"No window opened.\n{Program.Transcript}");
        WaitUntilEventsAreRead(nint.Parse(id));
        return nint.Parse(id);
    }

    private static XunitException? FailureOf(Action assertions)
    {
        try
        {
            assertions();
            return null;
        }
        catch (XunitException failure)
        {
            return failure;
        }
    }

    private static string Keep(Screenshot picture, string name)
    {
        DirectoryInfo folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "../../../screenshots"));
        string path = Path.Combine(folder.FullName, $"{name}.png");
        picture.Save(path);
        return path;
    }
}
