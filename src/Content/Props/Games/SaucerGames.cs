using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// An arcade cabinet between two seats. When somebody sits down there, or a finger touches the dark screen, flying saucers come down the
/// screen. A touch on the beam above the screen ends the game.
/// </summary>
/// <remarks>
/// A saucer tumbles when a finger touches it. Two blasters, which are toy guns, hang on the cabinet. Somebody in the left seat can hold
/// one: a touch on it makes all saucers on the left half of the screen tumble. The same goes for the right seat and the right half.
/// </remarks>
public static class SaucerGames
{
    // The names by which the cabinet and its lit sky are found at each visit.
    private const string CABINET = "Saucer game";
    private const string SKY = "Saucer game/Sky";

    // Pixels from the foot of the cabinet. Saucers start behind the upper edge of its front, and end behind the lower edge.
    private const float SCREEN_Y = -306; // the middle of the screen
    private const float START_Y = -446;
    private const float WAY_DOWN = 280;
    private const float DISTANCE_FROM_MIDDLE = 50; // to either side, where a saucer starts and ends

    private const float WAY_SECONDS = 7;

    private static readonly Asset<KeyTag> _blaster = Tags.DefineKind("Blaster");
    private static readonly Asset<SocketTag> _peg = SocketTagValues.DefineTag("BLASTER_PEG");
    private static readonly Puff _pop = new("Saucer pop",
        new(SaucerPop) { Count = 3, Size = 0.5f, Speed = 1, Seconds = 0.5f, SpreadDegrees = 180 });

    /// <summary>Adds the component that shows on the screen what goes on, at each visit. The game finds this field by itself.</summary>
    private static readonly Fitting _pictures = Fitting.AtEachVisit<SaucerPictures>(CABINET, (pictures, props) =>
    {
        pictures.Game = pictures.GetRequiredComponent<ArcadeUFOGame>();
        pictures.Sky = props.Find<Transform>(SKY).GameObject;
    });

    /// <returns>The two seats.</returns>
    public static (Holder Left, Holder Right) AddSaucerGame(this Stage room, float x, float y)
    {
        Piece cabinet = room.AddFurniture(CABINET, x, y, shadowRadius: 130).FindableAs(CABINET).Layers(SaucerGameScreenOff);
        cabinet.AddGroup("Sky").Glowing().Layers(SaucerGameScreenOn).FindableAs(SKY).Hidden();
        Collider2D middleLine = cabinet.AddMiddleLine();

        Holder left = room.AddSaucerSeat(x - 164, y + 14);
        Holder right = room.AddSaucerSeat(x + 164, y + 14);
        ArcadeUFOGame game = cabinet.Add<ArcadeUFOGame>();
        game.leftCharacterSocket = left.Socket;
        game.rightCharacterSocket = right.Socket;
        game.gunUfoKeyTag = _blaster;
        cabinet.AddGroup("Dark screen").TouchArea(0, SCREEN_Y, width: 236, height: 236)
            .Pressed().Sounds(Sounds.Toy.WhistleUp).Does(game.BeginGame);
        game.ufoArray =
        [
            cabinet.AddSaucer(SaucerGreen, SaucerGreenHit, game, middleLine),
            cabinet.AddSaucer(SaucerPink, SaucerPinkHit, game, middleLine),
            cabinet.AddSaucer(SaucerYellow, SaucerYellowHit, game, middleLine),
            cabinet.AddSaucer(SaucerBlue, SaucerBlueHit, game, middleLine),
        ];
        cabinet.AddFront(game); // after the saucers, so that it hides those above and below the screen
        return (left, right);
    }

