namespace Core.Tests;

/// <summary>
/// Tests shareables: people and things that have a file of their own besides that of their room, so that menus and other
/// games can fetch them from any room.
/// </summary>
public class ShareableTests : FrameworkTest
{
    private static string[] ShareableFiles => Directory.GetFiles(Saves.GetSharablesPath());

    [Fact]
    public void Each_outermost_shareable_has_a_file_that_says_what_it_is()
    {
        StartNewWorld(() =>
        {
            Shareable bus = BuildShareable<Shareable>("Bus", ShareableFlags.ItemToTransfer);
            bus.shareableTag = null;
            bus.Favorite = 7;
            BuildPerson("Nora", on: bus.Transform);
        });

        const int TRANSFER_CATEGORY = -2; // as in saved files
        int identifier = Rooms.AssetDatabase.GetIdentifier(Find<Shareable>("Bus").GameObject.InstanceId);
        Assert.Equal($"{identifier}.share", Path.GetFileName(Assert.Single(ShareableFiles)));
        Assert.Equal(
            new ShareableHeader(World.Home.Room.RoomIdentifier, identifier, TRANSFER_CATEGORY, Favorite: 7, Tag: "None"),
            HeaderOf(ShareableFiles[0]));

        Object.DestroyNow(Find<Shareable>("Bus").GameObject);
        PauseAndResume();
        Assert.Empty(ShareableFiles);
    }

    [Theory]
    [InlineData("all", "Nora Otto Pia")]
    [InlineData("by tag", "Otto")]
    [InlineData("category 2", "Otto Pia")]
    [InlineData("no category", "")]
    [InlineData("favourites", "Box Pia")]
    [InlineData("one", "Pia")]
    [InlineData("cabin", "Cabin")]
    [InlineData("a character as a cabin", "")]
    public void Loaders_choose_by_the_header_and_bring_nobody_twice(string wanted, string loaded)
    {
        const int CATEGORY = 2; // of people in the menu
        FurnishHomeAndLeave(() =>
        {
            BuildPerson("Nora").GameObject.IsActiveSelf = false;
            BuildPerson("Otto", CATEGORY);
            BuildPerson("Pia", CATEGORY).Favorite = 1;
            BuildShareable<Shareable>("Box", ShareableFlags.WriteToSharedFolder).Favorite = 1;
            BuildShareable<ElevatorShareable>("Cabin", ShareableFlags.ItemToTransfer);
        });

        List<GameObject> first = Load();

        Assert.Equal(loaded, NamesOf(first));
        Assert.All(first, thing => Assert.True(thing.IsActiveSelf));
        Assert.Empty(Load()); // all of them are in the game already

        List<GameObject> Load() => wanted switch
        {
            "all" => Saver.LoadCharacters(),
            "by tag" => Saver.LoadCharacters(new CharacterTag { Name = "Otto" }),
            "category 2" => Saver.LoadCharactersForCategory(CATEGORY, loadFavorites: false),
            "no category" => Saver.LoadCharactersForCategory(Shareable.NO_CATEGORY, loadFavorites: false),
            "favourites" => Saver.LoadCharactersForCategory(Shareable.NO_CATEGORY, loadFavorites: true),
            "one" => Listed(Saver.LoadCharacter("Pia")),
            "cabin" => Listed(Saver.LoadShareable(new ShareableRoomTag { Name = "Cabin" })),
            "a character as a cabin" => Listed(Saver.LoadShareable(new ShareableRoomTag { Name = "Pia" })),
            _ => throw new ArgumentException(wanted),
        };

        static List<GameObject> Listed(GameObject? one) => one is null ? [] : [one];
    }

