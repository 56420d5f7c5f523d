using Quorrel;

namespace Support;

/// <summary>Tests that objects of all saved types come back from a save as they were. The types are those of the registry.</summary>
public static class EverySavedType
{
    /// <summary>The types whose fields are saved. Of the others, a save only notes which asset of the game is meant.</summary>
    public static IEnumerable<Type> All => SerializationMappings.RegisteredTypes.Where(type =>
        type.IsAssignableTo(typeof(Object)) && !type.IsAbstract
        && SerializationMappings.GetObjectSerializer(type)!.SerializeDelegate is not null && KeptMembers.Of(type).Length > 0);

    /// <summary>Fills one object of every type, saves and loads them all, and asserts that nothing has changed.</summary>
    public static void AssertComesBack(SaveStore store)
    {
        List<GameObject> roots = [.. All.Select(type => new GameObject(type.FullName!) { IsActiveSelf = false })];
        List<ISaveCallbacks> listeners = [.. All.Zip(roots).SelectMany(pair => Fill(pair.First, pair.Second))];
        store.LearnAssets();

        byte[] file = store.Save(roots);

        // A load tells the copies that they were loaded, which may change them. So tell the originals, too, before both are compared.
        listeners.ForEach(listener => listener.AfterLoad());
        var before = new WorldSnapshot(roots);
        roots.ForEach(Object.DestroyNow);
        before.AssertSameAs(new WorldSnapshot(store.Load(file)));
    }

    /// <summary>Makes a file with one filled object of a type, below a root that is switched off.</summary>
    public static byte[] FileOf(Type type, SaveStore store)
    {
        var root = new GameObject(type.Name) { IsActiveSelf = false };
        Fill(type, root);
        store.LearnAssets();
        byte[] file = store.Save(root);
        Object.DestroyNow(root);
        return file;
    }

    /// <returns>All that wants to be told of saves and loads.</returns>
    private static List<ISaveCallbacks> Fill(Type type, GameObject root)
    {
        var filler = new Filler(root);
        Object subject = filler.Create(type);
        filler.Fill(subject);
        root.AddComponent<ReferenceHolder>().held = subject;
        return filler.Listeners;
    }
}
