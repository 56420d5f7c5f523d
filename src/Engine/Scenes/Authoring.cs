using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Builds objects by code: those of a scene, and those of an asset such as a template. While the code runs, no hook of the new
/// components is called. So their fields can be set and connected in any order, and all of them wake together at the end.
/// </summary>
/// <remarks>
/// Each new <see cref="GameObject"/> adds itself to <see cref="Current"/>, and then counts as being built. If the code throws an exception,
/// the objects that it has made never wake.
/// </remarks>
public sealed class Authoring
{
    private readonly List<GameObject> _made = [];

    private Authoring(StoredAsset? asset) => Asset = asset;

    /// <summary>The innermost building that is going on now, if any.</summary>
    internal static Authoring? Current { get; private set; }

    /// <summary>The asset that is being built; null while objects of a scene are.</summary>
    internal StoredAsset? Asset { get; }

    /// <summary>Builds objects in the active scene, and then wakes them all together.</summary>
    public static void Build(Action build) => Build(Scenes.Active, build);

    /// <inheritdoc cref="Build(Action)"/>
    public static T Build<T>(Func<T> build)
    {
        T built = default!;
        Build(() => { built = build(); });
        return built;
    }

    /// <summary>
    /// Builds objects in a scene, and then wakes them all together. Within another call for the same scene, they wake with that call's
    /// objects. Within one for another scene, or within the making of an asset, they wake before this method returns.
    /// </summary>
    public static void Build(Scene scene, Action build)
    {
        bool isBuildingInSameScene = Current is { Asset: null } && scene == Scenes.Active;
        if (isBuildingInSameScene)
        {
            build();
            return;
        }

        var authoring = new Authoring(asset: null);
        Scene formerScene = Scenes.Active;
        Scenes.Active = scene;
        try { authoring.Run(build); }
        finally { Scenes.Active = formerScene; }
        authoring.Wake();
    }

    /// <summary>Builds the objects of an asset. They lie in no scene, and none of them ever wakes.</summary>
    internal static void Store(StoredAsset asset, Action build) => new Authoring(asset).Run(build);

    /// <summary>Notes a new object, so that it wakes at the end. The constructor of <see cref="GameObject"/> calls this.</summary>
    internal void Add(GameObject made) => _made.Add(made);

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
        RunSaveCallbacks();

        // Each tree is woken from its top-most new object, in the order of the hierarchy. The tops are found while all new objects still
        // count as being built.
        List<GameObject> tops = [.. _made.Where(made => made.Transform.Parent is not { Owner.IsBeingBuilt: true })];
        tops.Sort((a, b) => a.HierarchyOrder.CompareTo(b.HierarchyOrder));
        foreach (GameObject made in _made) made.IsBeingBuilt = false;
        Lifecycle.ApplyActiveFlags(CollectionsMarshal.AsSpan(tops));
        foreach (GameObject top in tops) Lifecycle.TellChildrenChanged(top.Transform.Parent);
    }

    /// <summary>Calls the save callbacks, so that the new components are as if they had been saved and loaded.</summary>
    private void RunSaveCallbacks()
    {
        foreach (GameObject made in _made)
        {
            foreach (Component component in made.Components)
            {
                if (component.Kind.HasSaveCallbacks) SaveCallbacks.Run(component);
            }
        }
    }
}
