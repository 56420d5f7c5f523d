using MemoryPack;

namespace Bench;

/// <summary>
/// The base of the benchmarks of saving and loading. It builds a room of 1,000 objects with 5,000 components besides their transforms, and
/// saves it to two files: one in the game's format, and one by MemoryPack, for comparison. MemoryPack saves only the values that this room
/// sets, and no ids.
/// </summary>
public abstract class SavedRoom
{
    private const int SHELVES = 100;
    private const int BOXES_PER_SHELF = 3;
    private const int THINGS_PER_BOX = 2;
    private const int OBJECTS_PER_SHELF = 1 + BOXES_PER_SHELF * (1 + THINGS_PER_BOX); // with the shelf itself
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
    public void BuildRoom()
    {
        var platform = new LocalPlatform(new AppFolders(_folder.Path));
        _game = new Game(new GameSetup { Seed = 1, Clock = new SimulatedClock(), Platform = platform });
        Files = new SimpleFileInterface(platform.Folders.AppFiles);
        AppFileInterface.FileInterface = Files;
        Database = new RuntimeAssetDatabase(Files.RootPath + "/DiskAssets.asset", Files.RootPath + "/DiskAssets.lock");
        Database.TryLockDatabaseFile();
        Database.LoadChanges();

        for (int i = 0; i < PICTURES; i++) Sprites.Add(new Asset<Sprite>($"Pictures/{i}", NewPicture));
        Database.LoadContainerDatas(ResourcesContainer.CreateForAllAssets());

        Room = Scenes.CreateScene("Kitchen");
        Scenes.Active = Room;
        for (int shelf = 0; shelf < SHELVES; shelf++) AddShelf(firstNumber: shelf * OBJECTS_PER_SHELF);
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

    protected void WriteRoom(Stream stream) => RuntimePrefab.SerializeGameObjects(stream, _writer, Database, Room.GetRoots());

    protected byte[] PackRoom() => MemoryPackSerializer.Serialize(PackedObject.Pack(Room, Sprites));

    /// <summary>Saves the room in the game's format, and waits until the file is on the disk.</summary>
    protected void SaveRoom()
    {
        using var sandbox = new FileInterfaceSandbox(Files);
        using (Stream file = sandbox.CreateFile(RoomFile)) WriteRoom(file);
        sandbox.Finish();
    }

    /// <summary>Saves the room by MemoryPack, and waits until the file is on the disk.</summary>
    protected void SavePacked()
    {
        using var sandbox = new FileInterfaceSandbox(Files);
        sandbox.WriteAllBytes(PackedFile, PackRoom());
        sandbox.Finish();
    }

    private static Sprite NewPicture()
    {
        var texture = new Texture2D(8, 8);
        texture.Apply(keepReadable: false);
        return Sprite.Create(texture);
    }

    /// <summary>Adds a shelf with boxes on it and things in each box. Each object refers to the next one as its partner.</summary>
    /// <param name="firstNumber">The number of the shelf. The objects on it have the numbers that follow.</param>
    private void AddShelf(int firstNumber)
    {
        List<Toy> toys = [];
        Transform shelf = AddToy(parent: null);
        for (int i = 0; i < BOXES_PER_SHELF; i++)
        {
            Transform box = AddToy(shelf);
            for (int j = 0; j < THINGS_PER_BOX; j++) AddToy(box);
        }

        Transform AddToy(Transform? parent)
        {
            Toy toy = NewToy(firstNumber + toys.Count, parent);
            if (toys.Count > 0) toys[^1].partner = toy;
            toys.Add(toy);
            return toy.Transform;
        }
    }

    private Toy NewToy(int number, Transform? parent)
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
