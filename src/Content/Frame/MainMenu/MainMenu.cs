using static Content.Pictures.Menu;

namespace Content;

/// <summary>
/// The main menu: the family waves from the lawn before their house, and the play button is the house's round doorway. Whatever else is
/// there moves or makes a sound when it is touched.
/// </summary>
public static class MainMenu
{
    private const float WIDTH = 1950; // pixels, as are all sizes and positions below

    // The width of the narrowest window in which the sign and the family keep their size. In a narrower one, they shrink.
    private const float SIGN_WINDOW_WIDTH = 680;
    private const float FAMILY_WINDOW_WIDTH = 1024;

    public static readonly RoomDefinition Definition = new("MainMenu", () => new Room
    {
        RightLimit = Board.Units(WIDTH),
        UpperLimit = Board.Units(Board.HEIGHT),
        RoomType = Room.RoomTypes.MainMenu,
        menuPreset = MenuPreset.ResetOnly,
        environmentType = EnvironmentType.None,
        disableSlide = true,
    }, Build, things: Peopling.AddPeopleInReserve);

    /// <summary>
    /// Starts to draw the main menu's pictures in the background, so that they are ready when the splash ends. A picture that is forgotten
    /// here does no harm: it only appears a little later.
    /// </summary>
    internal static void PreparePictures()
    {
        IEnumerable<Picture> ownPictures =
            Pictures.All.Where(picture => picture.Path.StartsWith("Pictures/menu/", StringComparison.Ordinal));
        Picture[] borrowedPictures = // those from other folders
        [
            Icons.Dog, Icons.Cat, Icons.Octopus, Icons.BirthdayCake, Icons.Teapot, Icons.TeddyBear, Icons.Robot,
            Icons.Mushroom, Icons.Snail, Pictures.Common.Shadow,
        ];
        PictureLoader.Prepare(ownPictures.Concat(borrowedPictures).Select(picture => picture.Value));
    }

    /// <summary>Lays out the menu, back to front. Positions count from the middle of the screen.</summary>
    private static void Build()
    {
        const float SIGN_FOOT = 168; // distance of the sign's lower edge from the top of the screen

        Piece menu = Piece.Place("Main menu").AddGroup("Middle", WIDTH / 2, Board.HEIGHT / 2);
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
        Piece roof = menu.AddShrinking("Roof", SIGN_WINDOW_WIDTH, SIGN_FOOT);
        AddSign(roof.AddGroup("Sign", 0, -74));
        MainMenuNavigator playButton = AddPlayButton(menu.AddGroup("Play", 0, 128));
        Piece lawn = menu.AddShrinking("Family", FAMILY_WINDOW_WIDTH, Board.HEIGHT);
        AddFamily(lawn);
        AddTravellers(lawn, playButton);
        menu.AddBorder();
        AddFadeFromSky();
    }

    /// <summary>Adds a part that shrinks in a window that is too narrow for it. The middle of its foot stays in place.</summary>
    /// <param name="windowWidth">The width of the narrowest window in which the part keeps its size.</param>
    /// <param name="foot">The distance of the part's foot from the top of the screen.</param>
    private static Piece AddShrinking(this Piece menu, string name, float windowWidth, float foot)
    {
        Canvas canvas = menu.AddGroup("View").Add<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        var view = new Widget(canvas.RectTransform);
        view.Add<CanvasScaler>().ReferenceSize = new Vector2(windowWidth, Board.HEIGHT);

        // The canvas counts in pixels, and the pieces on it count in units. So the part between them is enlarged.
        Widget part = view.AddPart(name).AnchoredAt(0.5f, 1 - foot / Board.HEIGHT).Scaled(Board.Pixels(1));
        return Piece.Wrap(part.GameObject);
    }

    private static void AddSign(Piece sign)
    {
        sign.Put(Pictures.Menu.Title);
        sign.Put(TitleLights).GameObject.Animate(
            new AnimationClip("Twinkle") { Loops = true }.Alpha(AnimationClip.ITSELF, (0, 1), (0.6f, 0.35f), (1.2f, 1)));

        Piece artwork = sign.AddGroup("Letters", 0, 28);
        foreach ((int index, (Picture letter, float x)) in Title.Letters.Index()) artwork.AddLetter(letter, x, index);

        // The sign counts in units, and the canvas for the text in pixels. So the canvas is shrunk.
        Canvas canvas = sign.AddGroup("Text", 0, -2).Scaled(Board.Units(1)).GameObject.AddComponent<Canvas>();
        Title.Localize(new Widget(canvas.RectTransform), artwork.GameObject);
    }

