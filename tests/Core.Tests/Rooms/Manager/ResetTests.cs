namespace Core.Tests;

/// <summary>
/// Tests how the world is made new: by a child, by a newer build of the game, or because its files are damaged. Where the chair stands
/// tells whether this is a new world, or the one that each test begins with.
/// </summary>
public class ResetTests : RoomTest
{
    private const float NEW_WORLD_X = 0; // of the chair
    private const float OLD_WORLD_X = 3;

    public ResetTests()
    {
        Chair.X = OLD_WORLD_X;
        LeaveAndComeBack();
    }

    [Fact]
    public void A_reset_makes_all_as_on_the_first_day()
    {
        var mia = new CharacterTag { Name = "Mia" };
        Rooms.AddCharacterToLoadedList(mia);
        Assert.True(Rooms.CharacterWasLoaded(new CharacterTag { Name = "Mia" }));
        List<string> events = RecordRoomEvents();

        Rooms.ResetAllRooms();
        Assert.Equal(["show", "reset", "reset done"], events);
        Assert.False(Rooms.CharacterWasLoaded(mia));
        GoTo(World.Home);
        Assert.Equal(NEW_WORLD_X, Chair.X);
    }

    [Fact]
    public void Whatever_step_of_a_reset_fails_no_old_room_stays_behind()
    {
        // The disk fails one step later each time, until the reset is over before that.
        bool hasFailed = true;
        for (int step = 0; hasFailed; step++)
        {
            GoTo(World.Outside);
            GoTo(World.Home);
            Disk.Plan(DiskFault.Hiccup, step);
            Saves.DeleteSaveFiles();
            hasFailed = Disk.StruckAt is not null;
            Disk.Repair();

            Assert.False(World.Home.Room.RoomSaver.IsRoomSaved(), $"Home is still there after step {step}.");
            Assert.False(World.Outside.Room.RoomSaver.IsRoomSaved(), $"Outside is still there after step {step}.");
        }
        AllowErrors(TestDisk.TROUBLE);
    }

    [Theory]
    [InlineData(DiskFault.Hiccup, false)]
    [InlineData(DiskFault.Full, false)]
    [InlineData(DiskFault.PowerCut, false)]
    [InlineData(DiskFault.Hiccup, true)]
    [InlineData(DiskFault.Full, true)]
    [InlineData(DiskFault.PowerCut, true)]
    public void Whatever_step_of_a_reset_fails_the_former_world_is_there_or_can_be_put_back(DiskFault fault, bool isForNewBuild)
    {
        // After each fault, the old world is still there, or there is a new one and the old one was put aside.
        int newWorlds = 0;
        int build = int.Parse(World.BuildVersion);
        FailAtEveryStep(fault, PrepareReset, check: (_, when) =>
        {
            AllowErrors("Error in asset database"); // the disk may have no space for the new world's file
            AllowErrors("The world stays as it is");
            if (Chair.X == NEW_WORLD_X)
            {
                newWorlds++;
                RestoreFormerWorld(Assert.Single(FormerWorlds));
            }
            Assert.True(Chair.X == OLD_WORLD_X, $"The chair is at {Chair.X} {when}.");
        });
        Assert.True(newWorlds > 1, "No fault came late enough to leave a new world.");

        // Returns the reset during which the disk fails.
        Action PrepareReset()
        {
            DeleteFormerWorlds();
            Chair.X = OLD_WORLD_X;
            GoTo(World.Menu);
            return isForNewBuild ? Update : Rooms.ResetAllRooms;
        }

        void Update()
        {
            World.BuildVersion = $"{++build}";
            RestartGame();
            Tick(10);
        }
    }

