using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>Two games of the family, one after the other, in the core app's world or each in its own.</summary>
public class SharedWorldTests : PlaceTest
{
    private const float NEW_PLACE = 3; // of the vase, along the room

    public SharedWorldTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(LivingRoom.Definition);
    }

    private static float VaseAt => Toy("vase").Transform.X;

    private static void MoveVase() => Toy("vase").Transform.X = NEW_PLACE;

    [Fact]
    public void What_one_game_moves_lies_there_in_the_other()
    {
        float home = VaseAt;
        MoveVase();
        Play(App.SEA);
        Assert.Equal(NEW_PLACE, VaseAt);

        Toy("vase").Transform.X = home;
        Play(App.HOME);
        Assert.Equal(home, VaseAt);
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
        Saves.JsonBuildVersion = "1";
        Play(App.HOME);
        Saves.JsonBuildVersion = "1";
        float home = VaseAt;
        MoveVase();
        Play(App.HOME);
        Assert.Equal(home, VaseAt);

        MoveVase();
        Play(App.SEA);
        Assert.Equal(NEW_PLACE, VaseAt);
    }

    [Fact]
    public void Without_the_core_apps_files_it_plays_on_its_own_and_returns_to_the_shared_ones()
    {
        Play(App.SEA);
        float home = VaseAt;
        MoveVase();

        ComeBackWith(coreAppFiles: false);
        Enter(LivingRoom.Definition);
        Assert.Equal(home, VaseAt);

        ComeBackWith(coreAppFiles: true);
        Enter(LivingRoom.Definition);
        Assert.Equal(NEW_PLACE, VaseAt);
    }

    [Fact]
    public void Files_that_were_lost_and_found_while_it_was_away_cost_nothing()
    {
        Play(App.SEA);
        Draggable vase = Toy("vase");
        Game.Pause();
        Offer(false);
        Offer(true);
        Game.Resume();
        Tick(3);

        Assert.Same(vase, Toy("vase"));
        LeaveAndComeBack();
    }

    [Fact]
    public void A_world_that_one_game_has_reset_is_there_again_in_the_other_once_a_grown_up_gives_its_folder_the_old_name()
    {
        MoveVase();
        Play(App.SEA);
        string world = $"{Device.FoldersOf(App.HOME).AppFiles}/{Saves.RuntimeSharingVersion}";
        Directory.CreateDirectory($"{world} until a reset that was stopped/Rooms");
        Rooms.ResetAllRooms();
        Game.Dispose();

        Directory.Delete(world, recursive: true);
        Directory.Move(Assert.Single(Directory.GetDirectories(Path.GetDirectoryName(world)!)), world);
        Play(App.HOME);
        Assert.Equal(NEW_PLACE, VaseAt);
    }

    private static void Offer(bool coreAppFiles)
    {
        FileServiceSwitch.Turn(App.HOME, coreAppFiles);
        Thread.Sleep(500); // the link looks after them in real time, every tenth of a second
    }

    private void Play(string app)
    {
        Game.Dispose(); // saves
        Device.AppIdentifier = app;
        StartGame(GameContent.Setup);
        Enter(LivingRoom.Definition);
    }

    private void ComeBackWith(bool coreAppFiles)
    {
        Game.Pause();
        Offer(coreAppFiles);
        Game.Resume();
        Tick(2);
        AwaitRoom(MainMenu.Definition);
        Assert.Equal(coreAppFiles, AppFileInterface.FileInterface is AndroidCoreAppFileInterface);
    }
}