    /// <summary>Adds the front of the cabinet, with the beam that ends the game, and the two blasters.</summary>
    private static void AddFront(this Piece cabinet, ArcadeUFOGame game)
    {
        cabinet.Put(SaucerGameFront);
        cabinet.TouchArea(0, -100, width: 240, height: 180).WobblesWhenPressed(Sounds.Toy.WhistleUp);
        cabinet.AddShelf(left: -124, right: 124, y: -202); // below the screen
        Moment beamTouched = cabinet.AddGroup("Beam").TouchArea(0, -458, width: 130, height: 60).Pressed();
        beamTouched.Wobbles(cabinet).Sounds(Sounds.Magic.Sparkle)
            .Does(game.ResetGame, game.DiscardCharactersOnGameHide); // ends the game, and makes the players get up
        cabinet.AddPeg(-62, BlasterWater);
        cabinet.AddPeg(62, BlasterBubble);
    }

    /// <summary>Makes a toy gun that blows bubbles.</summary>
    public static Toy NewBlaster(Picture look)
    {
        var blaster = new Toy(look.Value.Name, Stuff.Plastic, parts => parts.Put(look));
        Piece bubbles = blaster.Look.Put(BlasterBubbles, 62, -24);
        blaster.When(blaster.Draggable.pointerDown).ShowsBriefly(bubbles, seconds: 0.3f).Sounds(Sounds.ArcadeGame.Blaster);
        blaster.Root.Add<DataHolderKeyTag>().values = [_blaster.Value];
        return blaster.SoundsWhenTapped().GrippedAt(-5, 6);
    }

    /// <summary>Adds the line down the middle of the screen, by which saucers notice that they come to its other half.</summary>
    private static Collider2D AddMiddleLine(this Piece cabinet)
    {
        Piece middle = cabinet.AddGroup("Middle", 0, SCREEN_Y);
        middle.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // the layer of the saucers, which touch nothing else
        middle.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        return middle.GameObject.AddTrigger(Board.Box(0, 0, width: 4, height: 400));
    }

    /// <summary>Adds a peg with a blaster on it.</summary>
    private static void AddPeg(this Piece cabinet, float x, Picture blaster)
    {
        cabinet.Put(SaucerGameHolder, x, -82);
        cabinet.AddSpot(x, -86, _peg).AddToy(NewBlaster(blaster));
    }

    private static Holder AddSaucerSeat(this Stage room, float x, float y)
    {
        Piece stool = room.AddFurniture("Saucer seat", x, y, shadowRadius: 62).Layers(SaucerSeatBack);
        Holder seat = stool.AddSeat(0, -74);
        stool.Put(SaucerSeatFront);
        stool.WobblesWhenPressed(Sounds.Tap.Spring);
        return seat;
    }

    private static UFOBot AddSaucer(this Piece cabinet, Picture normalLook, Picture dizzyLook, ArcadeUFOGame game, Collider2D middleLine)
    {
        // SaucerPictures knows the first three parts of the saucer by their order: the two looks, and the touch area.
        Piece saucer = cabinet.AddGroup("Saucer", 0, START_Y).Glowing().Layers(normalLook, dizzyLook);
        saucer.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        saucer.GameObject.AddTrigger(Board.Box(0, 0, width: 4, height: 4)); // notices the middle line
        _pop.AddTo(saucer);
        UFOBot flight = saucer.Add<UFOBot>();
        flight.ufoOwner = game;
        flight.leftRightDelimiterCollider = middleLine;
        flight.shootUfoAudioClip = Sounds.ArcadeGame.SaucerHit;
        flight.ufoStartingYPosition = Board.Units(-START_Y); // the component counts upwards
        flight.ufoDistanceToFlyOnY = Board.Units(WAY_DOWN);
        flight.flyingDuration = WAY_SECONDS;
        flight.collapsingDuration = 0.5f;

        // A saucer starts at one of two places side by side, and ends below either. The component takes a pair of x, which isn't a point.
        float distance = Board.Units(DISTANCE_FROM_MIDDLE);
        var leftAndRightX = new Vector2(-distance, distance);
        flight.ufoStartingXPosition = leftAndRightX;
        flight.limitsOnX = leftAndRightX;

        // SaucerPictures shows the touch area, the third part, only while the saucer flies.
        saucer.AddGroup("Touch").TouchArea(0, -12, width: 100, height: 84).Hidden().Pressed().Does(flight.ShootUfo);
        return flight;
    }
}
