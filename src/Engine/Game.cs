using System.Reflection;

namespace Engine;

/// <summary>A running game, one at a time in a process. Its host, a window or a test, ticks, pauses and ends it.</summary>
public sealed class Game : IDisposable
{
    private static readonly IReadOnlyList<Asset> _builtInAssets = Asset.AllIn(typeof(Game).Assembly);

    // The game's assemblies and the libraries of ours between them and the engine, lowest first.
    private readonly List<Assembly> _hooked;

    /// <summary>Starts the game: when this returns, its first scene is loaded.</summary>
    public Game(GameSetup setup)
    {
        if (Current is not null) throw new InvalidOperationException("A game is running already. Dispose of it first.");
        Current = this;
        Setup = setup;
        Assembly[] assemblies = [typeof(Game).Assembly, .. setup.Assemblies];
        _hooked = GameHooks.WithLibraries(assemblies);

        MainThread.Claim();
        Registry.SetAssemblies(assemblies);
        Time.Reset(setup.Clock);
        Audio.Mixer = setup.Mixer;
        if (setup.Seed is { } seed) Chance.Seed(seed);
        Resources.Add([.. _builtInAssets, .. setup.Assets]);
        Scenes.SetAuthored(setup.Scenes);

        GameHooks.Run<BeforeFirstSceneAttribute>(_hooked);
        Guarded.Call(Scenes.LoadFirst);
        GameHooks.Run<AfterFirstSceneAttribute>(_hooked);
    }

    /// <summary>The game goes to the background or comes back. Its components hear of it after this.</summary>
    public event Action<bool>? FocusChanged;

    public static Game? Current { get; private set; }

    public GameSetup Setup { get; }

    public bool IsPaused { get; private set; }

    /// <summary>Runs one frame, unless the game is paused.</summary>
    public void Tick()
    {
        if (IsPaused) return;
        MainThread.Claim();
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
        Scenes.UnloadAll(); // what the assets' last hooks made
        ObjectTable.ForgetCollected();
        GameHooks.Run<WhenGameEndsAttribute>(Enumerable.Reverse(_hooked));
        MainThread.Close();
        Current = null;
    }

    private void SetPaused(bool isPaused)
    {
        IsPaused = isPaused;
        Audio.SetPaused(isPaused);
        MainThread.Claim();
        Guarded.CallEach(FocusChanged, !isPaused);
        FrameHooks.ForEachRunning(behaviour => behaviour.RaiseFocused(!isPaused));
        FrameHooks.ForEachRunning(behaviour => behaviour.RaisePaused(isPaused));
    }
}
