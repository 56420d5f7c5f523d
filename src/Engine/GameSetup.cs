using System.Reflection;

namespace Engine;

/// <summary>What a game is made of, and what its host gives it. Left as it is, it is an empty game without a window.</summary>
public sealed record GameSetup
{
    /// <summary>The game's code: all that data may name beside the engine, and where its start-up hooks are found.</summary>
    public IReadOnlyList<Assembly> Assemblies { get; init; } = [];

    /// <summary>The authored scenes by build index; the first is loaded at the start.</summary>
    public IReadOnlyList<SceneDefinition> Scenes { get; init; } = [];

    public IReadOnlyList<Asset> Assets { get; init; } = [];

    /// <summary>The world outside the process; a game that never asks for it needs none.</summary>
    public IPlatform? Platform { get; init; }

    public IClock Clock { get; init; } = new SystemClock();

    /// <summary>What the speakers play from; without one, sounds keep their time and are never rendered.</summary>
    public Mixer? Mixer { get; init; }

    /// <summary>The graphics card; without one nothing is drawn.</summary>
    public IGraphicsDevice? Graphics { get; init; }

    /// <summary>Puts the frame that was drawn on the screen; none if the host does that after the tick.</summary>
    public Action? ShowFrame { get; init; }

    /// <summary>Whether <see cref="Resources.CollectGarbage"/> asks the runtime, or leaves it to choose its time.</summary>
    public bool CollectsGarbage { get; init; } = true;

    /// <summary>Makes <see cref="Chance"/> repeat itself from run to run.</summary>
    public int? Seed { get; init; }
}
