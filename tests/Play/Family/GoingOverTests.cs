using Content;

namespace Play;

/// <summary>The way between the two games, which is a bubble in the street.</summary>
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

    private void GoOverWith(Draggable toy, string game)
    {
        Hold(toy, Bubble.Transform.PositionXY).Rest(frames: 45).Up();
        Assert.Equal(game, Device.OpenedApps[^1]);

        Game.Dispose(); // saves, as the game does once the other is there
        Device.AppIdentifier = game;
        StartGame(GameContent.Setup);
        AwaitRoom(MainMenu.Definition);
        Find<MainMenuNavigator>().LoadRoom();
    }
}
