using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play;

/// <summary>The ways between the two games: a bubble in the street, and the taxi.</summary>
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
        GoOverWith("Marina", App.SEA, isHeld);
        AssertArrivesIn(SeaBed.Definition, "Marina");
        Assert.NotInRange(Person("Marina").Transform.X - Part<Transform>("Tail booth/tail-booth-button-right").X, -0.6f, 0.6f);
        Assert.NotNull(Person("Marina").GetComponentBelow<CharacterFishTail>());

        GoOverWith("Marina", App.HOME, isHeld);
        AssertArrivesIn(LivingRoom.Definition, "Marina");
        Assert.True(Person("Marina").LegLeft!.GameObject.IsActiveSelf, "Marina has no legs.");
    }

    [Fact]
    public void A_game_that_the_child_opens_shows_its_title_though_another_has_asked_for_a_room()
    {
        Tap("Way to the game");
        WaitUntil(() => Device.OpenedApps.Contains(App.SEA));
        GoOnIn(App.HOME, isCalled: false); // both were closed before the other came
        AwaitRoom(MainMenu.Definition);
        AssertStaysIn(MainMenu.Definition, seconds: 1);
    }

    [Fact]
    public void A_game_that_was_called_to_no_room_shows_its_title_once_that_is_there()
    {
        GoOnIn(App.SEA, isCalled: true);
        AwaitRoom(MainMenu.Definition);
        WaitUntil(() => !Find<LoadingScreenHandler>().IsVisible);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Who_comes_by_taxi_drives_in_at_once_or_waits_at_the_other_games_door_to_be_let_in(bool isCalled)
    {
        CallTaxi();
        RideTo(App.SEA, isCalled);
        if (!isCalled)
        {
            GoTo(ShipDeck.Definition); // something else comes first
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
            RideTo(game, isCalled: true);
            AwaitRoom(Street.Definition);
            AwaitTaxi();
            Assert.True(MathF.Abs(Camera.Main!.Transform.X - start) > ComponentExtensions.CalculateMainCameraBounds().Width);
        }
    }

    [Fact]
    public void A_bus_that_had_not_arrived_when_the_child_went_back_waits_in_view_with_its_passenger_in_the_street_of_either_game()
    {
        var bus = (BusVehicleTask)ManagerRunner.Find<PhoneSystemManager>()!.StartTask(Buses.Task.Id, App.HOME)!;
        WaitUntil(() => bus.VehicleState == State.Wait);
        Assert.True(bus.firstRowChair.TryToReceive(Toy("Jin").GetComponent<SocketHandlerBase>()));
        RideTo(App.SEA, isCalled: true);
        AwaitRoom(Street.Definition);
        Tap("Way to the game");
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == App.HOME);
        Assert.Equal(State.Execute, Find<BusVehicleTask>().VehicleState);

        GoOnIn(App.HOME, isCalled: true);
        AwaitAnyRoom();
        Enter(Street.Definition);
        Assert.True(Person("Jin").IsChildOf(Find<BusVehicleTask>()) && Person("Jin").IsInView());

        GoOnIn(App.SEA, isCalled: false);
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

    private void RideTo(string game, bool isCalled)
    {
        ShareableVehicleTask vehicle = Scenes.FindComponents<ShareableVehicleTask>().Single(waiting => waiting.VehicleState == State.Wait);
        vehicle.GameId = ManagerRunner.Find<AppManager>()!.GetGameIdFromIdentifier(game);
        vehicle.StartLeaveTheSceneProcess();
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == game);
        GoOnIn(game, isCalled);
    }

    private void GoOverWith(string who, string game, bool isHeld)
    {
        Finger finger = Hold(Toy(who), Bubble.Transform.PositionXY - new Vector2(0, 0.5f));
        if (isHeld) finger.Rest(frames: 45);
        finger.Up();
        WaitUntil(() => Device.OpenedApps.LastOrDefault() == game, maxSeconds: 1);
        GoOnIn(game, isCalled: true);
        AwaitAnyRoom();
        WaitSeconds(2);
    }

    private void GoOnIn(string game, bool isCalled)
    {
        Game.Dispose(); // saves, as the game does once the other is there
        Device.AppIdentifier = game;
        Device.WasOpenedByOtherApp = isCalled;
        StartGame(GameContent.Setup);
        if (isCalled) Assert.True(Find<LoadingScreenHandler>().IsVisible);
    }
}
