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
        (Device.Kind, Device.InstalledApps) = (PlatformKind.Android, [App.IDENTIFIER, App.SEA]);
        Enter(Street.Definition);
    }

    private static AppNavigator Bubble => Part<AppNavigator>("Way to the game");

    [Fact]
    public void A_toy_comes_along_to_the_other_game_and_back()
    {
        GoOverWith(Toy("seal"), App.SEA);
        AwaitRoom(Street.Definition);
        Tick(2);
        Assert.InRange(Toy("seal").Transform.X - Bubble.Transform.X, -2, 2);
        Assert.Equal(Bubble.Transform.X, Camera.Main!.Transform.X, tolerance: 0.1);

        GoOverWith(Toy("seal"), App.IDENTIFIER);
        AwaitRoom(LivingRoom.Definition);
        Tick(2);
        Assert.Contains(All<Draggable>(), toy => toy.Name == "seal");
    }

    [Fact]
    public void Who_comes_by_taxi_waits_at_the_other_games_door_to_be_let_in()
    {
        ManagerRunner.Find<PhoneSystemManager>()!.StartTask(Taxis.Called.Id, App.IDENTIFIER);
        TaxiVehicleTask taxi = Find<TaxiVehicleTask>();
        PassUntil(() => taxi.VehicleState == State.Wait);
        taxi.GameId = ManagerRunner.Find<AppManager>()!.GetGameIdFromIdentifier(App.SEA);
        taxi.StartLeaveTheSceneProcess();
        PassUntil(() => Device.OpenedApps.LastOrDefault() == App.SEA);

        GoOnIn(App.SEA);
        GoTo(ShipDeck.Definition); // something else comes first
        GoTo(MainMenu.Definition);
        Transform travellers = Find<TravellersAtTheDoor>().Transform;
        Assert.NotNull(travellers.GetComponentBelow<SpriteRenderer>()!.Sprite);
        FingerDown(travellers.PositionXY + new Vector2(0, 0.2f)).Up();
        AwaitRoom(Street.Definition);
        PassUntil(() => Find<TaxiVehicleTask>().VehicleState == State.Wait);

        GoTo(MainMenu.Definition);
        Assert.False(Find<TravellersAtTheDoor>().GameObject.IsActiveSelf);
    }

    private void GoOverWith(Draggable toy, string game)
    {
        Hold(toy, Bubble.Transform.PositionXY).Rest(frames: 45).Up();
        Assert.Equal(game, Device.OpenedApps[^1]);
        GoOnIn(game);
        Find<MainMenuNavigator>().LoadRoom();
    }

    private void GoOnIn(string game)
    {
        Game.Dispose(); // saves, as the game does once the other is there
        Device.AppIdentifier = game;
        StartGame(GameContent.Setup);
        AwaitRoom(MainMenu.Definition);
    }
}
