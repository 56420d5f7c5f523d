using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests two games of the family that are played one after the other. They share a world, whose files the game at home keeps as the core
/// app. While these files can't be reached, the other game has a world of its own.
/// </summary>
public class SharedWorldTests : PlaceTest
{
    private const float NEW_VASE_X = 3;

    public SharedWorldTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(LivingRoom.Definition);
    }

    private static float VaseX => Toy("vase").Transform.X;

    private static void MoveVase() => Toy("vase").Transform.X = NEW_VASE_X;

    [Fact]
    public void What_one_game_moves_lies_there_in_the_other()
    {
        float oldVaseX = VaseX;
        MoveVase();
        Play(App.SEA);
        Assert.Equal(NEW_VASE_X, VaseX);

        Toy("vase").Transform.X = oldVaseX;
        Play(App.HOME);
        Assert.Equal(oldVaseX, VaseX);
    }

    [Fact]
    public void A_fish_s_tail_that_was_chosen_in_one_game_is_worn_in_the_other()
    {
        Enter(SeaBed.Definition);
        ManagerRunner.Find<CorvelleManager>()!.EquipTail(Person("Tarn"), "koi");
        Play(App.SEA);
        Enter(SeaBed.Definition);
        Assert.Equal("koi", Person("Tarn").GetComponentBelow<CharacterFishTail>()!.Name);
    }

    [Fact]
    public void After_an_update_only_the_first_of_them_lays_the_world_anew()
    {
        Play(App.SEA);
        PretendOldBuild();
        Play(App.HOME);
        PretendOldBuild();

        // The game at home is the first one to be played after its update. It lays the world anew.
        float oldVaseX = VaseX;
        MoveVase();
        Play(App.HOME);
        Assert.Equal(oldVaseX, VaseX);

        // The other game finds that this was done.
        MoveVase();
        Play(App.SEA);
        Assert.Equal(NEW_VASE_X, VaseX);
    }

    [Fact]
    public void Without_the_core_apps_files_it_plays_on_its_own_and_returns_to_the_shared_ones()
    {
        Play(App.SEA);
        float oldVaseX = VaseX;
        MoveVase();

        ComeBackWith(coreAppFiles: false);
        Enter(LivingRoom.Definition);
        Assert.Equal(oldVaseX, VaseX);

        ComeBackWith(coreAppFiles: true);
        Enter(LivingRoom.Definition);
        Assert.Equal(NEW_VASE_X, VaseX);
    }

    [Fact]
    public void Files_that_were_lost_and_found_while_it_was_away_cost_nothing()
    {
        Play(App.SEA);
        Draggable vase = Toy("vase");
        Game.Pause();
        OfferCoreAppFiles(false);
        OfferCoreAppFiles(true);
        Game.Resume();
        Tick(3);

        Assert.Same(vase, Toy("vase")); // the room wasn't loaded again
        LeaveAndComeBack(); // and can still be saved
    }

    [Fact]
    public void A_world_that_one_game_has_reset_is_there_again_in_the_other_once_a_grown_up_gives_its_folder_the_old_name()
    {
        MoveVase();
        Play(App.SEA);
        string world = $"{Device.FoldersOf(App.HOME).AppFiles}/{Saves.RuntimeSharingVersion}";
        Directory.CreateDirectory($"{world} until a reset that was stopped/Rooms"); // the next reset removes what an earlier one has left
        Rooms.ResetAllRooms();
        Game.Dispose();

        // A grown-up replaces the new world by the former one, whose folder is the only other one.
        Directory.Delete(world, recursive: true);
        Directory.Move(Assert.Single(Directory.GetDirectories(Path.GetDirectoryName(world)!)), world);
        Play(App.HOME);
        Assert.Equal(NEW_VASE_X, VaseX);
    }

    /// <summary>Makes the game that is running find at its next start that an older build of it was played last.</summary>
    private static void PretendOldBuild() => Saves.JsonBuildVersion = "1";

    /// <summary>Lets other games reach the core app's files, or not.</summary>
    private static void OfferCoreAppFiles(bool isOffered)
    {
        FileServiceSwitch.Turn(App.HOME, isOffered);
        Thread.Sleep(500); // the other game looks for the files in real time, every tenth of a second
    }

    /// <summary>Closes the game that is running, and plays another one in the living room.</summary>
    private void Play(string app)
    {
        Game.Dispose(); // saves
        Device.AppIdentifier = app;
        StartGame(GameContent.Setup);
        Enter(LivingRoom.Definition);
    }

    /// <summary>
    /// Sends the game to the background while the core app's files appear or vanish. The game then begins again in its main menu.
    /// </summary>
    private void ComeBackWith(bool coreAppFiles)
    {
        Game.Pause();
        OfferCoreAppFiles(coreAppFiles);
        Game.Resume();
        Tick(2);
        AwaitRoom(MainMenu.Definition);
        Assert.Equal(coreAppFiles, AppFileInterface.FileInterface is AndroidCoreAppFileInterface);
    }
}
