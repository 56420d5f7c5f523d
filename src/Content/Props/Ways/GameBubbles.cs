using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>
/// The bubbles in the hub, one for each game of the family, which float up and down. The bubble of an installed game leads into it. Those
/// of the other games are asleep, and show a window about the game when they are tapped. No <see cref="BubbleDoors">bubble door</see> does
/// that, so only the installed games have one.
/// </summary>
public static class GameBubbles
{
    private const string IDENTIFIER_START = "talloway."; // of all games of the family
    private const float FLOATING_DISTANCE = 10; // pixels up and down
    private const float FLOATING_ANGLE = 3; // degrees to either side

    /// <param name="bubbles">
    /// The end of the identifier of each game, after <see cref="IDENTIFIER_START"/>; what is seen in its bubble; and the bubble's middle.
    /// </param>
    public static void AddGameBubbles(this Backdrop scenery, params (string Game, Picture View, float X, float Y)[] bubbles)
    {
        BubbleRoomAppHandler windows = scenery.AddGroup("Games").Add<BubbleRoomAppHandler>();
        windows.canvas = scenery.AddCanvasForWindows();
        windows.popUpWindow = GameWindows.Template;
        windows.PopupAnimation = GameWindows.Opening(scale: 0.01f);

        var infos = new List<BubbleRoomAppHandler.ButtonInfo>();
        foreach ((int index, (string identifierEnd, Picture view, float x, float y)) in bubbles.Index())
        {
            GamesData.MinimalGameData game = Catalogue.Games.First(each => each.identifier == IDENTIFIER_START + identifierEnd);
            Piece bubble = scenery.AddGroup(game.name, x, y).Glowing();
            Piece floating = bubble.AddFloatingPart(secondsUp: 2 + 0.3f * (index % 4)); // neighbours float at different speeds
            if (IsInstalled(game)) floating.AddBubbleDoor(game.id, view, 0, 0);
            else infos.Add(bubble.AddSleepingGame(floating, game, view));
        }
        windows.infos = [.. infos];
    }

    /// <summary>Whether a game can be played: it is the one that runs, or it is installed.</summary>
    private static bool IsInstalled(GamesData.MinimalGameData game) =>
        ManagerRunner.Find<AppManager>() is { } apps && (apps.IsActiveGame(game.id) || apps.IsAppInstalled(game.id));

    /// <summary>Adds a part that floats up and down for ever.</summary>
    /// <param name="secondsUp">How long it takes from the lowest point to the highest. The way down takes as long.</param>
    private static Piece AddFloatingPart(this Piece bubble, float secondsUp)
    {
        float distance = Board.Units(FLOATING_DISTANCE);
        Piece floating = bubble.AddPivot("Floating");
        floating.GameObject.Animate(new AnimationClip("Floating") { Loops = true }
            .Y(AnimationClip.ITSELF, (0, -distance), (secondsUp, distance, Ease.InOutSine), (2 * secondsUp, -distance, Ease.InOutSine))
            .Angle(AnimationClip.ITSELF, (0, -FLOATING_ANGLE), (secondsUp, FLOATING_ANGLE, Ease.InOutSine),
                (2 * secondsUp, -FLOATING_ANGLE, Ease.InOutSine)));
        return floating;
    }

    /// <summary>Makes this bubble that of a game that is not installed, and so is asleep.</summary>
    /// <param name="floating">The part of the bubble that gets the pictures.</param>
    /// <returns>The bubble's entry for the component that opens the windows.</returns>
    private static BubbleRoomAppHandler.ButtonInfo AddSleepingGame(
        this Piece bubble, Piece floating, GamesData.MinimalGameData game, Picture view)
    {
        floating.Layers(DoorBack, view, DoorVeil, DoorFront);
        Moment tapped = bubble.TouchArea(0, 0, 2 * BubbleDoors.RADIUS, 2 * BubbleDoors.RADIUS).Tapped();
        tapped.Wobbles().Puffs(Puff.Bubbles).Sounds(Sounds.Voice.Baby.Snore);
        AppStatusController status = bubble.Add<AppStatusController>();
        status.appInfoData = App.Family;
        status.currentSelectedIndex = App.IndexInFamily(game.id);
        (PlaceDefinition to, float startLocation) = App.ArrivalIn(game.id);
        return new() { clickable = bubble.Clickable, controller = status, goToRoomName = to.Name, startLocation = startLocation };
    }
}
