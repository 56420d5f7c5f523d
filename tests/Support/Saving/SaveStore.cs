using Quorrel;

namespace Support;

/// <summary>
/// Saves objects to bytes and loads them again. It has an asset file of its own. Create it only once the game has started.
/// </summary>
public sealed class SaveStore : IDisposable
{
    private const int INITIAL_CAPACITY = 4096; // bytes

    private readonly TemporaryFolder _folder = new();

    public SaveStore()
    {
        SerializationMappings.InitializeAsync().Wait();
        AppFileInterface.FileInterface = new SimpleFileInterface(_folder.Path);
        Database = new RuntimeAssetDatabase($"{_folder.Path}/DiskAssets.asset", $"{_folder.Path}/DiskAssets.lock");
        Assert.True(Database.TryLockDatabaseFile());
        Database.LoadChanges();
        LearnAssets();
    }

    public RuntimeAssetDatabase Database { get; }

    /// <summary>Gives identifiers to all assets that the game has got since the last call.</summary>
    public void LearnAssets() => Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());

    public byte[] Save(params IReadOnlyList<GameObject> roots)
    {
        using var file = new MemoryStream();
        RuntimePrefab.SerializeGameObjects(file, new SerializationWriter(INITIAL_CAPACITY), Database, roots);
        return file.ToArray();
    }

    public GameObject[] Load(byte[] file) =>
        [.. RuntimePrefab.DeserializeGameObjects(new SerializationReader(file), Database, out _, null).OfType<GameObject>()];

    /// <summary>Saves the roots, destroys them, and loads them again.</summary>
    public GameObject[] Reload(params IReadOnlyList<GameObject> roots)
    {
        byte[] file = Save(roots);
        foreach (GameObject root in roots) Object.DestroyNow(root);
        return Load(file);
    }

    /// <summary>Saves only the fields of an object, without a header.</summary>
    public byte[] WriteFields(Object subject) =>
        Write(tree => SerializationMappings.GetObjectSerializer(subject.GetType())!.SerializeDelegate!(subject, tree));

    /// <summary>Loads the fields of a record into an object. References become null.</summary>
    public void ReadFields(Object subject, byte[] fields)
    {
        var tree = new DeserializationTree(new SerializationReader(fields), Database);
        SerializationMappings.GetObjectSerializer(subject.GetType())!.DeserializeDelegate!(subject, tree, fields.Length);
    }

    /// <summary>Returns the bytes that some code writes.</summary>
    public byte[] Write(Action<SerializationTree> write)
    {
        var writer = new SerializationWriter(INITIAL_CAPACITY);
        write(new SerializationTree(writer, Database));
        return writer.GetBuffer()[..writer.Length];
    }

    /// <summary>Splits a record into its fields. The bytes of each field begin with its id and its length.</summary>
    public static List<(int Id, byte[] Bytes)> Split(byte[] fields)
    {
        var reader = new SerializationReader(fields);
        var parts = new List<(int, byte[])>();
        while (reader.InObject(fields.Length))
        {
            int start = reader.GetPosition();
            int id = reader.ReadInt();
            reader.IgnoreField();
            parts.Add((id, fields[start..reader.GetPosition()]));
        }
        return parts;
    }

    public void Dispose()
    {
        Database.UnlockDatabaseFile();
        _folder.Dispose();
    }
}
