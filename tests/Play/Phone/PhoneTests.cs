using Content;
using Framework.UI;

namespace Play;

public class PhoneTests : PlaceTest
{
    private const string TAXI = "taxi";

    public PhoneTests()
    {
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(LivingRoom.Definition);
    }

    private static PhoneSystemManager Manager => ManagerRunner.Find<PhoneSystemManager>()!;

    private static PhoneUI Phone => Manager.PhoneUI!;

    private static VehicleNavigatorUIButton Bar => Phone.vehicleNavigationUI;

    private static bool IsMenuButtonOn => ManagerRunner.Find<MenuManager>()!.menuMain!.phoneSystemButton!.IsEnabled;

    [Fact]
    public void A_taxi_called_indoors_comes_into_the_street_and_leaves_when_it_is_sent_away()
    {
        CallTaxi();
        AwaitRoom(Street.Definition);
        WaitUntil(() => Bar.GameObject.IsActiveInHierarchy);
        Assert.Equal((false, false, TAXI), (Phone.IsVisible, IsMenuButtonOn, Manager.CurrentlyStartedTask?.TaskId?.Name));

        ManagerRunner.Find<MenuManager>()!.menuCollectLater!.Show(); // a present that was put off covers no button
        TapIt(Bar.cancelVehicleTaskButton);
        WaitSeconds(0.5f);
        Assert.Equal((false, false), (Bar.GameObject.IsActiveSelf, IsMenuButtonOn)); // it is still driving
        WaitUntil(() => IsMenuButtonOn);
        Assert.Null(Manager.CurrentlyStartedTask);
    }

    [Fact]
    public void The_other_game_s_picture_opens_it_where_that_is()
    {
        Open();
        Phone.ShowCustomScreen(ScreenType.Apps);
        Tick();
        TapIt(ButtonFor(App.SEA));
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        Assert.Equal(SeaBed.Definition.Name, Saves.GoToRoomNameJSON);
    }

    [Fact]
    public void The_buttons_for_a_waiting_vehicle_cover_nothing_that_lies_on_the_pavement()
    {
        Enter(Street.Definition);
        List<Draggable> toys = All<Draggable>();
        CallTaxi();
        WaitUntil(() => Bar.GameObject.IsActiveInHierarchy);

        float x = Bar.Transform.X; // the street slides by behind them
        AssertNone(
            toys.Where(toy => toy.IsActiveAndEnabled && UserInterface.HitAt(new(x, HeightOf(toy))) is not null).Select(Reach.NameOf));

        static float HeightOf(Draggable toy) => Camera.Main!.WorldToScreen(toy.draggableCollider.Bounds.Center).Y;
    }

    [Fact]
    public void Of_several_quick_taps_one_starts_a_task_and_while_it_runs_all_other_buttons_are_pale()
    {
        Enter(Street.Definition);
        Open();
        foreach (string task in new string[] { TAXI, TAXI, "bus" }) TapIt(ButtonFor(task));
        WaitUntil(() => Bar.GameObject.IsActiveInHierarchy);
        Assert.Single(Scenes.FindComponents<ShareableVehicleTask>(), it => it.VehicleState == ShareableVehicleTaskBase.State.Wait);

        TapIt(Bar.goToPhoneInstalledAppsScreenButton);
        WaitSeconds(0.5f);
        TapIt(Phone.GetComponentBelow<HomeUIButton>()!);
        Assert.Equal(0.5f, ButtonFor("bus").icon!.Color.A);
        TapIt(ButtonFor("bus"));
        WaitSeconds(1);
        Assert.Equal(TAXI, Manager.CurrentlyStartedTask?.TaskId?.Name);
    }