    [Fact]
    public void A_person_put_into_the_room_leaves_the_old_one_and_those_left_in_the_menu_stay_there()
    {
        FurnishHomeAndLeave(BuildNoraAndOtto);
        Scenes.Move(Saver.LoadCharacters().Single(thing => thing.Name == "Nora"), World.Outside.Room.SaveScene);

        GoTo(World.Home);

        Assert.Equal("Otto", Find<Shareable>().Name);
        Assert.False(CameFromOwnFile(Find<Shareable>())); // but from the file of the room
        ShareableHeader nora = ShareableFiles.Select(HeaderOf).Single(header => header.Tag == "Nora");
        Assert.Equal(World.Outside.Room.RoomIdentifier, nora.WriterRoom);
        Census.OfFiles(Saves.GetRoomsPath()).AssertNothingDoubled();
    }

    // The hat stays outside, or is sent on to a third room.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hat_taken_from_a_person_in_the_menu_is_no_longer_in_her_file(bool isSentOn)
    {
        FurnishHomeAndLeave(() => BuildPerson("Nora"));
        Transform hat = Saver.LoadCharacter("Nora")!.Transform.GetChild(0);
        hat.SetParent(null);
        Scenes.Move(hat.GameObject, World.Outside.Room.SaveScene);
        if (isSentOn) Saver.MoveGameObjectToRoom(hat.GameObject, "Attic");

        LeaveAndComeBack();

        Assert.Equal(0, Saver.LoadCharacter("Nora")!.Transform.ChildCount);
        Assert.Single(Census.OfFiles(Saves.GetRoomsPath()).Things, thing => thing.Name == "Nora's hat");
    }

    // Nora stays outside, or is sent on to a third room.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_person_lost_for_good_since_she_was_fetched_does_not_turn_up_at_home(bool isSentOn)
    {
        FurnishHomeAndLeave(() => BuildPerson("Nora"));
        GameObject nora = Saver.LoadCharacter("Nora")!;
        Scenes.Move(nora, World.Outside.Room.SaveScene);
        Object.DestroyNow(nora.Transform.GetChild(0).GameObject); // her hat
        if (isSentOn) Saver.MoveGameObjectToRoom(nora, "Attic");

        GoTo(World.Home);

        Assert.Empty(FindAll<Transform>("Nora's hat"));
    }

    [Fact]
    public void A_damaged_file_is_passed_over_and_keeps_no_room_from_being_saved()
    {
        FurnishHomeAndLeave(BuildNoraAndOtto);
        string nora = ShareableFiles.Single(file => HeaderOf(file).Tag == "Nora");
        CutShort(nora);
        File.WriteAllBytes($"{Saves.GetSharablesPath()}/0.share", [1]); // has the name of a shareable's file, but not its content

        Assert.Equal("Otto", NamesOf(Saver.LoadCharacters()));
        Assert.Equal(2, ExpectError("is passed over"));

        GoTo(World.Home);
        Assert.Equal(2, FindAll<Shareable>().Count);
    }

    [Fact]
    public void Guests_of_a_room_whose_file_is_damaged_can_still_be_fetched()
    {
        World.Outside.Things = () => BuildPerson("Pia");
        FurnishHomeAndLeave(BuildNoraAndOtto);
        Scenes.Move(Saver.LoadCharacters().Single(thing => thing.Name == "Nora"), World.Outside.Room.SaveScene);
        GoTo(World.Home);
        CutShort(Saves.GetRoomFilePath(World.Outside.Room.RoomIdentifier));

        GoTo(World.Outside);
        ExpectError("is set aside");
        LeaveAndComeBack();

        Assert.Equal("Nora Otto", NamesOf(Saver.LoadCharacters()));
    }

