using static Content.Pictures.Hub;

namespace Content.Ways;

/// <summary>The bubbles in which the family's games float. Those that a child can go to shine; the others are asleep.</summary>
public static class GameBubbles
{
    private const string NAVIGATOR = "Hub/Navigator";
    private const float RADIUS = 100, FLOATS = 10, ARROW_Y = -96, ARROW = 0.76f;

    /// <param name="bubbles">Each by its middle, with what is seen in it.</param>
    public static void AddGameBubbles(this Backdrop scenery, params (string Game, Picture View, float X, float Y)[] bubbles)
    {
        Canvas about = scenery.AddCanvasForWindows();

        // Nobody touches it: this game's own bubble leads on by it.
        Piece way = scenery.Thing("Way to the hub").Marked(NAVIGATOR);
        way.Add<RoomNavigator>().doIdleTween = false;

        BubbleRoomAppHandler games = scenery.Thing("Games").Add<BubbleRoomAppHandler>();
        (games.canvas, games.popUpWindow, games.PopupAnimation) = (about, GameWindows.Template, GameWindows.Opening(0.01f));
        games.roomNavigatorReference = Fittings.ReferenceTo(NAVIGATOR);
        games.infos = [.. bubbles.Select((bubble, index) => scenery.AddBubble(bubble, index))];
    }

    private static BubbleRoomAppHandler.ButtonInfo AddBubble(
        this Backdrop scenery, (string Game, Picture View, float X, float Y) bubble, int index)
    {
        GamesData.MinimalGameData game = Catalogue.Games.First(each => each.identifier == $"talloway.{bubble.Game}");
        AppManager? apps = ManagerRunner.Find<AppManager>();
        bool isThisGame = apps?.IsActiveGame(game.id) == true, canGo = isThisGame || apps?.IsAppInstalled(game.id) == true;
        (PlaceDefinition to, float start) = App.ArrivalIn(game.id);
        Piece door = scenery.Thing(game.name, bubble.X, bubble.Y).Glowing(), floating = door.Joint("Floating");
        if (canGo) floating.Put(DoorGlow);
        floating.Layers(DoorBack, bubble.View);
        if (!canGo) floating.Put(DoorVeil);
        floating.Layers(DoorFront);
        if (canGo) floating.AddArrow();
        float seconds = 2 + 0.3f * (index % 4);
        floating.GameObject.Animate(new AnimationClip("Floating") { Loops = true }
            .Y("", (0, -Board.Units(FLOATS)), (seconds, Board.Units(FLOATS), Ease.InOutSine),
                (2 * seconds, -Board.Units(FLOATS), Ease.InOutSine))
            .Angle("", (0, -3), (seconds, 3, Ease.InOutSine), (2 * seconds, -3, Ease.InOutSine)));

        door.TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS);
        Moment touched = door.Tapped().Wobbles().Puffs(Puff.Bubbles);
        if (canGo) touched.Whooshes();
        else touched.Sounds(Sounds.Voice.Baby.Snore);
        if (isThisGame) door.LeadsHome(to, start);
        AppStatusController status = door.Add<AppStatusController>();
        (status.appInfoData, status.currentSelectedIndex) = (App.Family, App.PlaceInFamily(game.id));
        return new()
        {
            clickable = door.Clickable,
            controller = status,
            goToRoomName = to.Name,
            startLocation = start,
        };
    }

    private static void AddArrow(this Piece bubble)
    {
        bubble.Put(Pictures.Ui.DoorCircle, 0, ARROW_Y).Scaled(ARROW);
        bubble.Put(Pictures.Ui.DoorArrow, 0, ARROW_Y).Scaled(ARROW);
    }

    // Its hub is where the child is already.
    private static void LeadsHome(this Piece door, PlaceDefinition to, float start)
    {
        RoomNavigator way = door.Joint("Way home").Add<RoomNavigator>();
        (way.doIdleTween, way.goToRoom, way.startLocation) = (false, to, start);
        door.Tapped().After(0.25f).Does(way.GoToRoom);
    }
}