    [Fact]
    public void A_waiting_vehicle_drives_on_to_a_game_that_is_there_and_another_is_shown_only_if_it_can_be_had()
    {
        CallTaxi();
        WaitUntil(() => Bar.GameObject.IsActiveInHierarchy);
        TapIt(Bar.goToPhoneInstalledAppsScreenButton);
        WaitSeconds(0.5f);
        Assert.Equal(App.SEA_GAME_ID, Assert.Single(ShownGames()).gameId);

        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => GamesData.Instance!.GamesGroup is not null));
        Phone.ShowCustomScreen(ScreenType.InstalledGames);
        Tick();
        Assert.True(ShownGames().Count > 1);

        TapIt(ShownGames().Single(button => button.gameId == App.SEA_GAME_ID));
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        Assert.False(Phone.IsVisible);

        static List<AppSelectUIButton> ShownGames() => Phone.GetComponentsBelow<AppSelectUIButton>();
    }

    [Fact]
    public void It_leads_back_page_by_page_and_a_tap_beside_it_puts_it_away()
    {
        Open();
        TapIt(Phone.GetComponentsBelow<CustomScreenUIButton>().Find(button => button.screenInfo is AppsScreen)!);
        Assert.IsType<AppsScreen>(Phone.ActiveScreen);
        TapIt(Phone.GetComponentBelow<BackUIButton>()!);
        Assert.IsType<MixedScreen>(Phone.ActiveScreen);

        TapOnScreen(new Vector2(Screen.Width - 40, 300));
        WaitSeconds(0.5f);
        Assert.False(Phone.IsVisible);

        Open();
        TapIt(Phone.GetComponentBelow<BackUIButton>()!);
        WaitSeconds(0.5f);
        Assert.False(Phone.IsVisible);
    }

    [Fact]
    public void The_back_key_puts_it_away_and_whoever_leaves_the_room_does_too()
    {
        Open();
        PressBack();
        Assert.False(Phone.IsVisible);
        WaitSeconds(1);
        Assert.Equal(LivingRoom.Definition, Here);

        Open();
        Rooms.SaveUnloadAndGoToMainMenu();
        WaitUntil(() => Rooms.CurrentRoom!.IsMainMenu);
        Assert.False(Phone.IsVisible);
    }

    [Theory, InlineData(1024, 768), InlineData(600, 900), InlineData(2520, 1080)]
    public void A_finger_reaches_every_button_of_every_page(int width, int height)
    {
        Screen.Resize(width, height);
        Open();
        foreach (ScreenType page in Phone.PhoneScreens.Select(screen => screen.screenType))
        {
            Phone.ShowCustomScreen(page);
            Tick();
            foreach (PhoneSystemUIButton button in Phone.GetComponentsBelow<PhoneSystemUIButton>())
            {
                Vector2 pixel = Camera.Main!.WorldToScreen(button.Transform.Position).XY();
                Graphic? hit = UserInterface.HitAt(pixel);
                Assert.True(hit?.GetComponentAbove<PhoneSystemUIButton>() == button, $"{button.Name} on {page} lies under {hit}.");
            }
        }
    }

    [Fact]
    public void A_task_whose_id_is_no_plain_file_name_has_no_button()
    {
        Saves.SavePhoneTask("../CommonSave", "", ScreenType.Mixed, showIntermediaryScreen: false, limitToTargetGame: false);
        PauseAndResume();
        ExpectError("is not a plain file name");
        Open();
        Assert.NotEmpty(Phone.GetComponentsBelow<TaskSelectUIButton>());
        Assert.DoesNotContain(Phone.GetComponentsBelow<TaskSelectUIButton>(), button => button.TaskInfo.taskId.Contains('/'));
    }

    private void CallTaxi()
    {
        Open();
        TapIt(ButtonFor(TAXI));
    }

    private static TaskSelectUIButton ButtonFor(string task) =>
        Phone.GetComponentsBelow<TaskSelectUIButton>().Single(button => button.TaskInfo.taskId == task);

    private void Open()
    {
        MenuMain menu = ManagerRunner.Find<MenuManager>()!.menuMain!;
        WaitSeconds(0.5f);
        if (!menu.IsOpen) TapIt(menu.mainMenuButton!);
        WaitSeconds(1);
        TapIt(menu.phoneSystemButton!);
        WaitSeconds(0.6f);
        Assert.True(Phone.IsVisible);
    }

    private void TapIt(Component button) => Tap(button.Transform.PositionXY);
}
