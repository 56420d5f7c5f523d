using Content;
using Framework.Custom;

namespace Play;

/// <summary>The metro, played with the other game of the family at the end of its line.</summary>
public class MetroTests : PlaceTest
{
    private const string YARA = "Yara";
    private const string PILLOW = "neck-pillow";

    public MetroTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Station.Definition);
    }

    private static Transform Train => Part<Transform>("Metro train");

    private static IEnumerable<Draggable> Tickets => All<Draggable>().Where(toy => toy.Name.StartsWith("ticket-green"));

    private static Clickable Door => Part<Clickable>("Metro train/Doorway");

    private static string Sign => Part<MetroStationStatic>("Metro sign").timerTextMesh.Text;

    private static bool IsAboard(string name) => Part<Draggable>(name).IsChildOf(Train);

    [Fact]
    public void It_takes_people_and_luggage_to_the_other_game_and_brings_them_back()
    {
        GetIn(YARA, "Seat");
        GetIn(PILLOW, "Spot");
        TravelTo(App.SEA, line: 1);
        Assert.Same(SeaStation.Definition, Here);
        Assert.True(IsAboard(YARA) && IsAboard(PILLOW));

        AwaitTrain();
        Carry(Toy(PILLOW), 1200, 700);
        TravelTo(App.HOME, line: 0);
        Assert.Same(Station.Definition, Here);
        Assert.True(IsAboard(YARA));
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), toy => toy.Name == PILLOW);

        AwaitTrain();
        Assert.Equal(Train.X, Camera.Main!.Transform.X, 0.5f); // one sees who arrives
        Carry(Toy(YARA), 1200, 700);
        LeaveAndComeBack();
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == YARA);
        Enter(SeaStation.Definition);
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == PILLOW);
        Assert.DoesNotContain(All<Draggable>(includeInactive: true), toy => toy.Name == YARA);
    }

    [Fact]
    public void A_game_that_the_train_has_called_opens_by_itself_and_never_where_the_ride_began()
    {
        Enter(SeaStation.Definition);
        GetIn("Delphine", "Seat");
        Device.WasOpenedByOtherApp = true;
        SetOffTo(App.SEA, line: 1);
        Assert.Same(Station.Definition, Here);
        AwaitTrain();
        Assert.True(IsAboard("Delphine"));
    }

    [Fact]
    public void No_menu_lies_on_its_map_which_the_back_key_folds()
    {
        GameObject menu = ManagerRunner.Find<MenuManager>()!.menuMain!.GameObject;
        Tap("Ticket machine");
        Tap("Metro map");
        Canvas map = Part<Canvas>("Metro map");
        Assert.Equal((true, false), (map.IsEnabled, menu.IsActiveSelf));
        PressBack();
        AssertStaysIn(Station.Definition, seconds: 0.5f);
        Assert.Equal((false, true), (map.IsEnabled, menu.IsActiveSelf));
    }

    [Fact]
    public void Its_machine_prints_a_ticket_to_take_and_for_one_that_is_put_into_it_the_train_comes_at_once()
    {
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Sign == "55"); // the next one is a long way off
        Tap("Ticket machine");
        WaitSeconds(1);
        Draggable ticket = Assert.Single(Tickets);
        Carry(ticket, 2700, 700);
        Assert.InRange(ticket.Transform.X, Here.Place.Point(2600, 0).X, Here.Place.Point(2800, 0).X);

        Carry(ticket, Part<Transform>("Ticket machine").PositionXY + new Vector2(-0.4f, 1.6f));
        Assert.Empty(Tickets);
        Assert.True(int.Parse(Sign) <= 15);

        Carry(Part<Draggable>("coin"), Part<Transform>("Ticket machine").PositionXY + new Vector2(-0.4f, 1.6f));
        Assert.Single(Tickets);
    }

    [Theory, InlineData("Seat"), InlineData("Standing place")]
    public void A_ride_without_a_choice_on_the_map_ends_at_the_next_station(string place)
    {
        foreach (PlaceDefinition next in new PlaceDefinition[] { SeaStation.Definition, Station.Definition })
        {
            GetIn(YARA, place);
            Tap(Door);
            AwaitRoom(next);
            AwaitTrain();
            Assert.True(IsAboard(YARA));
            Carry(Toy(YARA), 1200, 700);
        }
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == YARA);
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void A_train_that_leaves_by_itself_takes_along_a_child_who_sees_somebody_off_but_no_further_than_one_station()
    {
        GetIn(YARA, "Seat");
        WaitSeconds(30); // it waits for so long
        AwaitRoom(SeaStation.Definition);
        AwaitTrain();
        WaitUntil(() => !IsAboard(YARA), 60);
        AssertStaysIn(SeaStation.Definition, seconds: 10);
    }

    [Fact]
    public void A_train_that_leaves_by_itself_takes_along_nobody_who_plays_elsewhere()
    {
        GetIn(YARA, "Seat");
        LookAt(Here.Place.Point(Here.Place.Width, 0).X);
        WaitUntil(() => !IsAboard(YARA), 60);
        AssertStaysIn(Station.Definition, seconds: 10);
    }

    [Fact]
    public void Travellers_come_with_each_train_and_ride_on_unless_they_are_taken_out()
    {
        AwaitTrain();
        Assert.All(["Flora", "Zadie", "Lio"], name =>
            Assert.True(Reach.FindTouchableSpot(Toy(name)) is not null, $"{Reach.DescribeHider(Toy(name))} hides {Reach.NameOf(Toy(name))}"));
        Carry(Toy("Lio"), 1200, 700);
        GetIn(YARA, "Seat"); // one is always free
        PauseAndResume();
        Tick(3);
        Assert.True(IsShown("Metro train/Flora") && !IsAboard(YARA));

        Tap(Door);
        WaitUntil(() => !IsShown("Metro train/Flora"));
        Restart();
        AwaitTrain();
        Assert.True(IsShown("Metro train/Flora") && !IsAboard("Lio"));
    }

    [Fact]
    public void A_choice_is_forgotten_if_the_child_leaves_before_the_train_has_come()
    {
        Choose(App.SEA, line: 1);
        LeaveAndComeBack();
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Sign == "55"); // it has left, and the next one is announced
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void A_choice_made_while_an_empty_train_leaves_is_for_the_next_one()
    {
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Sign == "");
        WaitSeconds(1.5f);
        Choose(App.SEA, line: 1);
        WaitUntil(() => Sign == "55");
        Assert.Empty(Device.OpenedApps);

        GetIn(YARA, "Seat");
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        Assert.True(IsAboard(YARA));
    }

    [Fact]
    public void Left_while_the_train_is_there_its_signal_is_red_and_its_door_shut_until_the_next_one()
    {
        AwaitTrain();
        Assert.True(IsShown("Signal/signal-green"));
        LeaveAndComeBack();
        Assert.False(IsShown("Signal/signal-green"));
        WaitSeconds(1);
        Assert.All(new string[] { "train-door-left", "train-door-right" }, leaf => Assert.Equal(0, Part<Transform>(leaf).LocalX, 0.001f));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Passengers_get_out_at_home_if_the_other_game_never_opens(bool isKilled)
    {
        Enter(SeaStation.Definition); // which has had the seats, too
        Enter(Station.Definition);
        GetIn(YARA, "Seat");
        Choose(App.SEA, line: 1);
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        Game.Pause(); // saves her in her seat
        Assert.True(IsAboard(YARA));
        if (isKilled) Restart();
        else Game.Resume();
        WaitUntil(() => !IsAboard(YARA));
        Tick(40);
        Assert.Single(All<Draggable>(includeInactive: true), toy => toy.Name == YARA);
        Carry(Toy(YARA), 1200, 700);
    }

    [Fact]
    public void Who_gets_out_at_home_after_all_does_not_wait_at_the_other_game_s_door()
    {
        GetIn(YARA, "Seat");
        SetOffTo(App.SEA, line: 1);
        StartAs(App.HOME); // the child has closed the other one at once
        Enter(Station.Definition);
        WaitUntil(() => !IsAboard(YARA));

        StartAs(App.SEA);
        Assert.False(Find<TravellersAtTheDoor>().GameObject.IsActiveSelf);
    }

    [Fact]
    public void While_its_sign_counts_a_door_s_code_is_away()
    {
        MetroStationStatic sign = Part<MetroStationStatic>("Metro sign");
        sign.doorWithDigitsPin = Part<DoorWithDigitsPin>("Code door");
        MeshRenderer code = sign.doorWithDigitsPin.digitPinText.GetRequiredComponent<MeshRenderer>();
        AwaitTrain();
        Assert.False(code.IsEnabled);
        Tap(Door);
        WaitUntil(() => code.IsEnabled);
    }

    [Fact]
    public void A_newer_icon_from_the_host_fills_the_sign_s_frame()
    {
        Bounds frame = Icon().Bounds;
        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => GamesData.Instance!.FindAppById(App.HOME_GAME_ID)!.AssetOptions[0].Value != ""));
        LeaveAndComeBack();
        AwaitThreads(() => Icon().Sprite!.Name == $"{App.HOME_GAME_ID}");
        Assert.Equal(0, Vector3.Distance(frame.Center, Icon().Bounds.Center), 0.001f);
        Assert.Equal(frame.Size.Y, Icon().Bounds.Size.Y, 0.001f);

        static SpriteRenderer Icon() => Part<MetroStationStatic>("Metro sign").gameIconSpriteRenderer!;
    }

    [Fact]
    public void The_station_s_number_tells_where_the_metro_goes()
    {
        for (int i = 0; i < 2; i++)
        {
            Tap("Station number");
            WaitSeconds(1.2f);
            MetroPopUp window = Assert.Single(Scenes.FindComponents<MetroPopUp>());
            Assert.True(window.Transform.LocalScale.X > 0);
            Assert.Equal("sea-icon", window.Icon!.Sprite!.Name);
            Tap("Station number"); // one at a time
            Assert.Single(Scenes.FindComponents<MetroPopUp>());
            WaitUntil(() => Scenes.FindComponent<MetroPopUp>() is null, maxSeconds: 7);
        }
    }

    private void AwaitTrain() => WaitUntil(() => Door.clickableCollider.IsEnabled, 60);

    private void GetIn(string who, string place)
    {
        AwaitTrain();
        Carry(Toy(who), Part<Socket>($"Metro train/Seats/{place}"));
        Assert.True(IsAboard(who));
    }

    private void Choose(string game, int line)
    {
        Tap("Ticket machine");
        Tap("Metro map");
        MetroCanvas map = Part<MetroCanvas>("Metro map");
        map.lines[line].lineButton.Clicked.Invoke();
        map.GetComponentsBelow<MetroGameMarker>().Find(stop => stop.destinationGameId == (game == App.SEA ? App.SEA_GAME_ID : App.HOME_GAME_ID))!
            .checkDestinationButton.Clicked.Invoke();
        WaitSeconds(1.5f);
    }

    private void TravelTo(string game, int line)
    {
        SetOffTo(game, line);
        FingerDown(Find<TravellersAtTheDoor>().Transform.PositionXY + new Vector2(0, 0.2f)).Up();
        WaitUntil(() => Rooms.CurrentRoom is { IsMainMenu: false, IsLoaded: true } && !Rooms.IsLoadingRoom);
        Tick(2);
    }

    private void SetOffTo(string game, int line)
    {
        Choose(game, line);
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == game);
        StartAs(game);
    }

    private void StartAs(string game)
    {
        Game.Dispose(); // saves, as the game does once the other is there
        Device.AppIdentifier = game;
        StartGame(GameContent.Setup);
        AwaitAnyRoom();
    }
}
