using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play;

/// <summary>
/// Tests the ways between the two games: a bubble in the street, the taxi and the bus. A game that somebody goes over to is opened by the
/// first one, and goes on in the room where they arrive.
/// </summary>
public class GoingOverTests : PlaceTest
{
    public GoingOverTests()
    {
        Device.Kind = PlatformKind.Android;
        Device.InstalledApps = [App.HOME, App.SEA];
        Enter(Street.Definition);
    }

    private static AppNavigator Bubble => Part<AppNavigator>("Way to the game");

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_is_let_go_or_held_in_the_bubble_swims_among_the_mermaids_and_comes_home_by_the_next_one(bool isHeld)
    {
        CarryIntoBubble("Marina", App.SEA, isHeld);
        AssertArrivesIn(SeaBed.Definition, "Marina");
        float distanceToButton = Person("Marina").Transform.X - Part<Transform>("Tail booth/tail-booth-button-right").X;
        Assert.NotInRange(distanceToButton, -0.6f, 0.6f); // she must not stand in front of the button
        Assert.NotNull(Person("Marina").GetComponentBelow<CharacterFishTail>());

        CarryIntoBubble("Marina", App.HOME, isHeld);
        AssertArrivesIn(LivingRoom.Definition, "Marina");
        Assert.True(Person("Marina").LegLeft!.GameObject.IsActiveSelf, "Marina has no legs.");
    }

    [Fact]
    public void A_game_that_the_child_opens_shows_its_title_though_another_has_asked_for_a_room()
    {
        Tap("Way to the game");
        AwaitOpened(App.SEA);

        // Both games are closed before the sea game has taken the request. Then the child opens the first one.
        ContinueIn(App.HOME, isOpenedByGame: false);
        AwaitRoom(MainMenu.Definition);
        AssertStaysIn(MainMenu.Definition, seconds: 1);
    }

    [Fact]
    public void A_game_that_was_called_to_no_room_shows_its_title_once_that_is_there()
    {
        ContinueIn(App.SEA, isOpenedByGame: true); // without a request that names a room
        AwaitRoom(MainMenu.Definition);
        WaitUntil(() => !Find<LoadingScreenHandler>().IsVisible);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_comes_by_taxi_drives_in_at_once_or_waits_at_the_other_games_door_to_be_let_in(bool isOpenedByGame)
    {
        CallTaxi();
        RideTo(App.SEA, isOpenedByGame);
        if (!isOpenedByGame)
        {
            GoTo(ShipDeck.Definition); // the child plays elsewhere first
            GoTo(MainMenu.Definition);
            Transform travellers = Find<TravellersAtTheDoor>().Transform;
            Assert.NotNull(travellers.GetComponentBelow<SpriteRenderer>()!.Sprite);
            FingerDown(travellers.PositionXY + new Vector2(0, 0.2f)).Up();
        }
        AwaitRoom(Street.Definition);
        AwaitTaxi();

        GoTo(MainMenu.Definition);
        Assert.False(Find<TravellersAtTheDoor>().GameObject.IsActiveSelf);
    }

    [Fact]
    public void A_ride_never_ends_where_it_began()
    {
        Rooms.GameCameraController.MoveCamera(Bubble.Transform.X); // where the other game's children start
        CallTaxi();
        foreach (string game in new string[] { App.SEA, App.HOME })
        {
            float start = Camera.Main!.Transform.X;
            RideTo(game, isOpenedByGame: true);
            AwaitRoom(Street.Definition);
            AwaitTaxi();
            float ridden = MathF.Abs(Camera.Main!.Transform.X - start);
            Assert.True(ridden > ComponentExtensions.CalculateMainCameraBounds().Width); // what was in view at the start no longer is
        }
    }

    [Fact]
    public void A_bus_that_had_not_arrived_when_the_child_went_back_waits_in_view_with_its_passenger_in_the_street_of_either_game()
    {
        var bus = (BusVehicleTask)ManagerRunner.Find<PhoneSystemManager>()!.StartTask(Buses.Task.Id, App.HOME)!;
        WaitUntil(() => bus.VehicleState == State.Wait);
        Assert.True(bus.firstRowChair.TryToReceive(Toy("Jin").GetComponent<SocketHandlerBase>()));

        // The child rides to the sea game, and goes back by the bubble while the bus is still driving.
        RideTo(App.SEA, isOpenedByGame: true);
        AwaitRoom(Street.Definition);
        Tap("Way to the game");
        AwaitOpened(App.HOME);
        Assert.Equal(State.Execute, Find<BusVehicleTask>().VehicleState);

        ContinueIn(App.HOME, isOpenedByGame: true);
        AwaitAnyRoom();
        Enter(Street.Definition);
        Assert.True(Person("Jin").IsChildOf(Find<BusVehicleTask>()) && Person("Jin").IsInView());

        ContinueIn(App.SEA, isOpenedByGame: false);
        AwaitAnyRoom();
        Enter(Street.Definition);
        Assert.True(Find<BusVehicleTask>().IsInView());
    }

    private static void AssertArrivesIn(PlaceDefinition place, string who)
    {
        Assert.Same(place, Here);
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        Assert.True(view.Contains(Person(who).Head!.Transform.PositionXY), $"{who} is not seen.");
    }

    private void CallTaxi()
    {
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(Taxis.Task.Id, App.HOME);
        AwaitTaxi();
    }

    private void AwaitTaxi() => WaitUntil(() => Find<TaxiVehicleTask>().VehicleState == State.Wait);

    /// <summary>Waits until the game that is running has opened the other one.</summary>
    private void AwaitOpened(string game) => WaitUntil(() => Device.OpenedApps.LastOrDefault() == game);

    /// <summary>Sends the waiting vehicle to the other game, and continues there.</summary>
    private void RideTo(string game, bool isOpenedByGame)
    {
        ShareableVehicleTask vehicle = Scenes.FindComponents<ShareableVehicleTask>().Single(waiting => waiting.VehicleState == State.Wait);
        vehicle.GameId = ManagerRunner.Find<AppManager>()!.GetGameIdFromIdentifier(game);
        vehicle.StartLeaveTheSceneProcess();
        AwaitOpened(game);
        ContinueIn(game, isOpenedByGame);
    }

    /// <summary>Carries somebody into the bubble that leads to the other game, and continues there.</summary>
    /// <param name="isHeld">Whether the finger holds them in the bubble for a while, instead of letting them go there.</param>
    private void CarryIntoBubble(string who, string game, bool isHeld)
    {
        Finger finger = Hold(Toy(who), Bubble.Transform.PositionXY - new Vector2(0, 0.5f));
        if (isHeld) finger.Rest(frames: 45);
        finger.Up();
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == game, maxSeconds: 1);
        ContinueIn(game, isOpenedByGame: true);
        AwaitAnyRoom();
        WaitSeconds(2);
    }

    /// <summary>Closes the game that is running, and starts the other one on the same device.</summary>
    /// <param name="isOpenedByGame">Whether the first game has opened the other one. Otherwise, the child has.</param>
    private void ContinueIn(string game, bool isOpenedByGame)
    {
        Game.Dispose(); // saves, as a game does when another one covers it
        Device.AppIdentifier = game;
        Device.WasOpenedByOtherApp = isOpenedByGame;
        StartGame(GameContent.Setup);
        if (isOpenedByGame) Assert.True(Find<LoadingScreenHandler>().IsVisible);
    }
}
