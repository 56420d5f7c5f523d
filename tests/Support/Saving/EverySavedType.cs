using Quorrel;

namespace Support;

/// <summary>Fills, saves, loads and compares one object of every type in the registry, whichever those are by now.</summary>
public static class EverySavedType
{
    /// <summary>The types whose records have fields; the others are only ever found again, as assets of the game.</summary>
    public static IEnumerable<Type> All => SerializationMappings.RegisteredTypes.Where(type =>
        type.IsAssignableTo(typeof(Object)) && !type.IsAbstract
        && SerializationMappings.GetObjectSerializer(type)!.SerializeDelegate is not null && KeptMembers.Of(type).Length > 0);

    public static void AssertComesBack(SaveStore store)
    {
        List<GameObject> roots = [.. All.Select(type => new GameObject(type.FullName!) { IsActiveSelf = false })];
        List<ISaveCallbacks> listeners = [.. All.Zip(roots).SelectMany(pair => Fill(pair.First, pair.Second))];
        store.LearnAssets();

        byte[] file = store.Save(roots);

        // The copies will have been told of a load since the save, so the originals are too.
        listeners.ForEach(listener => listener.AfterLoad());
        var before = new WorldSnapshot(roots);
        roots.ForEach(Object.DestroyNow);
        before.AssertSameAs(new WorldSnapshot(store.Load(file)));
    }

    /// <summary>A file that holds one filled object of the type, below a root that is switched off.</summary>
    public static byte[] FileOf(Type type, SaveStore store)
    {
        var root = new GameObject(type.Name) { IsActiveSelf = false };
        Fill(type, root);
        store.LearnAssets();
        byte[] file = store.Save(root);
        Object.DestroyNow(root);
        return file;
    }

    private static List<ISaveCallbacks> Fill(Type type, GameObject root)
    {
        var filler = new Filler(root);
        Object subject = filler.Create(type);
        filler.Fill(subject);
        root.AddComponent<ReferenceHolder>().held = subject;
        return filler.Listeners;
    }
}
