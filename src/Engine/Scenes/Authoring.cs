using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Content at work. Fields come first and hooks later: what is made here waits, whatever its flags, until all of it is
/// filled and wired, and each component that is added sets its defaults.
/// </summary>
public sealed class Authoring
{
    private readonly List<GameObject> _made = [];

    private Authoring(StoredAsset? asset) => Asset = asset;

    internal static Authoring? Current { get; private set; }

    /// <summary>The stored asset that is being made; none while a scene is.</summary>
    internal StoredAsset? Asset { get; }

    /// <summary>Builds objects in the active scene and then wakes them as one batch.</summary>
    public static void Build(Action build) => Build(Scenes.Active, build);

    /// <inheritdoc cref="Build(Action)"/>
    public static T Build<T>(Func<T> build)
    {
        T built = default!;
        Build(() => { built = build(); });
        return built;
    }

    /// <summary>Builds objects in a scene and then wakes them as one batch.</summary>
    public static void Build(Scene scene, Action build)
    {
        if (Current is { Asset: null } && scene == Scenes.Active)
        {
            build(); // part of the batch that is being built already
            return;
        }

        var authoring = new Authoring(asset: null);
        Scene active = Scenes.Active;
        Scenes.Active = scene;
        try { authoring.Run(build); }
        finally { Scenes.Active = active; }
        authoring.Wake();
    }

    /// <summary>Makes a stored asset: its objects lie in no scene and never run.</summary>
    internal static void Store(StoredAsset asset, Action build) => new Authoring(asset).Run(build);

    internal bool Add(GameObject made)
    {
        _made.Add(made);
        return true;
    }

    private void Run(Action build)
    {
        Authoring? outer = Current;
        Current = this;
        try { build(); }
        finally { Current = outer; }
    }

    private void Wake()
    {
        _made.RemoveAll(made => made.IsDestroyed);
        foreach (GameObject made in _made)
        {
            foreach (Component component in made.Components)
            {
                if (component.Kind.HasSaveCallbacks) SavedFields.RunCallbacks(component);
            }
        }

        List<GameObject> tops = [.. _made.Where(made => made.Transform.Parent is not { Owner.IsBeingBuilt: true })];
        tops.Sort((a, b) => a.HierarchyOrder.CompareTo(b.HierarchyOrder));
        foreach (GameObject made in _made) made.IsBeingBuilt = false;
        Lifecycle.ApplyActiveFlags(CollectionsMarshal.AsSpan(tops));
        foreach (GameObject top in tops) Lifecycle.TellChildrenChanged(top.Transform.Parent);
    }
}
