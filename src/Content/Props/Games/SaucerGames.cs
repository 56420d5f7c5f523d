using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// A cabinet between two seats. Saucers come down its screen once somebody sits down there, or touches it. They tumble when a
/// blaster is touched that is held on their side, or when they are touched themselves.
/// </summary>
public static class SaucerGames
{
    private const string CABINET = "Saucer game";
    private const string SKY = "Saucer game/Sky";
    private const float START = -446; // pixels: behind the front
    private const float WAY = 2.8f; // units
    private const float ASIDE = 0.5f; // units
    private const float WAY_SECONDS = 7;

    private static readonly Asset<KeyTag> _blaster = Tags.DefineKind("Blaster");
    private static readonly Asset<SocketTag> _peg = SocketTagValues.DefineTag("BLASTER_PEG");
    private static readonly Puff _pop = new("Saucer pop", new(SaucerPop) { Count = 3, Size = 0.5f, Speed = 1, Seconds = 0.5f, Fan = 180 });

    private static readonly Fitting _pictures = Fitting.Of<SaucerPictures>(CABINET, (pictures, props) =>
    {
        pictures.Game = pictures.GetRequiredComponent<ArcadeUFOGame>();
        pictures.Sky = props.Find<Transform>(SKY).GameObject;
    });

    /// <returns>The two seats.</returns>
    public static (Holder Left, Holder Right) AddSaucerGame(this Stage room, float x, float y)
    {
        Piece cabinet = room.Stand("Saucer game", x, y, shadow: 130).Marked(CABINET).Layers(SaucerGameScreenOff);
        Piece sky = cabinet.Thing("Sky").Glowing().Layers(SaucerGameScreenOn).Marked(SKY).Hidden();
        Piece middle = cabinet.Thing("Middle", 0, -306);
        middle.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        middle.Add<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        Collider2D line = middle.GameObject.AddTrigger(Board.Box(0, 0, 4, 400));

        Holder left = room.AddSaucerSeat(x - 164, y + 14);
        Holder right = room.AddSaucerSeat(x + 164, y + 14);
        ArcadeUFOGame game = cabinet.Add<ArcadeUFOGame>();
        game.leftCharacterSocket = left.Socket;
        game.rightCharacterSocket = right.Socket;
        game.gunUfoKeyTag = _blaster;
        cabinet.Thing("Dark screen").TouchArea(0, -306, 236, 236).Pressed().Sounds(Sounds.Toy.WhistleUp).Does(game.BeginGame);
        game.ufoArray =
        [
            cabinet.AddSaucer(SaucerGreen, SaucerGreenHit, game, line), cabinet.AddSaucer(SaucerPink, SaucerPinkHit, game, line),
            cabinet.AddSaucer(SaucerYellow, SaucerYellowHit, game, line), cabinet.AddSaucer(SaucerBlue, SaucerBlueHit, game, line),
        ];
        cabinet.Put(SaucerGameFront);
        cabinet.TouchArea(0, -100, 240, 180).Answers(Sounds.Toy.WhistleUp);
        cabinet.Shelf(-124, 124, -202); // below its screen
        cabinet.Thing("Beam").TouchArea(0, -458, 130, 60).Pressed().Wobbles(cabinet).Sounds(Sounds.Magic.Sparkle)
            .Does(game.ResetGame, game.DiscardCharactersOnGameHide);
        cabinet.AddPeg(-62, BlasterWater);
        cabinet.AddPeg(62, BlasterBubble);
        return (left, right);
    }

    /// <summary>It blows bubbles, away from whoever holds it.</summary>
    public static Toy NewBlaster(Picture look)
    {
        var blaster = new Toy(look.Value.Name, Stuff.Plastic, parts => parts.Put(look));
        Piece bubbles = blaster.Look.Put(BlasterBubbles, 62, -24);
        blaster.When(blaster.Draggable.pointerDown).Flashes(bubbles, seconds: 0.3f).Sounds(Sounds.Cabinet.Blaster);
        blaster.Root.Add<DataHolderKeyTag>().values = [_blaster!];
        return blaster.Says().GrippedAt(-5, 6);
    }

    private static void AddPeg(this Piece cabinet, float x, Picture blaster)
    {
        cabinet.Put(SaucerGameHolder, x, -82);
        cabinet.Spot(x, -86, _peg).Take(NewBlaster(blaster));
    }

    private static Holder AddSaucerSeat(this Stage room, float x, float y)
    {
        Piece seat = room.Stand("Saucer seat", x, y, shadow: 62).Layers(SaucerSeatBack);
        Holder place = seat.Seat(0, -74);
        seat.Put(SaucerSeatFront);
        seat.Answers(Sounds.Tap.Spring);
        return place;
    }

    private static UFOBot AddSaucer(this Piece cabinet, Picture well, Picture dizzy, ArcadeUFOGame game, Collider2D middle)
    {
        Piece saucer = cabinet.Thing("Saucer", 0, START).Glowing().Layers(well, dizzy);
        saucer.GameObject.Layer = LayerTable.OBJECT_WITH_SELF;
        saucer.GameObject.AddTrigger(Board.Box(0, 0, 4, 4));
        _pop.AddTo(saucer);
        UFOBot flight = saucer.Add<UFOBot>();
        flight.ufoOwner = game;
        flight.leftRightDelimiterCollider = middle;
        flight.shootUfoAudioClip = Sounds.Cabinet.SaucerHit;
        flight.ufoStartingYPosition = Board.Units(-START);
        flight.ufoDistanceToFlyOnY = WAY;
        flight.flyingDuration = WAY_SECONDS;
        flight.limitsOnX = flight.ufoStartingXPosition = new Vector2(-ASIDE, ASIDE);
        flight.collapsingDuration = 0.5f;
        saucer.Thing("Touch").TouchArea(0, -12, 100, 84).Hidden().Pressed().Does(flight.ShootUfo);
        return flight;
    }
}