    [Fact]
    public void A_child_that_resets_again_and_again_pushes_out_no_world_that_was_played_in()
    {
        const int MOST_KEPT = 10;
        GoTo(World.Outside); // the child has been outside only in the first world
        for (int reset = 0; reset < MOST_KEPT + 2; reset++)
        {
            GoTo(World.Menu);
            Rooms.ResetAllRooms();
            GoTo(World.Menu);
            Rooms.ResetAllRooms(); // the child hasn't played in this world, so it isn't kept
            GoTo(World.Home);
        }

        Assert.Equal(MOST_KEPT, FormerWorlds.Length);
        Assert.Single(FormerWorlds, world => HasRoom(world, World.Outside)); // the first world is kept longer than later ones
        Assert.All(FormerWorlds, world => Assert.True(HasRoom(world, World.Home)));

        bool HasRoom(string world, TestWorld.Place room) => File.Exists($"{world}/Rooms/{Path.GetFileName(RoomFileOf(room))}");
    }

    [Fact]
    public void With_little_space_left_a_reset_still_ends_in_the_main_menu()
    {
        Things.AddPopups();
        Device.FreeMegabytes = 50; // too few to save another room
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(World.Menu);
        Assert.False(IsLoadingScreenShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reset_in_any_frame_of_a_change_leaves_nothing_of_that_room(bool isFirstVisit)
    {
        World.Outside.Scenery = () => _ = new GameObject("Fence");

        // The reset comes a frame later each time, counted from the start of the change.
        for (int frame = 2; frame < 16; frame++)
        {
            StartNewWorld(World.Home.Things, outside: () => _ = new GameObject("Bench"));
            if (!isFirstVisit) GoTo(World.Outside);
            GoTo(World.Home);

            StartGoingTo(World.Outside);
            Tick(frame);
            Rooms.ResetAllRooms();
            AllowErrors("Should not be loading scene here!");
            GoTo(World.Menu);
            Assert.Empty(FindAll<Transform>("Fence"));
            Assert.Empty(FindAll<Transform>("Bench"));
        }
    }

    [Theory]
    [InlineData("1", OLD_WORLD_X)] // the same build
    [InlineData("2", NEW_WORLD_X)]
    public void Only_a_newer_build_makes_the_world_new_and_only_once(string build, float chairAt)
    {
        World.BuildVersion = build;
        Restart();
        Assert.Equal(chairAt, Chair.X);

        Chair.X = 5;
        Restart();
        Assert.Equal(5, Chair.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_newer_build_keeps_the_world_before_it_and_opens_any_that_is_put_back(bool hadBeenReset)
    {
        if (hadBeenReset)
        {
            GoTo(World.Menu);
            Rooms.ResetAllRooms();
        }
        World.BuildVersion = "2";
        Restart();
        Assert.Equal(NEW_WORLD_X, Chair.X);

        RestoreFormerWorld(Assert.Single(FormerWorlds));
        Assert.Equal(OLD_WORLD_X, Chair.X);
    }

    [Fact]
    public void A_recorded_build_that_is_no_number_keeps_the_world()
    {
        Saves.JsonBuildVersion = "1x";

        Restart();

        Assert.Equal(OLD_WORLD_X, Chair.X);
    }

    [Theory]
    [InlineData(11)]
    [InlineData(0)]
    public void An_unreadable_asset_file_makes_the_world_new_after_a_copy_was_kept(int bytesLeft)
    {
        string assetFile = $"{Saves.GetRootPath()}/DiskAssets.asset";
        string roomFile = Path.GetFileName(RoomFileOf(World.Home));
        Game.Pause();
        File.WriteAllBytes(assetFile, File.ReadAllBytes(assetFile)[..bytesLeft]);

        Restart();
        ExpectError("Error in asset database");
        Assert.Equal(NEW_WORLD_X, Chair.X);

        // There is the copy that was kept, and the room of the new world.
        Assert.Equal(2, Directory.GetFiles(Device.Folders.Root, roomFile, SearchOption.AllDirectories).Length);
    }

    /// <summary>Puts a former world in place of the present one, and starts the game again.</summary>
    private void RestoreFormerWorld(string formerWorld)
    {
        string folder = Saves.GetRootPath();
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
        Directory.Move(formerWorld, folder);
        Restart();
    }
}
