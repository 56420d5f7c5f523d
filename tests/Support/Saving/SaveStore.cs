using Quorrel;

namespace Support;

/// <summary>Saves objects to bytes and loads them again, with an asset file of its own. Make it after the game.</summary>
public sealed class SaveStore : IDisposable
{
    private const int CAPACITY = 4096;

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

    /// <summary>Takes in the stored assets that the game has come to know since the store was made.</summary>
    public void LearnAssets() => Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());

    public byte[] Save(params IReadOnlyList<GameObject> roots)
    {
        using var file = new MemoryStream();
        RuntimePrefab.SerializeGameObjects(file, new SerializationWriter(CAPACITY), Database, roots);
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

    /// <summary>Only the fields of the object's record, without any header.</summary>
    public byte[] WriteFields(Object subject) =>
        Write(tree => SerializationMappings.GetObjectSerializer(subject.GetType())!.SerializeDelegate!(subject, tree));

    /// <summary>Reads the fields of a record into an object; references come back as none.</summary>
    public void ReadFields(Object subject, byte[] fields)
    {
        var tree = new DeserializationTree(new SerializationReader(fields), Database);
        SerializationMappings.GetObjectSerializer(subject.GetType())!.DeserializeDelegate!(subject, tree, fields.Length);
    }

    /// <summary>The bytes that a writer leaves.</summary>
    public byte[] Write(Action<SerializationTree> write)
    {
        var writer = new SerializationWriter(CAPACITY);
        write(new SerializationTree(writer, Database));
        return writer.GetBuffer()[..writer.Length];
    }

    /// <summary>Cuts the fields of a record apart, each with its id and length word.</summary>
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
