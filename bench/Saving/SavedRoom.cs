using MemoryPack;

namespace Bench;

/// <summary>
/// A room of 1,000 objects with 5,000 components beside their transforms, from the scene to a file that is flushed to the
/// disk and from there to a living scene. MemoryPack does the same with the values that the room sets, and without ids.
/// </summary>
public abstract class SavedRoom
{
    private const int SHELVES = 100;
    private const int OBJECTS_ON_A_SHELF = 10;
    private const int PICTURES = 200;

    private readonly TemporaryFolder _folder = new();
    private readonly SerializationWriter _writer = new(20000);
    private Game _game = null!;

    protected List<Sprite> Sprites { get; } = [];

    protected IFileInterface Files { get; private set; } = null!;

    protected RuntimeAssetDatabase Database { get; private set; } = null!;

    protected Scene Room { get; private set; }

    protected string RoomFile => Files.RootPath + "/Kitchen.room";

    protected string PackedFile => Files.RootPath + "/Kitchen.packed";

    [GlobalSetup]
    public void Furnish()
    {
        var platform = new LocalPlatform(new AppFolders(_folder.Path));
        _game = new Game(new GameSetup { Seed = 1, Clock = new SimulatedClock(), Platform = platform });
        AppFileInterface.FileInterface = Files = new SimpleFileInterface(platform.Folders.AppFiles);
        Database = new RuntimeAssetDatabase(Files.RootPath + "/DiskAssets.asset", Files.RootPath + "/DiskAssets.lock");
        Database.TryLockDatabaseFile();
        Database.LoadChanges();

        for (int i = 0; i < PICTURES; i++) Sprites.Add(new Asset<Sprite>($"Pictures/{i}", Picture));
        Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());

        Room = Scenes.Active = Scenes.CreateScene("Kitchen");
        for (int shelf = 0; shelf < SHELVES; shelf++) Shelf(shelf);
        SaveRoom();
        SavePacked();
    }

    [GlobalCleanup]
    public void Quit()
    {
        Database.UnlockDatabaseFile();
        _game.Dispose();
        _folder.Dispose();
    }

    protected void Write(Stream stream) => RuntimePrefab.SerializeGameObjects(stream, _writer, Database, Room.GetRoots());

    protected byte[] Pack() => MemoryPackSerializer.Serialize(PackedObject.Pack(Room, Sprites));

    protected void SaveRoom()
    {
        using var sandbox = new FileInterfaceSandbox(Files);
        using (Stream file = sandbox.CreateFile(RoomFile)) Write(file);
        sandbox.Finish();
    }

    protected void SavePacked()
    {
        using var sandbox = new FileInterfaceSandbox(Files);
        sandbox.WriteAllBytes(PackedFile, Pack());
        sandbox.Finish();
    }

    private static Sprite Picture()
    {
        var texture = new Texture2D(8, 8);
        texture.Apply(keepReadable: false);
        return Sprite.Create(texture);
    }

    // Boxes on the shelf, and two things in each box.
    private void Shelf(int number)
    {
        List<Toy> toys = [Thing(number * OBJECTS_ON_A_SHELF, null)];
        for (int i = 1; i < OBJECTS_ON_A_SHELF; i++)
        {
            toys.Add(Thing(number * OBJECTS_ON_A_SHELF + i, toys[i % 3 == 1 ? 0 : i - (i - 1) % 3].Transform));
            toys[i - 1].partner = toys[i];
        }
    }

    private Toy Thing(int number, Transform? parent)
    {
        var thing = new GameObject($"Thing {number}", parent);
        thing.Transform.LocalPosition = new Vector3(parent == null ? number : number % 3, 0.5f, 0);
        SpriteRenderer picture = thing.AddComponent<SpriteRenderer>();
        picture.Sprite = Sprites[number % PICTURES];
        picture.SortingOrder = number;
        thing.AddComponent<SortingGroup>().SortingOrder = number;
        thing.AddComponent<BoxCollider2D>().IsTrigger = true;
        thing.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;

        Toy toy = thing.AddComponent<Toy>();
        toy.kind = "cup";
        toy.fill = 0.5f;
        toy.uses = number;
        toy.steps = [0.1f, 0.4f, 0.9f];
        toy.picture = picture;
        return toy;
    }
}