    /// <summary>Adds the play button, which leads into the game.</summary>
    private static MainMenuNavigator AddPlayButton(Piece button)
    {
        Piece disc = button.Put(PlayDisc);
        disc.Put(PlayArrow, 4).Renderer.SortingOrder = 2; // in front of the disc
        button.AddClickable(Sounds.Ui.Travel, 0, 0, width: 230, height: 230);

        MainMenuNavigator play = button.Add<MainMenuNavigator>();
        play.startLocation = RoomManager.DEFAULT_LOCATION; // the street knows where each game of the family begins
        play.metroStation = Railway.MetroMaps.StationOf(App.Informations.Value.GameId); // for a child who has come by metro

        // Now and then the button nudges to the right. It goes less far than the arrows of other places, because it must stay within the
        // round doorway.
        const float NUDGE = -0.25f; // a share of the navigator's own way, which leads to the left
        play.idleCurve = AnimationCurve.Through((0, 0), (0.2f, NUDGE), (0.5f, 0), (1, 0));
        return play;
    }

    private static void AddFamily(Piece lawn)
    {
        lawn.AddWavingPerson("granny", -424, -140, Sounds.Voice.Woman, waveSeconds: 4.6f).Mirrored();
        lawn.AddWavingPerson("girl", -306, -22, Sounds.Voice.Girl, waveSeconds: 3.4f);
        lawn.AddWavingPerson("boy", 318, -84, Sounds.Voice.Boy, waveSeconds: 3.8f);
        lawn.AddWavingPerson("baby", 196, -22, Sounds.Voice.Baby, waveSeconds: 3);
        lawn.AddDog(-130, -16);
    }

    /// <summary>
    /// Adds the vehicle in which people have come from the family's other game. It waits before the door, and is visible only if somebody
    /// is in it. A touch starts the game and lets them in.
    /// </summary>
    private static void AddTravellers(Piece lawn, MainMenuNavigator playButton)
    {
        const float VEHICLE_WIDTH = 360;
        const float VEHICLE_HEIGHT = 196;

        Piece travellers = lawn.AddGroup("Travellers", 34, -8);
        Piece photograph = travellers.AddPivot("Photograph");
        TravellersAtTheDoor display = travellers.Add<TravellersAtTheDoor>();
        display.photograph = photograph.Renderer;
        display.size = new Vector2(Board.Units(VEHICLE_WIDTH), Board.Units(VEHICLE_HEIGHT));
        Clickable vehicle = travellers.AddClickable(Sounds.Vehicle.Honk, 0, -VEHICLE_HEIGHT / 2, VEHICLE_WIDTH, VEHICLE_HEIGHT);
        vehicle.pointerDown.Wire(playButton.LetIn);

        // The vehicle trembles, because its engine is running.
        photograph.GameObject.Animate(new AnimationClip("Engine") { Loops = true }
            .Scale(AnimationClip.ITSELF, (0, Vector2.One), (0.2f, new Vector2(1, 0.985f)), (0.4f, Vector2.One)));
    }

    /// <summary>
    /// Lets the menu appear out of the sky's colour, which the camera shows between two rooms. There is no loading screen before this room.
    /// </summary>
    private static void AddFadeFromSky()
    {
        PictureLoader.CompleteNextFrame(); // otherwise the menu would appear piece by piece, and the house last
        Widget sky = Widget.Overlay("Dawn", CanvasOrder.GAME).AddCover("Sky", Palette.Sky);
        sky.Image.TakesHits = false;
        sky.GameObject.Animate(new AnimationClip("Lift")
            .Alpha(AnimationClip.ITSELF, (0, 1), (0.3f, 0))
            .Active(AnimationClip.ITSELF, (0, true), (0.3f, false)));
    }
}
