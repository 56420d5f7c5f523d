using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>The bubbles in which the family's games float. Those that a child can go to shine; the others are asleep.</summary>
internal static class HubGames
{
    private const string NAVIGATOR = "Hub/Navigator";
    private const float RADIUS = 100, FLOATS = 10, ARROW_Y = -96, ARROW = 0.76f, WINDOW_SCALE = 0.01f;

    private static readonly (string Game, Picture View, float X, float Y)[] _bubbles =
    [
        ("zoo", DoorZoo, 880, 240), ("space", DoorSpace, 1110, 372), ("castle", DoorCastle, 1110, 136), ("home", DoorHome, 1352, 250),
        ("hospital", DoorHospital, 1600, 138), ("bakery", DoorBakery, 1600, 370), ("racing", DoorRacing, 1842, 250),
        ("fairies", DoorFairies, 2080, 138), ("dinosaurs", DoorDinosaurs, 2080, 372), ("sea", DoorSea, 2318, 250),
    ];

    public static void AddGameBubbles(this Backdrop scenery)
    {
        Canvas about = scenery.Joint("Windows about games").GameObject.AddComponent<Canvas>();
        (about.Mode, about.SortingLayerId, about.SortingOrder) = (CanvasMode.World, SortingLayers.OVERLAY, CanvasOrder.GAME - 1);

        // Nobody touches it: this game's own bubble leads on by it.
        Piece way = scenery.Thing("Way to the hub").Marked(NAVIGATOR);
        way.Add<RoomNavigator>().doIdleTween = false;

        BubbleRoomAppHandler games = scenery.Thing("Games").Add<BubbleRoomAppHandler>();
        (games.canvas, games.popUpWindow) = (about, TownMaps.Window);
        (games.PopupAnimation.WaitTime, games.PopupAnimation.EndScale) = (4, new Vector2(WINDOW_SCALE));
        games.PopupAnimation.offsetFromCameraBounds = new Vector2(3.4f, 2.4f);
        games.roomNavigatorReference = Fittings.ReferenceTo(NAVIGATOR);
        games.infos = [.. _bubbles.Select((bubble, index) => scenery.AddBubble(bubble, index))];
    }

    private static BubbleRoomAppHandler.ButtonInfo AddBubble(
        this Backdrop scenery, (string Game, Picture View, float X, float Y) bubble, int index)
    {
        GamesData.MinimalGameData game = Catalogue.Games.First(each => each.identifier == $"talloway.{bubble.Game}");
        AppManager? apps = ManagerRunner.Find<AppManager>();
        bool isThisGame = apps?.IsActiveGame(game.id) == true, canGo = isThisGame || apps?.IsAppInstalled(game.id) == true;
        (PlaceDefinition to, float x) = bubble.Game == "sea" ? (Street.Definition, StreetSeaside.START) : (LivingRoom.Definition, 0);
        float start = x / to.Place.Width;
        Piece door = scenery.Thing(game.name, bubble.X, bubble.Y).Glowing(), floating = door.Joint("Floating");
        if (canGo) floating.Put(DoorGlow);
        floating.Layers(DoorBack, bubble.View);
        if (!canGo) floating.Put(DoorVeil);
        floating.Layers(DoorFront);
        if (canGo) floating.AddArrow();
        float seconds = 2 + 0.3f * (index % 4);
        floating.GameObject.Animate(new AnimationClip("Floating") { Loops = true }
            .Y("", (0, -Board.Units(FLOATS)), (seconds, Board.Units(FLOATS), Ease.InOutSine), (2 * seconds, -Board.Units(FLOATS), Ease.InOutSine))
            .Angle("", (0, -3), (seconds, 3, Ease.InOutSine), (2 * seconds, -3, Ease.InOutSine)));

        door.TouchArea(0, 0, 2 * RADIUS, 2 * RADIUS);
        door.Pressed().Wobbles().Sounds(canGo ? Sounds.Ui.Travel : Sounds.Voice.Baby.Snore).Puffs(Puff.Bubbles)
            .CountsAsTap();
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
        door.Pressed().After(0.25f).Does(way.GoToRoom);
    }
}
