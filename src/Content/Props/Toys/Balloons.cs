using static Content.Pictures.Home;

namespace Content.Toys;

/// <summary>Balloons to blow up at a mouth or with the helium whale, and some that are full of helium already.</summary>
public static class Balloons
{
    public const int CORAL = 0xf8705c;
    public const int SUNNY = 0xffbe46;
    public const int TEAL = 0x35aa9e;
    public const int LILAC = 0x9d7fd6;
    public const int ROSE = 0xf58fae;

    private const float AT_LIPS = 70; // degrees that it lies to the side, or nobody saw the face
    // Units from the hand up to the knot.
    private const float STRING = 1.62f;
    private const float BABY_STRING = 1.3f;
    private const int SHINE_ORDER = 10;

    /// <summary>That of the whale's nozzle.</summary>
    internal static readonly Asset<SocketTag> Nozzle = SocketTagValues.DefineTag("HELIUM");

    private static readonly Asset<PhysicsMaterial2D> _bouncy =
        new("Physics/Balloon", () => new() { Bounciness = 0.8f, Friction = 0.4f });

    private static readonly Puff _pop = new("Pop", new(BalloonPop2) { Count = 1, Size = 1.5f, Speed = 0.01f, Seconds = 0.3f });

    /// <summary>Adds an empty one. Blown up, it takes one shape or another.</summary>
    public static Toy Balloon(this ToyHolder holder, int color, float x = 0, float y = 0)
    {
        Piece empty = null!;
        Toy toy = Lay("Balloon", color, look => empty = look.Put(BalloonEmpty), BalloonRound, out Balloon balloon, out Piece full);
        full.Hidden();
        balloon.mainSpriteRenderer = empty.Renderer;
        balloon.defaultMainSprite = BalloonEmpty;
        balloon.onBlowerSprite = BalloonLimp;
        balloon.inflatedSprites = [BalloonRound, BalloonHeart, BalloonStar, BalloonCat];
        Piece.Wrap(balloon.stringSpriteRenderer!.GameObject).Hidden();

        toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, AT_LIPS);
        toy.Tagged(new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true }.With(Effect.SnapOverride, 0, 0));
        toy.Tagged(Nozzle).Draggable.kinematicWhenDown = false; // it bounces
        return holder.Take(toy.Refit(), x, y);
    }

    /// <summary>Adds a few empty ones side by side.</summary>
    public static void AddLimpBalloons(this Stage room, float x, float y)
    {
        foreach ((int i, int color) in (new int[] { CORAL, LILAC, SUNNY }).Index()) room.Balloon(color, x + i * 66, y - i % 2 * 22);
    }

    /// <summary>One that flies off when it is let go.</summary>
    public static Toy NewHeliumBalloon(int color, Picture shape)
    {
        Toy toy = Lay("Helium balloon", color, _ => { }, shape, out Balloon balloon, out _);
        balloon.inflatedWithHelium = true;
        return toy.Refit();
    }

    /// <summary>Any other toy flies off like them when it is let go, and a tap pops it.</summary>
    public static Toy FullOfHelium(this Toy toy)
    {
        Balloon balloon = toy.Shadowless().AddBalloon(toy.FirstPicture);
        balloon.inflatedWithHelium = true;
        return toy;
    }

    private static Toy Lay(string name, int color, Action<Piece> layFirst, Picture shape, out Balloon balloon, out Piece full)
    {
        Piece cord = null!;
        Piece body = null!;
        var toy = new Toy(name, Stuff.Ball, look =>
        {
            cord = look.Put(BalloonString).IgnoredByFingers();
            layFirst(look);
            body = look.Put(shape);
            look.Tinted(Color.Hex(color));
            cord.Tinted(Color.White);
            body.Put(BalloonShine, 5, 26).Scaled(0.9f).IgnoredByFingers().Renderer.SortingOrder = SHINE_ORDER;
        });
        toy.Says(Sounds.Toy.Squeak);
        balloon = toy.AddBalloon(body);
        balloon.stringSpriteRenderer = cord.Renderer;
        balloon.inflatedSpriteRendererColors = [Color.Hex(color)];
        balloon.bounceMaterial = _bouncy;
        balloon.characterBlowSound = Sounds.Toy.Inflate;
        balloon.characterDeflateSound = Sounds.Toy.WhistleDown;
        balloon.machineBlowSound = Sounds.Kitchen.Steam;
        balloon.characterHandPositions = [.. Enum.GetValues<CharacterAge>().Select(age => new Balloon.CharacterHandPosition
        {
            characterAge = age,
            inHandLocalPosition = new Vector2(0, age == CharacterAge.Baby ? BABY_STRING : STRING),
        })];
        full = body;
        return toy;
    }

    private static Balloon AddBalloon(this Toy toy, Piece body)
    {
        Balloon balloon = toy.Root.Add<Balloon>();
        balloon.inflatedSpriteRenderer = body.Renderer;
        balloon.popSound = Sounds.Break.Balloon;
        balloon.particleSystemEntity = _pop.AddTo(toy.Root.Thing("Pop", 0, -62));
        return balloon;
    }
}
