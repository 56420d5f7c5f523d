using System.Reflection;

namespace Engine;

/// <summary>What a game is made of, and what its host gives it. Left as it is, it is an empty game without a window.</summary>
public sealed record GameSetup
{
    /// <summary>
    /// The game's code. Saves and other data can refer to types in these assemblies and in the engine, and to no others. The game's
    /// <see cref="GameHookAttribute"/>s are looked for here, and in the libraries that these assemblies refer to.
    /// </summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];

    /// <summary>The authored scenes, in the order of their build indices. The first is loaded at the start.</summary>
    public IReadOnlyList<SceneDefinition> Scenes { get; init; } = [];

    public IReadOnlyList<Asset> Assets { get; init; } = [];

    /// <summary>The device: files, the internet, other apps and the like. A game that never asks for it needs none.</summary>
    public IPlatform? Platform { get; init; }

    public IClock Clock { get; init; } = new SystemClock();

    /// <summary>Mixes the sounds for the speakers. Without a mixer, sounds last as long as usual, but nobody hears them.</summary>
    public Mixer? Mixer { get; init; }

    /// <summary>The graphics card. Without one, nothing is drawn.</summary>
    public IGraphicsDevice? Graphics { get; init; }

    /// <summary>
    /// Puts the frame that was drawn on the screen. It is called within <see cref="Game.Tick"/>. Null if the host shows the frame after the
    /// tick.
    /// </summary>
    public Action? ShowFrame { get; init; }

    /// <summary>
    /// Whether <see cref="Resources.ReleaseUnused"/> starts a garbage collection. If not, the .NET runtime alone decides when to collect.
    /// </summary>
    public bool CollectsGarbage { get; init; } = true;

    /// <summary>If set, <see cref="Chance"/> gives the same random numbers in every run.</summary>
    public int? Seed { get; init; }
}
