using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// The bubbles in the hub, one for each game of the family, which float up and down. The bubble of an installed game leads into it. Those
/// of the other games are asleep, and show a window about the game when they are tapped.
/// </summary>
public static class GameBubbles
{
    private const float RADIUS = 100; // pixels
    private const float FLOATING_DISTANCE = 10; // pixels up and down
    private const float FLOATING_ANGLE = 3; // degrees to either side

    /// <param name="bubbles">The game of each bubble, what is seen in the bubble, and its middle.</param>
    public static void AddGameBubbles(this Backdrop scenery, params (string Game, Picture View, float X, float Y)[] bubbles)
    {
        BubbleRoomAppHandler missingGames = scenery.AddGroup("Games").Add<BubbleRoomAppHandler>();
        missingGames.canvas = scenery.AddCanvasForWindows();
        missingGames.popUpWindow = GameWindows.Template;
        missingGames.PopupAnimation = GameWindows.Opening(scale: 0.01f);

        var infos = new List<BubbleRoomAppHandler.ButtonInfo>();
        foreach ((int index, (string name, Picture view, float x, float y)) in bubbles.Index())
        {
            GamesData.MinimalGameData game = Catalogue.Games.First(each => each.identifier == $"talloway.{name}");
            Piece bubble = scenery.AddGroup(game.name, x, y).Glowing();
            Piece floating = bubble.AddFloatingPart(seconds: 2 + 0.3f * (index % 4)); // neighbours float at different speeds
            if (IsInstalled(game)) floating.AddBubbleDoor(game.id, view, 0, 0);
            else infos.Add(bubble.FallAsleep(floating, game, view));
        }
        missingGames.infos = [.. infos];
    }

    private static bool IsInstalled(GamesData.MinimalGameData game) =>
        ManagerRunner.Find<AppManager>() is { } apps && (apps.IsActiveGame(game.id) || apps.IsAppInstalled(game.id));

    /// <summary>Adds a part that floats up and down for ever.</summary>
    /// <param name="seconds">How long it takes from the lowest point to the highest.</param>
    private static Piece AddFloatingPart(this Piece bubble, float seconds)
    {
        float height = Board.Units(FLOATING_DISTANCE);
        Piece floating = bubble.AddPivot("Floating");
        floating.GameObject.Animate(new AnimationClip("Floating") { Loops = true }
            .Y("", (0, -height), (seconds, height, Ease.InOutSine), (2 * seconds, -height, Ease.InOutSine))
            .Angle("", (0, -FLOATING_ANGLE), (seconds, FLOATING_ANGLE, Ease.InOutSine), (2 * seconds, -FLOATING_ANGLE, Ease.InOutSine)));
        return floating;
    }

    /// <summary>Makes this the sleeping bubble of a game that is not installed.</summary>
    /// <param name="floating">The part of the bubble that gets the pictures.</param>
    /// <returns>What a tap on the bubble shows.</returns>
    private static BubbleRoomAppHandler.ButtonInfo FallAsleep(
        this Piece bubble, Piece floating, GamesData.MinimalGameData game, Picture view)
    {
        floating.Layers(DoorBack, view, DoorVeil, DoorFront);
        bubble.TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS).Tapped().Wobbles().Puffs(Puff.Bubbles).Sounds(Sounds.Voice.Baby.Snore);
        AppStatusController status = bubble.Add<AppStatusController>();
        status.appInfoData = App.Family;
        status.currentSelectedIndex = App.IndexInFamily(game.id);
        (PlaceDefinition to, float startLocation) = App.ArrivalIn(game.id);
        return new() { clickable = bubble.Clickable, controller = status, goToRoomName = to.Name, startLocation = startLocation };
    }
}
