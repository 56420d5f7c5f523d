namespace Core.Tests;

/// <summary>
/// Tests what happens when the game is paused. The pause saves the room, and other windows and games may change the world
/// until the game is resumed.
/// </summary>
public class PauseTests : RoomTest
{
    /// <summary>The file that a window locks while it plays in the world.</summary>
    private static string LockFile => $"{Saves.GetRootPath()}/DiskAssets.lock";

    [Fact]
    public void A_pause_saves_and_the_same_room_lives_on()
    {
        Transform chair = Chair;
        chair.X = 3;
        Rooms.GameCameraController.MoveCamera(12);
        List<string> events = RecordRoomEvents();

        PauseAndResume();
        Assert.Equal(["show", "save Home", "show", "play on", "hide"], events);
        Assert.Same(chair, Chair);
        Assert.Equal((12, 12 / 30f), (Camera.Main!.Transform.X, Rooms.LastLocationPercentage));

        KillAndRestart();
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void What_one_thing_sets_off_as_it_comes_to_rest_comes_to_rest_as_well()
    {
        Transform chair = Chair;
        Transform ball = new GameObject("Ball").Transform;
        Rooms.OnRoomBeforeSave += _ => chair.KillTweens(complete: true);
        Rooms.OnRoomBeforeSave += _ => ball.KillTweens(complete: true);

        // The save ends the ball's movement, which moves the chair. That must end as well.
        ball.TweenX(3, 1).WhenComplete(() => chair.TweenX(3, 1));
        Tick();

        PauseAndResume();
        KillAndRestart();
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void A_pause_that_cannot_save_gives_up_the_lock_and_the_child_plays_on()
    {
        Chair.X = 3;
        Disk.IsFull = true;
        Game.Pause();
        ExpectError("full");
        Assert.False(Rooms.AssetDatabase.IsLocked());

        Disk.IsFull = false;
        Game.Resume();
        Tick();
        Assert.False(IsLoadingScreenShown);
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void Nothing_is_saved_if_other_windows_cannot_be_told()
    {
        PauseAndResume();
        byte[] saved = File.ReadAllBytes(RoomFileOf(World.Home));
        Chair.X = 3;
        Disk.Plan(DiskFault.Hiccup, afterSteps: 1); // as the file is written that tells other windows of the save
        Game.Pause();
        Assert.Contains("CommonSave.json", Disk.StruckAt);
        ExpectError("busy");
        Assert.Equal(saved, File.ReadAllBytes(RoomFileOf(World.Home)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_change_survives_a_pause_in_any_of_its_frames(bool isFirstVisit)
    {
        for (int frame = 0; frame < 16; frame++)
        {
            StartNewWorld(World.Home.Things, outside: () => _ = new GameObject("Bench"));
            if (!isFirstVisit) GoTo(World.Outside);
            GoTo(World.Home);
            List<string> events = RecordRoomEvents();

            StartGoingTo(World.Outside);
            Tick(frame);
            PauseAndResume();
            WaitSeconds(1);

            Assert.Single(events, "loaded Outside");
            Assert.Single(FindAll<Transform>("Bench"));
            Assert.Empty(FindAll<Transform>("Chair"));
            Assert.Equal((false, "Outside"), (IsLoadingScreenShown, Saves.LastLoadedRoom));
        }
    }

    [Fact]
    public void A_start_survives_a_pause_in_any_of_its_frames_and_lets_another_window_play_meanwhile()
    {
        string lockFile = LockFile;
        for (int frame = 0; frame < 8; frame++)
        {
            RestartGame();
            Tick(frame);
            Game.Pause();
            var other = new FileLock();
            Assert.True(other.Lock(lockFile), $"Paused after {frame} frames, it keeps the world to itself.");
            other.Unlock();

            Game.Resume();
            WaitSeconds(1);
            Assert.Equal((false, "Home"), (IsLoadingScreenShown, Rooms.CurrentRoom?.Name));
            Assert.Single(FindAll<Transform>("Chair"));
        }
    }

    [Fact]
    public void It_waits_while_another_window_plays_and_then_shows_what_that_one_saved()
    {
        PauseAndResume();
        byte[] chairAtZero = File.ReadAllBytes(RoomFileOf(World.Home));
        Chair.X = 3;
        Game.Pause();
        var other = new FileLock();
        Assert.True(other.Lock(LockFile));

        Game.Resume();
        WaitSeconds(2);
        Assert.True(IsLoadingScreenShown);

        File.WriteAllBytes(RoomFileOf(World.Home), chairAtZero);
        ChangeSharedFile(shared => shared.SaveIndex++); // says that the other window has saved
        other.Unlock();
        WaitUntil(() => !IsLoadingScreenShown);
        Assert.Equal(0, Chair.X);
    }

    [Theory]
    [InlineData("Menu", "Menu")]
    [InlineData("Moon", "Outside")] // there is no such room
    public void It_opens_the_room_that_another_app_asked_for_or_else_the_entrance(string asked, string opened)
    {
        Game.Pause();
        ChangeSharedFile(shared =>
        {
            shared.GoToRoomInfo.roomName = asked;
            shared.SaveIndex++;
        });
        Game.Resume();
        WaitSeconds(1);
        Assert.Equal((opened, ""), (Rooms.CurrentRoom!.Name, Saves.GoToRoomNameJSON));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_reset_elsewhere_it_goes_to_the_main_menu_without_saving(bool wasAnotherWindowOfThisApp)
    {
        Chair.X = 3;
        var mia = new CharacterTag { Name = "Mia" };
        Rooms.AddCharacterToLoadedList(mia);
        Game.Pause();
        Saves.DeleteSaveFiles();
        File.WriteAllBytes($"{Saves.GetRootPath()}/DiskAssets.asset", []);
        if (wasAnotherWindowOfThisApp) Saves.IncrementResetIndex();
        else ChangeSharedFile(shared => shared.DeleteAllIndex++);

        Game.Resume();
        AwaitRoom(World.Menu);
        Assert.False(Rooms.CharacterWasLoaded(mia)); // she is at home again, and no longer taken for a visitor
        GoTo(World.Home);
        Assert.Equal(0, Chair.X);
    }

    [Fact]
    public void A_second_window_gives_up_after_three_seconds_and_touches_no_room()
    {
        Game.Pause();
        string lockFile = LockFile;
        string roomFile = RoomFileOf(World.Home);
        byte[] saved = File.ReadAllBytes(roomFile);
        var first = new FileLock();
        Assert.True(first.Lock(lockFile));
        double began = Clock.Seconds;

        RestartGame();
        Tick();
        Assert.Equal(3, Clock.Seconds - began, tolerance: 0.1);
        Assert.Contains("another window", Device.Failure);

        Game.Dispose();
        first.Unlock();
        Assert.Equal(saved, File.ReadAllBytes(roomFile));
    }

    /// <summary>Changes the file that all games of the family share, as another game would.</summary>
    private static void ChangeSharedFile(Action<CommonData> change)
    {
        CommonData shared = Json.Read<CommonData>(File.ReadAllText(Saves.GetCommonPath()));
        change(shared);
        File.WriteAllText(Saves.GetCommonPath(), Json.Write(shared));
    }
}
