using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>
/// Fishing rods. A rod with a bait on its line catches fish by itself, while somebody holds it at a place where one can fish.
/// </summary>
public static class Rods
{
    private const float SHORT_LINE = 84; // pixels from a rod's tip to the end of its line, while the line is up
    private const float REEL_SECONDS = 0.9f; // for the line to go down or up

    // The names of these tags are saved with the toys.
    private static readonly Asset<KeyTag> _longRodKind = Tags.DefineKind("Fishing rod");
    private static readonly Asset<KeyTag> _shortRodKind = Tags.DefineKind("Hand fishing rod");
    private static readonly Asset<KeyTag> _fishingPlaceKind = Tags.DefineKind("Fishing place");
    private static readonly Asset<SocketTag> _rodHolderTag = SocketTagValues.DefineTag("ROD_HOLDER");

    /// <summary>The tag of boats from which one can fish, such as kayaks.</summary>
    internal static readonly Asset<KeyTag> BoatKind = Tags.DefineKind("Kayak");

    /// <summary>
    /// Makes a rod for anglers who sit in a boat or on the edge of a pier. It catches nothing elsewhere: see <see cref="AllowsFishing"/>.
    /// </summary>
    public static Toy NewLongRod(Bait bait) => NewRod("Fishing rod", RodLong, tipX: 132, tipY: -178, _longRodKind, bait);

    /// <summary>Makes a rod that catches fish in anybody's hand, and by itself in a rod holder.</summary>
    public static Toy NewShortRod(Bait bait) =>
        NewRod("Short fishing rod", RodShort, tipX: 92, tipY: -122, _shortRodKind, bait).FitsInto(_rodHolderTag);

    /// <summary>Lets people who are in this piece, or sit on it, fish with a long rod.</summary>
    public static Piece AllowsFishing(this Piece piece)
    {
        piece.GetOrAdd<DataHolderKeyTag>().values = [_fishingPlaceKind.Value];
        return piece;
    }

    /// <summary>Adds a holder in which a short rod fishes by itself.</summary>
    public static Holder AddRodHolder(this Piece pier, float x, float y)
    {
        Piece tube = pier.AddGroup("Rod holder", x, y).Layers(RodHolderBack);
        Holder inside = new Holder(tube.AddGroup("Inside", 20, -20), Board.Box(20, -40, width: 150, height: 190), _rodHolderTag)
            .ReceivesWithSound(Sounds.Handling.Snap);
        tube.Put(RodHolderFront);
        return inside;
    }

    /// <summary>Lets all rods in a place catch the fish of one school.</summary>
    /// <param name="school">The component that moves these fish.</param>
    public static void FishIn(this Stage room, Talloway15FishMovement school)
    {
        Piece fishing = room.AddGroup("Fishing");
        SocketTag[] hands = [SocketTagValues.CHARACTER_HAND_RIGHT!, SocketTagValues.CHARACTER_HAND_LEFT!];

        // Long rods need to know where one can fish. Short ones catch fish anywhere, also in a rod holder.
        FishingRodHandler longRods = fishing.Add<FishingRodHandler>();
        longRods.fishMovement = school;
        longRods.fishHandler = school.GetComponent<Talloway15FishHandler>();
        longRods.fishSocketTag = Bait.HookTag;
        longRods.baitSocketTag = Bait.LineTag;
        longRods.fishingRodKeyTag = _longRodKind;
        longRods.kayakKeyTag = BoatKind;
        longRods.fishingPlaceKeyTag = _fishingPlaceKind;
        longRods.handSocketTags = hands;

        Talloway15FishingRod shortRods = fishing.Add<Talloway15FishingRod>();
        shortRods.fishMovement = school;
        shortRods.fishHandler = school.GetComponent<Talloway15FishHandler>();
        shortRods.fishingRodKeyTag = _shortRodKind;
        shortRods.rodHolderSocketTag = _rodHolderTag;
        shortRods.handSocketTags = hands;
    }

    /// <param name="tipX">The position of the rod's tip, from which the line hangs.</param>
    /// <param name="bait">The bait that is on the line at first.</param>
    private static Toy NewRod(string name, Picture look, float tipX, float tipY, KeyTag? kind, Bait bait)
    {
        Piece lineEnd = null!; // set below, in the function that the constructor of the toy calls
        var rod = new Toy(name, Stuff.Wood, body =>
        {
            body.Put(look);
            lineEnd = body.AddLine(tipX, tipY);
        });
        rod.GrippedAt(-6, 8); // before the place for bait is added, because toys with a socket in them aren't mirrored in either hand

        var baitPlace = new Holder(lineEnd.AddGroup("Bait", -16, 28), Board.Box(0, -30, width: 130, height: 170), Bait.LineTag);
        baitPlace.ReceivesWithSound(Sounds.Handling.Snap).AddToy(bait.New());

        rod.AddReel(lineEnd);
        rod.Root.GetOrAdd<DataHolderKeyTag>().values = [kind!];
        return rod;
    }

    /// <returns>The end of the line, with a hook for the bait.</returns>
    private static Piece AddLine(this Piece rod, float tipX, float tipY)
    {
        Piece tip = rod.AddGroup("Tip", tipX, tipY).IgnoredByFingers();
        FishingLine line = tip.Add<FishingLine>();
        line.cord = tip.Put(RodLine).Scaled(1, Board.Units(SHORT_LINE)).Transform; // the picture is one unit long
        Piece end = tip.AddGroup("End", 0, SHORT_LINE).Layers(RodHook);
        line.end = end.Transform;
        return end;
    }

    /// <summary>Adds the action that lets the line down and brings it up.</summary>
    private static void AddReel(this Toy rod, Piece lineEnd)
    {
        ActionTransform reel = rod.Root.Add<ActionTransform>();
        reel.target = lineEnd.Transform;
        reel.property = new ActionBasicProperty { duration = REEL_SECONDS, inEase = EaseType.EaseInOut, outEase = EaseType.EaseInOut };
        reel.m_transform.doPosition = true;
        reel.m_transform.Position.origin = lineEnd.Transform.LocalXY;
        reel.m_transform.Position.offset = lineEnd.Transform.LocalXY; // Biting sets how far down the line goes
        rod.When(reel.m_transform.ExecuteStarted ??= new()).Sounds(Sounds.Tap.Spin);
        rod.When(reel.m_transform.ExecuteEnded ??= new()).Sounds(Sounds.Water.Splash);
        rod.When(reel.m_transform.RevertStarted ??= new()).Wobbles().Sounds(Sounds.Tap.Spin);
    }
}
