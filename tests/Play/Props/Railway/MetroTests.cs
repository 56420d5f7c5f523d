using Content;
using Framework.Custom;

namespace Play;

/// <summary>
/// The metro, which connects two games: the one at home and the one under the sea, both of which have a station. While the train waits,
/// people and things can get in, and a tap on its door makes it leave. It goes to the next station of the same game, unless the child has
/// chosen the other game on the map. Then the device opens that game, and the passengers wait at the door of its main menu.
/// </summary>
/// <remarks>Both games are this program, started as one app or the other.</remarks>
public class MetroTests : PlaceTest
{
    private const string YARA = "Yara";
    private const string PILLOW = "neck-pillow";

    // The lines of the map on which the games lie.
    private const int HOME_LINE = 0;
    private const int SEA_LINE = 1;

    private const float TRAIN_WAITS_SECONDS = 30;

    public MetroTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Station.Definition);
    }

    private static Transform Train => Part<Transform>("Metro train");

    private static IEnumerable<Draggable> Tickets => All<Draggable>().Where(toy => toy.Name.StartsWith("ticket-green"));

    private static Clickable Door => Part<Clickable>("Metro train/Doorway");

    /// <summary>The number from which the sign above the platform counts down; empty while a train comes or leaves.</summary>
    private static string Countdown => Part<MetroStationStatic>("Metro sign").timerTextMesh.Text;

    /// <summary>Where the ticket machine takes tickets and coins.</summary>
    private static Vector2 MachineSlot => Part<Transform>("Ticket machine").PositionXY + new Vector2(-0.4f, 1.6f);

    private static bool IsAboard(string name) => Part<Draggable>(name).IsChildOf(Train);

    [Fact]
    public void It_takes_people_and_luggage_to_the_other_game_and_brings_them_back()
    {
        GetIn(YARA, "Seat");
        GetIn(PILLOW, "Spot");
        TravelTo(App.SEA);
        Assert.Same(SeaStation.Definition, Here);
        Assert.True(IsAboard(YARA));
        Assert.True(IsAboard(PILLOW));

        // The pillow stays under the sea, and Yara goes home.
        AwaitTrain();
        GetOut(PILLOW);
        TravelTo(App.HOME);
        Assert.Same(Station.Definition, Here);
        Assert.True(IsAboard(YARA));
        Assert.Equal(0, CountCopies(PILLOW));

        AwaitTrain();
        Assert.Equal(Train.X, Camera.Main!.Transform.X, 0.5f); // the view shows who arrives
        GetOut(YARA);

        // Neither of them has left a copy behind.
        LeaveAndComeBack();
        Assert.Equal(1, CountCopies(YARA));
        Enter(SeaStation.Definition);
        Assert.Equal(1, CountCopies(PILLOW));
        Assert.Equal(0, CountCopies(YARA));
    }

    [Fact]
    public void A_game_that_the_train_has_called_opens_by_itself_and_never_where_the_ride_began()
    {
        Enter(SeaStation.Definition);
        GetIn("Delphine", "Seat");
        Device.WasOpenedByOtherApp = true; // so the game that the train calls begins in a station, and not in the main menu
        SetOffTo(App.SEA);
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
        Assert.True(map.IsEnabled);
        Assert.False(menu.IsActiveSelf);

        PressBack();
        AssertStaysIn(Station.Definition, seconds: 0.5f);
        Assert.False(map.IsEnabled);
        Assert.True(menu.IsActiveSelf);
    }

    [Fact]
    public void Its_machine_prints_a_ticket_to_take_and_for_one_that_is_put_into_it_the_train_comes_at_once()
    {
        // The next train is a long way off.
        AwaitTrain();
        Tap(Door);
        AwaitDeparture();

        Tap("Ticket machine");
        WaitSeconds(1);
        Draggable ticket = Assert.Single(Tickets);
        Carry(ticket, 2700, 700);
        Assert.InRange(ticket.Transform.X, Here.Place.Point(2600, 0).X, Here.Place.Point(2800, 0).X); // it stays where it was put

        // For a ticket, the train comes at once.
        Carry(ticket, MachineSlot);
        Assert.Empty(Tickets);
        Assert.True(int.Parse(Countdown) <= 15);

        // For a coin, there is another ticket.
        Carry(Toy("coin"), MachineSlot);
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
            GetOut(YARA);
        }
        Assert.Equal(1, CountCopies(YARA));
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void A_train_that_leaves_by_itself_takes_along_a_child_who_sees_somebody_off_but_no_further_than_one_station()
    {
        GetIn(YARA, "Seat");
        WaitSeconds(TRAIN_WAITS_SECONDS);
        AwaitRoom(SeaStation.Definition);
        AwaitTrain();
        WaitUntil(() => !IsAboard(YARA), 60); // she gets out by herself
        AssertStaysIn(SeaStation.Definition, seconds: 10);
    }

    [Fact]
    public void A_train_that_leaves_by_itself_takes_along_nobody_who_plays_elsewhere()
    {
        GetIn(YARA, "Seat");
        LookAt(Here.Place.Point(Here.Place.Width, 0).X); // at the other end of the station
        WaitUntil(() => !IsAboard(YARA), 60);
        AssertStaysIn(Station.Definition, seconds: 10);
    }

    [Fact]
    public void Travellers_come_with_each_train_and_ride_on_unless_they_are_taken_out()
    {
        AwaitTrain();
        foreach (Draggable traveller in new Draggable[] { Toy("Flora"), Toy("Zadie"), Toy("Lio") })
        {
            bool canBeTouched = Reach.FindTouchableSpot(traveller) is not null;
            Assert.True(canBeTouched, $"{Reach.DescribeHider(traveller)} hides {Reach.NameOf(traveller)}");
        }
        GetOut("Lio");

        // After a pause, the travellers are still in the train, but not others who have got in.
        GetIn(YARA, "Seat"); // one seat is always free
        PauseAndResume();
        Tick(3);
        Assert.True(IsShown("Metro train/Flora"));
        Assert.False(IsAboard(YARA));

        // Flora comes with the next train too, and Lio doesn't.
        Tap(Door);
        WaitUntil(() => !IsShown("Metro train/Flora"));
        Restart();
        AwaitTrain();
        Assert.True(IsShown("Metro train/Flora"));
        Assert.False(IsAboard("Lio"));
    }

    [Fact]
    public void A_choice_is_forgotten_if_the_child_leaves_before_the_train_has_come()
    {
        Choose(App.SEA);
        LeaveAndComeBack();
        AwaitTrain();
        Tap(Door);
        AwaitDeparture();
        Assert.Empty(Device.OpenedApps);
    }

    [Fact]
    public void A_choice_made_while_an_empty_train_leaves_is_for_the_next_one()
    {
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Countdown == "");
        WaitSeconds(1.5f);
        Choose(App.SEA); // while the train leaves
        AwaitDeparture();
        Assert.Empty(Device.OpenedApps);

        GetIn(YARA, "Seat");
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        Assert.True(IsAboard(YARA));
    }

    [Fact]
    public void A_choice_outlives_a_pause_even_if_an_earlier_train_went_there_empty()
    {
        SendTrainTo(App.SEA);
        Restart(); // the game under the sea never took notice of that train
        Choose(App.SEA);
        AwaitTrain();
        PauseAndResume();
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.Count == 2);
    }

    [Fact]
    public void Left_while_the_train_is_there_its_signal_is_red_and_its_door_shut_until_the_next_one()
    {
        AwaitTrain();
        Assert.True(IsShown("Signal/signal-green"));
        LeaveAndComeBack();
        Assert.False(IsShown("Signal/signal-green"));
        WaitSeconds(1);

        // Both leaves of the door are where they meet.
        Assert.Equal(0, Part<Transform>("train-door-left").LocalX, 0.001f);
        Assert.Equal(0, Part<Transform>("train-door-right").LocalX, 0.001f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Passengers_get_out_at_home_if_the_other_game_never_opens(bool isKilled)
    {
        // The other station has a train with seats as well. Both are saved now, and Yara must get out here.
        Enter(SeaStation.Definition);
        Enter(Station.Definition);
        GetIn(YARA, "Seat");
        Choose(App.SEA);
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));

        // The device puts this game into the background, which saves Yara in her seat. Then it may end the game.
        Game.Pause();
        Assert.True(IsAboard(YARA));
        if (isKilled) Restart();
        else Game.Resume();
        WaitUntil(() => !IsAboard(YARA));
        Tick(40); // in which a copy of her could appear
        Assert.Equal(1, CountCopies(YARA));
        Carry(Toy(YARA), 1200, 700); // fails if no finger can take her
    }

    [Fact]
    public void Who_gets_out_at_home_after_all_does_not_wait_at_the_other_game_s_door()
    {
        GetIn(YARA, "Seat");
        SetOffTo(App.SEA);

        // The child doesn't let Yara in, but goes back to the game at home, where she gets out.
        StartAs(App.HOME);
        Enter(Station.Definition);
        WaitUntil(() => !IsAboard(YARA));

        StartAs(App.SEA);
        Assert.False(Find<TravellersAtTheDoor>().GameObject.IsActiveSelf);
    }

    [Fact]
    public void While_its_sign_counts_a_door_s_code_is_away()
    {
        // The sign can also show the code of a lock, in the place of its countdown. So only one of the two may be seen.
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
        Bounds oldIcon = Icon().Bounds;
        Device.Web = new WebTransport(ExampleHostTests.Folder);
        Device.Reachability = Reachability.Local;
        Finish(MainThread.Until(() => GamesData.Instance!.FindAppById(App.HOME_GAME_ID)!.AssetOptions[0].Value != ""));
        LeaveAndComeBack();
        AwaitThreads(() => Icon().Sprite!.Name == $"{App.HOME_GAME_ID}");
        Assert.Equal(0, Vector3.Distance(oldIcon.Center, Icon().Bounds.Center), 0.001f);
        Assert.Equal(oldIcon.Size.Y, Icon().Bounds.Size.Y, 0.001f);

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
            Tap("Station number"); // opens no second window
            Assert.Single(Scenes.FindComponents<MetroPopUp>());
            WaitUntil(() => Scenes.FindComponent<MetroPopUp>() is null, maxSeconds: 7); // it closes by itself
        }
    }

    /// <summary>Counts how often somebody or something is in this place, whether visible or not.</summary>
    private static int CountCopies(string name) => All<Draggable>(includeInactive: true).Count(toy => toy.Name == name);

    /// <summary>Waits until a train has come and opened its door.</summary>
    private void AwaitTrain() => WaitUntil(() => Door.clickableCollider.IsEnabled, 60);

    /// <summary>Waits until the train has left, and the sign begins to count down to the next one.</summary>
    private void AwaitDeparture() => WaitUntil(() => Countdown == "55");

    /// <summary>Waits for the train, and puts somebody or something into it.</summary>
    private void GetIn(string who, string place)
    {
        AwaitTrain();
        Carry(Toy(who), Part<Socket>($"Metro train/Seats/{place}"));
        Assert.True(IsAboard(who));
    }

    /// <summary>Takes somebody or something out of the train, and onto the platform.</summary>
    private void GetOut(string who) => Carry(Toy(who), 1200, 700);

    /// <summary>Chooses a game on the map, to which the next train will go.</summary>
    private void Choose(string game)
    {
        int line = game == App.SEA ? SEA_LINE : HOME_LINE;
        int gameId = game == App.SEA ? App.SEA_GAME_ID : App.HOME_GAME_ID;
        Tap("Ticket machine");
        Tap("Metro map");
        MetroCanvas map = Part<MetroCanvas>("Metro map");
        map.lines[line].lineButton.Clicked.Invoke();
        MetroGameMarker stop = map.GetComponentsBelow<MetroGameMarker>().Find(marker => marker.destinationGameId == gameId)!;
        stop.checkDestinationButton.Clicked.Invoke();
        WaitSeconds(1.5f);
    }

    /// <summary>Goes to another game by train, and lets the passengers in there.</summary>
    private void TravelTo(string game)
    {
        SetOffTo(game);
        FingerDown(Find<TravellersAtTheDoor>().Transform.PositionXY + new Vector2(0, 0.2f)).Up();
        WaitUntil(() => Rooms.CurrentRoom is { IsMainMenu: false, IsLoaded: true } && !Rooms.IsLoadingRoom);
        Tick(2);
    }

    /// <summary>Goes to another game by train. The passengers then wait at the door of its main menu.</summary>
    private void SetOffTo(string game)
    {
        SendTrainTo(game);
        StartAs(game);
    }

    /// <summary>Chooses a game on the map, and waits until a train has left and the device opens that game.</summary>
    private void SendTrainTo(string game)
    {
        Choose(game);
        AwaitTrain();
        Tap(Door);
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == game);
    }

    /// <summary>Ends this game, and starts one of the two.</summary>
    private void StartAs(string game)
    {
        Game.Dispose(); // saves, as a game does when the device opens another
        Device.AppIdentifier = game;
        StartGame(GameContent.Setup);
        AwaitAnyRoom();
    }
}
