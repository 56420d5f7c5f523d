using static Content.Pictures.Menu;

namespace Content;

/// <summary>The family's house from the lawn, with the play button in its doorway.</summary>
public static class MainMenu
{
    private const float WIDTH = 1950; // pixels; all else is laid out from the middle of the screen
    // From the top of the screen.
    private const float SIGN_WIDTH = 680;
    private const float SIGN_FOOT = 168;
    private const float FAMILY_WIDTH = 1024;

    public static readonly RoomDefinition Definition = new("MainMenu", () => new Room
    {
        RightLimit = Board.Units(WIDTH),
        UpperLimit = Board.Units(Board.HEIGHT),
        RoomType = Room.RoomTypes.MainMenu,
        menuPreset = MenuPreset.ResetOnly,
        environmentType = EnvironmentType.None,
        disableSlide = true,
    }, Build, things: Peopling.AddPeopleInReserve);

    /// <summary>Begins to paint all that it shows.</summary>
    internal static void PreparePictures() => PictureLoader.Prepare(Pictures.All
        .Where(picture => picture.Path.StartsWith("Pictures/menu/", StringComparison.Ordinal))
        .Concat([Icons.Dog, Icons.Cat, Icons.Octopus, Icons.BirthdayCake, Icons.Teapot, Icons.TeddyBear, Icons.Robot])
        .Concat([Icons.Mushroom, Icons.Snail, Pictures.Common.Shadow])
        .Select(picture => picture.Value));

    private static void Build()
    {
        Piece menu = Piece.Place("Main menu").Thing("Middle", WIDTH / 2, Board.HEIGHT / 2);
        menu.Put(Sky);
        menu.AddSun(-441, -262);
        menu.AddCloud(Cloud1, 467, -288, seconds: 19);
        menu.AddCloud(Cloud2, -433, -122, seconds: 14);
        menu.AddCloud(Cloud3, -623, -174, seconds: 23);
        menu.AddHotAirBalloon(-631, -66);
        menu.AddBigWheel(560, -60);
        menu.Put(Far);
        menu.AddMenuTrees();
        menu.Put(Middle);
        menu.AddBalloons(372, -84);
        menu.AddHouse();
        menu.Put(Lawn);
        AddSign(menu.AddShrinking("Roof", SIGN_WIDTH, SIGN_FOOT).Thing("Sign", 0, -74));
        MainMenuNavigator door = AddPlayButton(menu.Thing("Play", 0, 128));
        Piece lawn = menu.AddShrinking("Family", FAMILY_WIDTH, Board.HEIGHT);
        AddFamily(lawn);
        AddTravellers(lawn, door);
        menu.AddBorder();
        AddDawn();
    }

    /// <summary>Adds what shrinks towards the middle of its foot in a window that is too narrow for it.</summary>
    private static Piece AddShrinking(this Piece menu, string name, float width, float foot)
    {
        Canvas canvas = menu.Thing("View").Add<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        var view = new Widget(canvas.RectTransform);
        view.Add<CanvasScaler>().ReferenceSize = new Vector2(width, Board.HEIGHT);
        return Piece.Wrap(view.Part(name).From(0.5f, 1 - foot / Board.HEIGHT).Scaled(Board.Pixels(1)).GameObject);
    }

    private static void AddFamily(Piece lawn)
    {
        lawn.AddWaver("granny", -424, -140, Sounds.Voice.Woman, pace: 1.15f).Mirrored();
        lawn.AddWaver("girl", -306, -22, Sounds.Voice.Girl, pace: 0.85f);
        lawn.AddWaver("boy", 318, -84, Sounds.Voice.Boy, pace: 0.95f);
        lawn.AddWaver("baby", 196, -22, Sounds.Voice.Baby, pace: 0.75f);
        lawn.AddDog(-130, -16);
    }

    /// <summary>Who has come from the other game waits on the path. A touch lets them in.</summary>
    private static void AddTravellers(Piece lawn, MainMenuNavigator door)
    {
        const float WIDE = 360;
        const float HIGH = 196;

        Piece travellers = lawn.Thing("Travellers", 34, -8);
        Piece photograph = travellers.Joint("Photograph");
        TravellersAtTheDoor guests = travellers.Add<TravellersAtTheDoor>();
        guests.photograph = photograph.Renderer;
        guests.size = new Vector2(Board.Units(WIDE), Board.Units(HIGH));
        travellers.Touchable(Sounds.Vehicle.Honk, 0, -HIGH / 2, WIDE, HIGH).pointerDown.Wire(door.LetIn);
        photograph.GameObject.Animate(new AnimationClip("Engine") { Loops = true }
            .Scale("", (0, Vector2.One), (0.2f, new Vector2(1, 0.985f)), (0.4f, Vector2.One)));
    }

    private static void AddSign(Piece sign)
    {
        sign.Put(Pictures.Menu.Title);
        sign.Put(TitleLights).GameObject.Animate(
            new AnimationClip("Twinkle") { Loops = true }.Alpha("", (0, 1), (0.6f, 0.35f), (1.2f, 1)));

        Piece artwork = sign.Thing("Letters", 0, 28);
        foreach ((int index, (Picture letter, float x)) in Title.Letters.Index()) artwork.AddLetter(letter, x, index);

        Canvas canvas = sign.Thing("Text", 0, -2).Scaled(Board.Units(1)).GameObject.AddComponent<Canvas>();
        Title.Localize(new Widget(canvas.RectTransform), artwork.GameObject);
    }

    private static MainMenuNavigator AddPlayButton(Piece button)
    {
        Piece disc = button.Put(PlayDisc);
        disc.Put(PlayArrow, 4).Renderer.SortingOrder = 2; // over its parent
        button.Touchable(Sounds.Ui.Travel, 0, 0, 230, 230);

        MainMenuNavigator play = button.Add<MainMenuNavigator>();
        play.startLocation = RoomManager.DEFAULT_LOCATION; // each game begins in its own stretch of the street
        play.metroStation = Railway.MetroSigns.StationOf(App.Informations.Value.GameId);

        // It must stay in its round doorway, so it nudges only a little.
        play.idleCurve =
            new AnimationCurve(new Keyframe(0, 0), new Keyframe(0.2f, -0.25f), new Keyframe(0.5f, 0), new Keyframe(1, 0));
        return play;
    }

    // No loading screen leads here: the menu comes out of the bare sky that the camera shows between rooms.
    private static void AddDawn()
    {
        PictureLoader.MakeNextFrameWhole(); // it would come piece by piece, and the house last
        Widget dawn = Widget.Overlay("Dawn", CanvasOrder.GAME).Cover("Sky", Palette.Sky);
        dawn.Image.TakesHits = false;
        dawn.GameObject.Animate(new AnimationClip("Lift").Alpha("", (0, 1), (0.3f, 0)).Active("", (0, true), (0.3f, false)));
    }
}
