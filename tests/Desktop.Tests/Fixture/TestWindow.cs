using System.IO.Compression;
using System.Runtime.CompilerServices;
using Framework.Core;
using Framework.Core.Managers;
using Xunit.Sdk;

namespace Desktop.Tests;

/// <summary>
/// The game or a gallery scene, running as a real program that fills a virtual screen. Positions are pixels from the upper
/// left. Nothing here waits for a set time: each action returns once the program has read it, and each look is repeated.
/// </summary>
public sealed class TestWindow : IDisposable
{
    private const int DRAG_STEPS = 8;

    private readonly TemporaryFolder _saves = new();
    private readonly nint _id;

    private TestWindow(VirtualScreen screen, Type program, IEnumerable<string> arguments, string? keptWorld = null)
        : this(screen, saves =>
        {
            if (keptWorld is not null) ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "KeptSaves", keptWorld), saves);
            CountPresentsAsGiven(saves);
            return ChildProcess.StartBuilt(screen.Display, program, [.. arguments, "--saves", saves]);
        })
    {
    }

    /// <param name="start">Starts the program; given an empty folder, which goes with the window.</param>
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

    public static TestWindow OpenGame(int width = 1365, int height = 768, params string[] options) =>
        new(new VirtualScreen(width, height), typeof(Launcher), ["--size", $"{width}x{height}", .. options]);

    /// <param name="keptWorld">The name of a kept save, on a copy of which the game is played.</param>
    public static TestWindow OpenGameIn(string keptWorld, params string[] options) =>
        new(new VirtualScreen(1365, 768), typeof(Launcher), ["--size", "1365x768", .. options], keptWorld);

    /// <param name="scene">A method marked <see cref="GallerySceneAttribute"/>.</param>
    public static TestWindow OpenScene(Action scene, int width = 800, int height = 600) =>
        OpenScene(scene, new VirtualScreen(width, height), "--size", $"{width}x{height}");

    /// <summary>Opens a scene on a screen that the test has prepared; the window takes the screen over.</summary>
    public static TestWindow OpenScene(Action scene, VirtualScreen screen, params string[] options) =>
        new(screen, typeof(Gallery), [Gallery.NameOf(scene.Method), .. options]);

    /// <summary>Today's sticker and gift would cover the screen of a test that a slow machine has held up.</summary>
    public static void CountPresentsAsGiven(string saves)
    {
        Directory.CreateDirectory(saves);
        string today = $"{DateTime.Today:d}";
        File.WriteAllText(
            $"{saves}/preferences.json",
            $$"""{ "{{GiftMenu.KEY_GIFT_TIMER}}": "{{today}}", "{{DailyGiftManager.KEY_GIFT_TIMER}}": "{{today}}" }""");
    }

    /// <summary>Looks until the assertions hold. The last picture is kept as artifacts/screenshots/TEST.png.</summary>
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

    /// <param name="key">By its X name, such as "Escape" or "F11".</param>
    public void Key(string key) => Do($"key {key}");

    public void Resize(int width, int height) => Do($"windowsize {_id} {width} {height}");

    public void Minimise() => Do($"windowminimize {_id}");

    public void Restore() => Do($"windowactivate {_id}");

    public void Close() => Screen.Connection.AskToClose(_id);

    /// <summary>Cuts the program off from its screen, as if that had ended.</summary>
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
