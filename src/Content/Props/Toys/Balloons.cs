using static Content.Pictures.Home;

namespace Content.Toys;

/// <summary>
/// Balloons. Empty ones are blown up at somebody's mouth, or by the whale of <see cref="HeliumMachines"/>. Others are full of helium from
/// the beginning, and fly off when they are let go.
/// </summary>
public static class Balloons
{
    // Colours.
    public const int CORAL = 0xf8705c;
    public const int SUNNY = 0xffbe46;
    public const int TEAL = 0x35aa9e;
    public const int LILAC = 0x9d7fd6;
    public const int ROSE = 0xf58fae;

    private const float TILT_AT_MOUTH = 70; // degrees: upright, the balloon would hide the face
    private const float STRING_LENGTH = 1.62f; // units from a hand up to the balloon
    private const float STRING_LENGTH_OF_BABIES = 1.3f; // units
    private const int SHINE_ORDER = 10; // in front of the balloon

    /// <summary>The tag of the nozzle that fills balloons with helium.</summary>
    internal static readonly Asset<SocketTag> Nozzle = SocketTagValues.DefineTag("HELIUM");

    private static readonly Asset<PhysicsMaterial2D> _bouncy =
        new("Physics/Balloon", () => new() { Bounciness = 0.8f, Friction = 0.4f });

    private static readonly Puff _pop = new("Pop", new(BalloonPop2) { Count = 1, Size = 1.5f, Speed = 0.01f, Seconds = 0.3f });

    /// <summary>Adds an empty balloon. Each time that it is blown up, it takes one of four shapes.</summary>
    public static Toy AddBalloon(this ToyHolder holder, int color, float x = 0, float y = 0)
    {
        Parts parts = Make("Balloon", color, BalloonRound, BalloonEmpty);
        parts.Full.Hidden();
        Balloon balloon = parts.Balloon;
        balloon.mainSpriteRenderer = parts.Empty!.Renderer;
        balloon.defaultMainSprite = BalloonEmpty;
        balloon.onBlowerSprite = BalloonLimp;
        balloon.inflatedSprites = [BalloonRound, BalloonHeart, BalloonStar, BalloonCat];
        parts.Cord.Hidden();

        // A mouth doesn't take the balloon, which only snaps to it while a finger holds it there.
        var heldAtMouth = new SocketHandlerTagData(SocketTagValues.CHARACTER_MOUTH) { hoverOnly = true };
        Toy toy = parts.Toy;
        toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, TILT_AT_MOUTH);
        toy.FitsInto(heldAtMouth.With(Effect.SnapOverride, 0, 0)); // its pivot is then exactly at the mouth
        toy.FitsInto(Nozzle);
        toy.Draggable.kinematicWhenDown = false; // lets a full balloon bounce on the floor
        return holder.AddToy(toy.Refit(), x, y); // the touch area has to fit the pictures that are shown now
    }

    /// <summary>Adds three empty balloons side by side.</summary>
    public static void AddLimpBalloons(this Stage room, float x, float y)
    {
        room.AddBalloon(CORAL, x, y);
        room.AddBalloon(LILAC, x + 66, y - 22);
        room.AddBalloon(SUNNY, x + 132, y);
    }

    /// <summary>Makes a balloon that is full of helium from the beginning.</summary>
    public static Toy NewHeliumBalloon(int color, Picture shape)
    {
        Parts parts = Make("Helium balloon", color, shape);
        parts.Balloon.inflatedWithHelium = true;
        return parts.Toy.Refit();
    }

    /// <summary>Makes any toy fly off like a balloon when it is let go, and burst at a tap.</summary>
    public static Toy FullOfHelium(this Toy toy)
    {
        Balloon balloon = toy.Shadowless().AddFlight(toy.FirstPicture);
        balloon.inflatedWithHelium = true;
        return toy;
    }

    /// <summary>Makes a balloon that shows all its pictures. The caller hides those that don't fit its state.</summary>
    /// <param name="fullLook">What the full balloon looks like, in white.</param>
    /// <param name="emptyLook">What the empty balloon looks like; null for one that is never empty.</param>
    private static Parts Make(string name, int color, Picture fullLook, Picture? emptyLook = null)
    {
        // The toy adds its pictures at once, by the function that sets these.
        Piece cord = null!;
        Piece? empty = null;
        Piece full = null!;
        var toy = new Toy(name, Stuff.Ball, look =>
        {
            cord = look.Put(BalloonString).IgnoredByFingers();
            if (emptyLook is not null) empty = look.Put(emptyLook);
            full = look.Put(fullLook);
            look.Tinted(Color.Hex(color));
            cord.Tinted(Color.White); // the string keeps its own colour
            full.Put(BalloonShine, 5, 26).Scaled(0.9f).IgnoredByFingers().Renderer.SortingOrder = SHINE_ORDER;
        });
        toy.SoundsWhenTapped(Sounds.Toy.Squeak);

        Balloon balloon = toy.AddFlight(full);
        balloon.stringSpriteRenderer = cord.Renderer;
        balloon.inflatedSpriteRendererColors = [Color.Hex(color)];
        balloon.bounceMaterial = _bouncy;
        balloon.characterBlowSound = Sounds.Toy.Inflate;
        balloon.characterDeflateSound = Sounds.Toy.WhistleDown;
        balloon.machineBlowSound = Sounds.Kitchen.Steam;
        balloon.characterHandPositions = [.. Enum.GetValues<CharacterAge>().Select(PositionAboveHand)];
        return new Parts(toy, balloon, empty, full, cord);
    }

    private static Balloon.CharacterHandPosition PositionAboveHand(CharacterAge age)
    {
        float length = age == CharacterAge.Baby ? STRING_LENGTH_OF_BABIES : STRING_LENGTH;
        return new() { characterAge = age, inHandLocalPosition = new Vector2(0, length) };
    }

    /// <summary>Adds the component that lets a toy fly and burst.</summary>
    /// <param name="full">What the toy looks like when it is full.</param>
    private static Balloon AddFlight(this Toy toy, Piece full)
    {
        Balloon balloon = toy.Root.Add<Balloon>();
        balloon.inflatedSpriteRenderer = full.Renderer;
        balloon.popSound = Sounds.Break.Balloon;
        balloon.particleSystemEntity = _pop.AddTo(toy.Root.AddGroup("Pop", 0, -62));
        return balloon;
    }

    /// <summary>A new balloon.</summary>
    /// <param name="Balloon">The component that lets it fly and burst.</param>
    /// <param name="Empty">The picture of the empty balloon; null if it is never empty.</param>
    /// <param name="Full">The picture of the full balloon.</param>
    /// <param name="Cord">The picture of the string.</param>
    private sealed record Parts(Toy Toy, Balloon Balloon, Piece? Empty, Piece Full, Piece Cord);
}
