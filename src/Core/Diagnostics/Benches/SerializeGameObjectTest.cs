using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Diagnostics;

/// <summary>A bench for the save library: it writes some objects to a file, reads them back, and says how long that took.</summary>
/// <remarks>It needs a scene of its own, in which no game has a world open.</remarks>
[ClosedToData]
public class SerializeGameObjectTest : Behaviour
{
    private const int CAPACITY = 1024;
    private const int ATLAS_PAGE = 1024;

    public GameObject[] targets = [];

    private RuntimeAssetDatabase? assetDatabase;
    private ButtonPile _buttons = null!;
    private string _outputFile = "prefab.bin";

    private static IFileInterface Files => AppFileInterface.FileInterface;

    protected override void WhenCreated()
    {
        _buttons = GameObject.AddComponent<ButtonPile>();
        string folder = Platform.Current.Folders.PersistentData;
        AppFileInterface.FileInterface ??= new SimpleFileInterface(folder);
        _outputFile = $"{folder}/{_outputFile}";
        assetDatabase = new RuntimeAssetDatabase($"{folder}/data.bin", $"{folder}/data.lock");
        TypeExtensions.Initialize();
        SerializationMappings.InitializeAsync().GetAwaiter().GetResult();
        OpenDatabase();
        throw new NotImplementedException("The bench knows none of the game's assets, so pictures don't come back.");
    }

    protected override void Update(float seconds)
    {
        if (_buttons.Ask("Serialize")) MeasureTime(Serialize, "Serialize ");
        if (_buttons.Ask("Deserialize")) MeasureTime(Deserialize, "Deserialize ");
        if (Files.FileExists(_outputFile) && _buttons.Ask("Delete save file")) Files.DeleteFile(_outputFile);
    }

    protected override void WhenDestroyed() => assetDatabase?.UnlockDatabaseFile();

    /// <summary>Gives the time in ticks.</summary>
    public static long MeasureTime(Action operation, string label)
    {
        var watch = Stopwatch.StartNew();
        operation();
        watch.Stop();
        Debug.Log($"{label}  Elapsed miliseconds: {watch.ElapsedMilliseconds}");
        return watch.ElapsedTicks;
    }

    public void Serialize()
    {
        var writer = new SerializationWriter(CAPACITY);
        var watch = Stopwatch.StartNew();
        using Stream file = Files.CreateFile(_outputFile);
        RuntimePrefab.SerializeGameObjects(file, writer, assetDatabase!, targets);
        Debug.Log($"Serialized in:{watch.ElapsedMilliseconds}");
    }

    public void Deserialize()
    {
        OpenDatabase();
        if (!Files.FileExists(_outputFile))
        {
            Log.Error("Nothing to load!");
            return;
        }

        assetDatabase!.CleanInstancesCache();
        var watch = Stopwatch.StartNew();
        var atlas = new AtlassBuilder(ATLAS_PAGE, ATLAS_PAGE);
        SpriteProvider.UniqueInstance.AtlassBuilder = atlas;
        var reader = new SerializationReader(Files.ReadAllBytes(_outputFile));
        RuntimePrefab.DeserializeGameObjects(reader, assetDatabase, out IntDictionary<ObjectDeserializeData> loaded, new(0));
        loaded.Foreach((_, record) => record.GetObjectType() == typeof(GameObject) && Report(record.GetDeserialized()));
        watch.Stop();
        atlas.Complete();
        assetDatabase.CleanInstancesCache();
        assetDatabase.UnlockDatabaseFile();
        Debug.Log($"Deserialized in:{watch.ElapsedMilliseconds}");
    }

    private static bool Report(Object? loaded)
    {
        Debug.Log($"Deserialized game object:{loaded}", loaded);
        return true;
    }

    private void OpenDatabase()
    {
        assetDatabase!.TryLockDatabaseFile();
        assetDatabase.LoadChanges();
    }
}
