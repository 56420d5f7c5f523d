using System.Reflection;

namespace Engine;

/// <summary>A running game, one at a time in a process. Its host, a window or a test, ticks, pauses and ends it.</summary>
public sealed class Game : IDisposable
{
    private static readonly IReadOnlyList<Asset> _builtInAssets = Asset.AllIn(typeof(Game).Assembly);

    // The assemblies whose start and end hooks are called: the engine, the game, and the libraries that the game is built on. Each one
    // comes after those that it refers to.
    private readonly List<Assembly> _assembliesWithHooks;

    /// <summary>Starts the game: when this returns, its first scene is loaded.</summary>
    public Game(GameSetup setup)
    {
        if (Current is not null) throw new InvalidOperationException("A game is running already. Dispose of it first.");
        Current = this;
        Setup = setup;
        Assembly[] assemblies = [typeof(Game).Assembly, .. setup.Assemblies];
        _assembliesWithHooks = GameHooks.WithLibraries(assemblies);

        // These steps only hand over what the setup contains. The game's own code first runs in the hooks below, and finds all of it.
        MainThread.Claim();
        Registry.SetAssemblies(assemblies);
        Time.Reset(setup.Clock);
        Audio.Mixer = setup.Mixer;
        if (setup.Seed is { } seed) Chance.Seed(seed);
        Resources.Add([.. _builtInAssets, .. setup.Assets]);
        Scenes.SetAuthored(setup.Scenes);

        GameHooks.Run<BeforeFirstSceneAttribute>(_assembliesWithHooks);
        Guarded.Call(Scenes.LoadFirst);
        GameHooks.Run<AfterFirstSceneAttribute>(_assembliesWithHooks);
    }

    /// <summary>
    /// The game goes to the background (false) or comes to the front again (true). Its components are told after the listeners of this
    /// event.
    /// </summary>
    public event Action<bool>? FocusChanged;

    public static Game? Current { get; private set; }

    public GameSetup Setup { get; }

    public bool IsPaused { get; private set; }

    /// <summary>Runs one frame, unless the game is paused.</summary>
    public void Tick()
    {
        if (IsPaused) return;
        MainThread.Claim(); // the host may call from another thread than before
        FrameLoop.RunFrame();
    }

    /// <summary>Sends the game to the background. This is when it saves, so the call may take long.</summary>
    public void Pause()
    {
        if (!IsPaused) SetPaused(true);
    }

    public void Resume()
    {
        if (IsPaused) SetPaused(false);
    }

    /// <summary>Quits: delivers the pause, then destroys every scene and asset.</summary>
    public void Dispose()
    {
        if (Current != this) return;
        Pause();
        Scenes.UnloadAll();
        foreach (Object left in ObjectTable.All()) Object.DestroyNow(left);
        Scenes.UnloadAll(); // hooks of the objects destroyed above may have created new ones
        ObjectTable.ForgetCollected(); // so that the next game begins with an empty table
        GameHooks.Run<WhenGameEndsAttribute>(Enumerable.Reverse(_assembliesWithHooks));
        MainThread.Close();
        Current = null;
    }

    private void SetPaused(bool isPaused)
    {
        IsPaused = isPaused;
        Audio.SetPaused(isPaused);
        MainThread.Claim(); // as in Tick
        Guarded.CallEach(FocusChanged, !isPaused);
        FrameHooks.ForEachRunning(behaviour => behaviour.RaiseFocused(!isPaused));
        FrameHooks.ForEachRunning(behaviour => behaviour.RaisePaused(isPaused));
    }
}
