using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>The bubbles in which the family's games float. Those that a child can go to shine; the others are asleep.</summary>
public static class GameBubbles
{
    private const float RADIUS = 100;
    private const float FLOATS = 10;

    /// <param name="bubbles">Each by its middle, with what is seen in it.</param>
    public static void AddGameBubbles(this Backdrop scenery, params (string Game, Picture View, float X, float Y)[] bubbles)
    {
        BubbleRoomAppHandler asleep = scenery.Thing("Games").Add<BubbleRoomAppHandler>();
        asleep.canvas = scenery.AddCanvasForWindows();
        asleep.popUpWindow = GameWindows.Template;
        asleep.PopupAnimation = GameWindows.Opening(0.01f);
        asleep.infos = [.. bubbles.Select((bubble, index) => scenery.AddBubble(bubble, index)).OfType<BubbleRoomAppHandler.ButtonInfo>()];
    }

    /// <returns>What a touch tells about the game, if it is none that the child can go to.</returns>
    private static BubbleRoomAppHandler.ButtonInfo? AddBubble(
        this Backdrop scenery, (string Game, Picture View, float X, float Y) bubble, int index)
    {
        GamesData.MinimalGameData game = Catalogue.Games.First(each => each.identifier == $"talloway.{bubble.Game}");
        Piece door = scenery.Thing(game.name, bubble.X, bubble.Y).Glowing();
        Piece floating = door.Joint("Floating");
        float seconds = 2 + 0.3f * (index % 4);
        floating.GameObject.Animate(new AnimationClip("Floating") { Loops = true }
            .Y("", (0, -Board.Units(FLOATS)), (seconds, Board.Units(FLOATS), Ease.InOutSine),
                (2 * seconds, -Board.Units(FLOATS), Ease.InOutSine))
            .Angle("", (0, -3), (seconds, 3, Ease.InOutSine), (2 * seconds, -3, Ease.InOutSine)));

        if (ManagerRunner.Find<AppManager>() is { } apps && (apps.IsActiveGame(game.id) || apps.IsAppInstalled(game.id)))
        {
            floating.AddBubbleDoor(game.id, bubble.View, 0, 0);
            return null;
        }

        floating.Layers(DoorBack, bubble.View, DoorVeil, DoorFront);
        door.TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS).Tapped().Wobbles().Puffs(Puff.Bubbles).Sounds(Sounds.Voice.Baby.Snore);
        AppStatusController status = door.Add<AppStatusController>();
        status.appInfoData = App.Family;
        status.currentSelectedIndex = App.PlaceInFamily(game.id);
        (PlaceDefinition to, float start) = App.ArrivalIn(game.id);
        return new() { clickable = door.Clickable, controller = status, goToRoomName = to.Name, startLocation = start };
    }
}