    [Fact]
    public void A_task_and_its_picture_are_found_by_name_and_outlast_the_room_s_saves()
    {
        GameObject task = BuildShareable<ShareableTask>("Pizza", ShareableFlags.PhoneCalledShareable).GameObject;
        MenuPage listener = task.AddComponent<MenuPage>();
        Saver.SaveShareableToDisk(task, new SerializationWriter(64));
        Saver.SaveTextureToDisk(new Texture2D(4, 2, hasMips: false) { Name = "Pizza" });

        Assert.False(listener.isBeingSaved);
        Assert.Empty(Saver.LoadShareableTasks()); // the task is in the game already
        Assert.True(CameFromOwnFile(Saver.LoadShareableTask("Pizza")!.GetComponent<MenuPage>()!));

        Restart();

        Assert.True(Saves.PhoneTaskExistsOnDisk("Pizza"));
        Assert.Equal("Pizza", NamesOf(Saver.LoadShareableTasks()));
        Assert.Equal(4, Saver.LoadShareableTaskTexture("Pizza")!.Width);
        Assert.Single(Saver.LoadShareableTasksTextures());
        Assert.Null(Saver.LoadShareableTaskTexture("Taxi"));
        Assert.Throws<FileNotFoundException>(() => Saver.LoadShareableTask("Taxi"));
    }

    [Theory]
    [InlineData("../Pizza")]
    [InlineData("..\\Pizza")]
    [InlineData("C:Pizza")]
    [InlineData("/Pizza")]
    public void A_name_that_is_a_path_reads_and_writes_nothing(string name)
    {
        GameObject task = BuildShareable<ShareableTask>(name, ShareableFlags.PhoneCalledShareable).GameObject;

        Saver.SaveShareableToDisk(task, new SerializationWriter(64));
        Saver.SaveTextureToDisk(new Texture2D(2, 2, hasMips: false) { Name = name });

        Assert.Null(Saver.LoadShareableTask(name));
        Assert.Null(Saver.LoadShareableTaskTexture(name));
        Assert.False(Saves.PhoneTaskExistsOnDisk(name));
        Assert.Equal(5, ExpectError("not a plain file name")); // one for each of the calls
        Assert.Empty(Directory.GetFiles(Device.Folders.Root, "*Pizza*", SearchOption.AllDirectories));
    }

    [Fact]
    public void Tags_are_equal_by_name()
    {
        // These tags have the same name, but different types.
        ShareableTag person = new CharacterTag { Name = "Nora" };
        ShareableTag skin = new SkinTag { Name = "Nora" };
        Assert.True(person == skin);
        Assert.False(person.Equals((object)skin));
        Assert.Contains(new CharacterTag { Name = "Nora" }, new HashSet<object> { person });

        // A destroyed tag equals null, and no other tag.
        Object.DestroyNow(skin);
        Assert.True(skin == null);
        Assert.True(person != skin);
    }

    private static string NamesOf(IEnumerable<GameObject> things) => string.Join(' ', things.Select(thing => thing.Name).Order());

    private static ShareableHeader HeaderOf(string file) =>
        ShareableHeader.Read(new SerializationReader(File.ReadAllBytes(file)));

    // A shareable's own file is written between the calls of BeforeSave and AfterSave, and the file of its room is not. So MenuPage, which
    // notes these calls, tells from which of the two files something was loaded.
    private static bool CameFromOwnFile(Component shareable) => shareable.GetComponent<MenuPage>()!.isBeingSaved;

    // Damages a file, by removing its last bytes.
    private static void CutShort(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..^5]);

    private static T BuildShareable<T>(string name, ShareableFlags kind, Transform? on = null) where T : Shareable
    {
        T shareable = new GameObject(name, on).AddComponent<T>();
        shareable.ShareOptions = kind;
        shareable.shareableTag = new CharacterTag { Name = name };
        return shareable;
    }

    private static Shareable BuildPerson(string name, int category = 0, Transform? on = null)
    {
        Shareable person = BuildShareable<Shareable>(name, ShareableFlags.Character, on);
        person.GameObject.AddComponent<MenuPage>().category = category;
        _ = new GameObject($"{name}'s hat", person.Transform);
        return person;
    }

    private static void BuildNoraAndOtto()
    {
        BuildPerson("Nora");
        BuildPerson("Otto");
    }

    /// <summary>Starts a new world with these things at home, and goes outside.</summary>
    private void FurnishHomeAndLeave(Action things)
    {
        StartNewWorld(things);
        GoTo(World.Outside);
    }
}
