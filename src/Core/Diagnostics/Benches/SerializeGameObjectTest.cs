using Stopwatch = System.Diagnostics.Stopwatch;

namespace Framework.Diagnostics;

/// <summary>
/// Measures for developers how fast objects are saved and loaded. Three buttons write the objects to a file, read them back, and delete the
/// file. Pictures don't come back, because no assets of the game are loaded.
/// </summary>
/// <remarks>
/// This component must be used in a scene without a game, because it opens a file of assets that the game would have open. There is such a
/// scene: <c>dotnet run --project tests/Desktop.Tests -- SaveBenchTests.SaveBench</c>.
/// </remarks>
[ClosedToData]
public class SerializeGameObjectTest : Behaviour
{
    private const string FILE_NAME = "prefab.bin";
    private const int BUFFER_SIZE = 1024; // bytes: the writer's buffer grows when it is full
    private const int ATLAS_SIZE = 1024; // pixels: the width and height of the pages onto which loaded pictures are packed

    public GameObject[] targets = []; // the objects to save

    private RuntimeAssetDatabase? _assetDatabase;
    private DebugButtons _buttons = null!;
    private string _outputFile = ""; // the path of the file with the saved objects

    private static IFileInterface Files => AppFileInterface.FileInterface;

    protected override void WhenCreated()
    {
        _buttons = GameObject.AddComponent<DebugButtons>();
        string folder = Platform.Current.Folders.PersistentData;
        AppFileInterface.FileInterface ??= new SimpleFileInterface(folder);
        _outputFile = $"{folder}/{FILE_NAME}";
        _assetDatabase = new RuntimeAssetDatabase($"{folder}/data.bin", $"{folder}/data.lock");
        TypeExtensions.Initialize();
        SerializationMappings.InitializeAsync().GetAwaiter().GetResult();
        OpenDatabase();
        Debug.LogException(new NotImplementedException("The bench knows none of the game's assets, so pictures don't come back."), this);
    }

    protected override void Update(float seconds)
    {
        if (_buttons.ShowButton("Serialize")) MeasureTime(Serialize, "Serialize ");
        if (_buttons.ShowButton("Deserialize")) MeasureTime(Deserialize, "Deserialize ");
        if (Files.FileExists(_outputFile) && _buttons.ShowButton("Delete save file")) Files.DeleteFile(_outputFile);
    }

    protected override void WhenDestroyed() => _assetDatabase?.UnlockDatabaseFile();

    /// <summary>Runs an operation, and logs how long all of it took.</summary>
    /// <returns>The time in ticks of the <see cref="Stopwatch"/>.</returns>
    public static long MeasureTime(Action operation, string label)
    {
        var watch = Stopwatch.StartNew();
        operation();
        watch.Stop();
        Debug.Log($"{label}  Elapsed miliseconds: {watch.ElapsedMilliseconds}");
        return watch.ElapsedTicks;
    }

    /// <summary>Writes the objects to the file, and logs the time without that of closing the file.</summary>
    public void Serialize()
    {
        var writer = new SerializationWriter(BUFFER_SIZE);
        var watch = Stopwatch.StartNew();
        using Stream file = Files.CreateFile(_outputFile);
        RuntimePrefab.SerializeGameObjects(file, writer, _assetDatabase!, targets);
        Debug.Log($"Serialized in:{watch.ElapsedMilliseconds}");
    }

    /// <summary>Reads the objects back from the file, and logs the time without that of opening the file of assets.</summary>
    public void Deserialize()
    {
        OpenDatabase();
        if (!Files.FileExists(_outputFile))
        {
            Log.Error("Nothing to load!");
            return;
        }

        _assetDatabase!.CleanInstancesCache();
        var watch = Stopwatch.StartNew();
        var atlas = new AtlassBuilder(ATLAS_SIZE, ATLAS_SIZE);
        SpriteProvider.UniqueInstance.AtlassBuilder = atlas;
        var reader = new SerializationReader(Files.ReadAllBytes(_outputFile));
        var unlinked = new SimpleList<GameObject>(0); // not used, but without a list, objects that no root leads to aren't loaded
        RuntimePrefab.DeserializeGameObjects(reader, _assetDatabase, out IntDictionary<ObjectDeserializeData> loaded, unlinked);
        LogFirstGameObject(loaded);
        watch.Stop();
        atlas.Complete();
        _assetDatabase.CleanInstancesCache();
        _assetDatabase.UnlockDatabaseFile();
        Debug.Log($"Deserialized in:{watch.ElapsedMilliseconds}");
    }

    private static void LogFirstGameObject(IntDictionary<ObjectDeserializeData> loaded)
    {
        loaded.Foreach((_, record) =>
        {
            if (record.GetObjectType() != typeof(GameObject)) return false;
            Object? gameObject = record.GetDeserialized();
            Debug.Log($"Deserialized game object:{gameObject}", gameObject);
            return true; // ends the search
        });
    }

    /// <summary>
    /// Opens the file of assets, if it is closed. It stays open until <see cref="Deserialize"/> has read the objects, or until this
    /// component is destroyed.
    /// </summary>
    private void OpenDatabase()
    {
        _assetDatabase!.TryLockDatabaseFile();
        _assetDatabase.LoadChanges();
    }
}
