namespace Quorrel.Tests;

/// <summary>
/// Tests that a file which is cut off or damaged anywhere either loads, or gives one certain error, <see cref="DamagedDataException"/>.
/// Reading it must not take much more memory than its size suggests.
/// </summary>
public class DamagedFileTests : LibraryTest
{
    // The bytes that reading a file may allocate.
    private const int MEMORY_PER_BYTE = 200;
    private const int MEMORY_FOR_ANY_FILE = 500_000;

    private readonly Sprite _sprite = Sprite.Create(Picture("cup", 4, 3, hasMips: true));
    private readonly AudioClip _clip = AudioClip.FromSamples("squeak", new float[12], channels: 2, 8000);
    private readonly Asset<Toy> _template = new("Props/ball", () => NewToy("ball"));

    // Gives the assets identifiers, so that the room can refer to them. Their hashes can be any numbers.
    public DamagedFileTests() => Database.LoadContainerDatas(ContainerOf(
        (_sprite.Texture, 11), (_sprite, 12), (_clip, 13), (Material.Default, 14),
        (_template.Value, 15), (_template.Value.GameObject, 16), (_template.Value.Transform, 17)));

    [Fact]
    public void A_room_cut_off_anywhere_is_the_read_error()
    {
        byte[] room = Save(NewToy("child", NewToy("parent")).Transform.Root);
        for (int length = 0; length < room.Length; length++) Assert.Throws<DamagedDataException>(() => Load(room[..length]));
    }

    [Fact]
    public void A_damaged_room_loads_and_plays_or_leaves_nothing_behind()
    {
        byte[] room = SaveRoom();
        Scene scene = Scenes.Active = Scenes.CreateScene("Room");
        var allIdentifiers = new NonZeroIntSet(2);
        for (int identifier = 1; identifier < 100; identifier++) allIdentifiers.Insert(identifier); // more than the room has

        int loaded = ReadEachMutation(room, Read, afterwards: PlayOrCheckNothingIsLeft);

        Assert.NotEqual(0, loaded);

        // No damaged file has changed the template: it still has no child, and only its transform and its toy.
        Assert.Equal((0, 2), (_template.Value.Transform.ChildCount, _template.Value.GetComponents<Component>().Count));

        void Read(byte[] bytes)
        {
            RuntimePrefab.RemoveIdentifiersFromGameObjects(new SerializationReader([.. bytes]), allIdentifiers);
            Load(bytes, new SimpleList<GameObject>(0));
        }

        void PlayOrCheckNothingIsLeft(bool hasLoaded)
        {
            if (hasLoaded) Tick();
            else Assert.Empty(scene.GetRoots());
            foreach (GameObject root in scene.GetRoots()) Object.DestroyNow(root);
        }
    }

    [Fact]
    public void A_damaged_asset_file_gives_what_is_still_readable()
    {
        Database.UnlockDatabaseFile();
        ReadEachMutation(File.ReadAllBytes(AssetFile), bytes =>
        {
            Database.UnlockDatabaseFile();
            Database.Reset();
            File.WriteAllBytes(AssetFile, bytes);
            Assert.True(Database.TryLockDatabaseFile());
            Database.LoadChanges();

            // Assets have the identifiers from -1 down. Ask for one more than there are.
            for (int identifier = -1; identifier > -9; identifier--) Object.DestroyNow(Database.GetCachedDiskAsset(identifier));
        });
    }

    [Fact]
    public void A_damaged_picture_or_sound_is_decoded_or_refused()
    {
        var buffer = new byte[64];
        MemoryStream picture = new();
        MemoryStream sound = new();
        TextureEncoder.Serialize(_sprite.Texture, picture, buffer);
        AudioClipEncoder.Serialize(_clip, sound, buffer);

        ReadEachMutation(picture.ToArray(), bytes => Object.DestroyNow(TextureEncoder.Deserialize(new MemoryStream(bytes), buffer)));
        ReadEachMutation(sound.ToArray(), bytes => Object.DestroyNow(AudioClipEncoder.Deserialize(new MemoryStream(bytes), buffer)));
    }

    /// <summary>Reads a file, and then damaged copies of it, and asserts that the damage does no harm.</summary>
    /// <param name="afterwards">Called after each try, with whether the file has loaded.</param>
    /// <returns>How many of the damaged copies have loaded.</returns>
    private int ReadEachMutation(byte[] file, Action<byte[]> read, Action<bool>? afterwards = null)
    {
        read(file);
        afterwards?.Invoke(true);
        AssertNoErrors();

        int loaded = 0;
        int refused = 0;
        var thrown = new List<LogLine>();
        Log.Stream += line => { if (line.Kind == LogKind.Exception) thrown.Add(line); };
        foreach ((int seed, byte[] bytes) in Mutations.DamagedCopiesOf(file))
        {
            // A table of the engine or the runtime may happen to grow during a read, which takes much memory once. What the file itself
            // asks for is allocated each time. So only a second read that takes too much as well is a fault.
            (bool hasLoaded, bool takesLittleMemory) = TryToRead(seed, bytes);
            if (!takesLittleMemory) (hasLoaded, takesLittleMemory) = TryToRead(seed, bytes);
            Assert.True(takesLittleMemory, $"Seed {seed} takes too much memory.");
            Assert.True(thrown.Count == 0, $"Seed {seed}: {thrown.FirstOrDefault()}");
            if (hasLoaded) loaded++;
            else refused++;
        }

        Assert.NotEqual(0, refused);
        AllowErrors(""); // any error, because the log names what could not be read
        return loaded;

        (bool HasLoaded, bool TakesLittleMemory) TryToRead(int seed, byte[] bytes)
        {
            Exception? error = null;
            long memory = BytesAllocatedBy(() => error = Record.Exception(() => read(bytes)));
            Assert.True(error is null or DamagedDataException, $"Seed {seed}: {error}");
            bool hasLoaded = error is null;
            afterwards?.Invoke(hasLoaded);
            return (hasLoaded, memory < MEMORY_FOR_ANY_FILE + MEMORY_PER_BYTE * bytes.Length);
        }
    }

    /// <summary>Saves a room with a component of every registered kind, and appends a parcel to its file.</summary>
    private byte[] SaveRoom()
    {
        Toy shelf = NewToy("shelf");
        Toy cup = NewToy("cup", NewToy("box", shelf));
        Toy parcel = NewToy("parcel");
        shelf.friend = cup;
        cup.friend = shelf;
        parcel.friend = _template;
        cup.label = "blue";
        cup.weights = [1, 2];
        cup.words = ["a", "bc"];
        cup.pocket = new Pocket { inner = [new Pocket { coins = 2 }, null] };
        cup.things = [_sprite, _clip, _sprite.Texture, new ToyTag(), _template.Value.GameObject, _template.Value.Transform];

        foreach (Type type in SerializationMappings.RegisteredTypes)
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract) new GameObject("", shelf.Transform).AddComponent(type);
        }
        shelf.GetComponentBelow<SpriteRenderer>()!.Sprite = _sprite;
        shelf.GetComponentBelow<AudioSource>()!.Clip = _clip;

        var file = new MemoryStream();
        file.Write(Save(shelf));
        var tree = new SerializationTree(new SerializationWriter(0), Database);
        tree.WriteObject(file, parcel.GameObject, capacity: 1, writeObjectCount: false);
        Object.DestroyNow(shelf.GameObject);
        Object.DestroyNow(parcel.GameObject);
        return file.ToArray();
    }
}
