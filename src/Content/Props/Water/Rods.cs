using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Fishing rods. With a bait on its line, a rod catches fish by itself wherever it may be used.</summary>
public static class Rods
{
    private const float LINE_IS_SHORT = 84; // pixels, while it is up
    private const float GOES_DOWN_IN = 0.9f; // seconds

    private static readonly Asset<KeyTag> _longRods = Tags.DefineKind("Fishing rod");
    private static readonly Asset<KeyTag> _shortRods = Tags.DefineKind("Hand fishing rod");
    private static readonly Asset<KeyTag> _places = Tags.DefineKind("Fishing place");
    private static readonly Asset<SocketTag> _holder = SocketTagValues.DefineTag("ROD_HOLDER");

    /// <summary>The tag of boats.</summary>
    internal static readonly Asset<KeyTag> BoatKind = Tags.DefineKind("Kayak");

    /// <summary>For anglers on the pier's edge and in boats: see <see cref="AllowsFishing"/>.</summary>
    public static Toy NewLongRod(Bait bait) => NewRod("Fishing rod", RodLong, 132, -178, _longRods, bait);

    /// <summary>For any hand, and for rod holders.</summary>
    public static Toy NewShortRod(Bait bait) => NewRod("Short fishing rod", RodShort, 92, -122, _shortRods, bait).Tagged(_holder);

    /// <summary>Whoever is in it, or sits on it, can fish with a long rod.</summary>
    public static Piece AllowsFishing(this Piece piece)
    {
        piece.GetOrAdd<DataHolderKeyTag>().values = [_places.Value];
        return piece;
    }

    /// <summary>Adds a holder in which a short rod fishes by itself.</summary>
    public static Holder AddRodHolder(this Piece pier, float x, float y)
    {
        Piece tube = pier.Thing("Rod holder", x, y).Layers(RodHolderBack);
        Holder inside = new Holder(tube.Thing("Inside", 20, -20), Board.Box(20, -40, 150, 190), _holder).Sounding(Sounds.Handle.Snap);
        tube.Put(RodHolderFront);
        return inside;
    }

    /// <summary>Lets all rods of a place catch the fish of that school.</summary>
    public static void FishIn(this Stage room, Talloway15FishMovement school)
    {
        Piece fishing = room.Thing("Fishing");
        SocketTag[] hands = [SocketTagValues.CHARACTER_HAND_RIGHT!, SocketTagValues.CHARACTER_HAND_LEFT!];

        FishingRodHandler atFishingPlaces = fishing.Add<FishingRodHandler>();
        atFishingPlaces.fishMovement = school;
        atFishingPlaces.fishHandler = school.GetComponent<Talloway15FishHandler>();
        atFishingPlaces.fishSocketTag = Bait.HookTag;
        atFishingPlaces.baitSocketTag = Bait.Line;
        atFishingPlaces.fishingRodKeyTag = _longRods;
        atFishingPlaces.kayakKeyTag = BoatKind;
        atFishingPlaces.fishingPlaceKeyTag = _places;
        atFishingPlaces.handSocketTags = hands;

        Talloway15FishingRod anywhere = fishing.Add<Talloway15FishingRod>();
        anywhere.fishMovement = school;
        anywhere.fishHandler = school.GetComponent<Talloway15FishHandler>();
        anywhere.fishingRodKeyTag = _shortRods;
        anywhere.rodHolderSocketTag = _holder;
        anywhere.handSocketTags = hands;
    }

    private static Toy NewRod(string name, Picture look, float tipX, float tipY, KeyTag? kind, Bait bait)
    {
        Piece end = null!;
        var rod = new Toy(name, Stuff.Wood, it =>
        {
            it.Put(look);
            Piece tip = it.Thing("Tip", tipX, tipY).IgnoredByFingers();
            FishingLine line = tip.Add<FishingLine>();
            line.cord = tip.Put(RodLine).Scaled(1, Board.Units(LINE_IS_SHORT)).Transform;
            end = tip.Thing("End", 0, LINE_IS_SHORT).Layers(RodHook);
            line.end = end.Transform;
        });
        rod.GrippedAt(-6, 8); // before it has a place for bait: that may be mirrored with it

        Holder baited = new Holder(end.Thing("Bait", -16, 28), Board.Box(0, -30, 130, 170), Bait.Line).Sounding(Sounds.Handle.Snap);
        baited.Take(bait.New());

        ActionTransform reel = rod.Root.Add<ActionTransform>();
        reel.target = end.Transform;
        reel.property = new ActionBasicProperty { duration = GOES_DOWN_IN, inEase = EaseType.EaseInOut, outEase = EaseType.EaseInOut };
        reel.m_transform.doPosition = true;
        reel.m_transform.Position.origin = end.Transform.LocalXY;
        reel.m_transform.Position.offset = end.Transform.LocalXY;
        rod.When(reel.m_transform.ExecuteStarted ??= new()).Sounds(Sounds.Tap.Spin);
        rod.When(reel.m_transform.ExecuteEnded ??= new()).Sounds(Sounds.Water.Splash);
        rod.When(reel.m_transform.RevertStarted ??= new()).Wobbles().Sounds(Sounds.Tap.Spin);
        rod.Root.GetOrAdd<DataHolderKeyTag>().values = [kind!];
        return rod;
    }
}
