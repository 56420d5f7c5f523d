using static Content.Pictures.Mountain;

namespace Content.Beauty;

/// <summary>
/// An electric fence with a mat in front of it, and a lever that turns the fence on and off. A person who is put down on the mat gets a
/// shock: a frizzled double takes their place until a finger touches it.
/// </summary>
public static class ElectricFences
{
    private const float HALF_WIDTH = 200; // pixels, of the fence and of the mat
    private const float FENCE_TO_MAT = 62; // pixels downwards
    private const float MAT_THICKNESS = 50; // pixels
    private const float FENCE_TO_LEVER = 262; // pixels to the right
    private const float TREMBLING_ANGLE = 1.5f; // degrees
    private const float TREMBLING_SECONDS = 0.06f;

    private static readonly Asset<KeyTag> _shocked = Tags.DefineKind("Shocked");

    private static readonly Puff _bolts = new("Bolts", new(Icons.HighVoltage)
    {
        Count = 7,
        Size = 0.34f,
        Speed = 2.4f,
        Seconds = 0.6f,
        SpreadDegrees = 80,
        SpinDegreesPerSecond = 240,
        SortingOrder = 40000, // in front of the person who gets the shock
    });

    // The frizzled doubles. The index of each kind of person in this list is given by ElectricCharacter.GetCharacterType.
    private static readonly Asset<GameObject>[] _doubles =
    [
        NewDouble(BodyKind.Woman, ShockedWoman), NewDouble(BodyKind.Man, ShockedMan),
        NewDouble(BodyKind.TeenGirl, ShockedTeenGirl), NewDouble(BodyKind.TeenBoy, ShockedTeenBoy),
        NewDouble(BodyKind.Girl, ShockedGirl), NewDouble(BodyKind.Boy, ShockedBoy),
        NewDouble(BodyKind.BabyGirl, ShockedBabyGirl), NewDouble(BodyKind.BabyBoy, ShockedBabyBoy),
    ];

    /// <summary>Adds the fence with its foot at this position, the mat in front of it, and the lever to the right.</summary>
    /// <param name="isLive">Whether the fence is on from the beginning.</param>
    /// <returns>The mat.</returns>
    public static Surface AddElectricFence(this Stage room, float x, float y, bool isLive = true)
    {
        Piece fence = room.AddFurniture("Electric fence", x, y, shadowRadius: HALF_WIDTH);
        Piece wires = fence.Put(ElectricFence);
        Piece spark = fence.Put(Spark1, 0, -92);
        Switch live = room.AddFurniture("Lever", x + FENCE_TO_LEVER, y + FENCE_TO_MAT, shadowRadius: 34)
            .AddToggle(FenceSwitchOff, FenceSwitchOn, isOn: isLive, sound: Sounds.Switch.Lever);
        fence.AddLamp(live);
        live.Shows(spark).Animates(spark, secondsEach: 0.12f, Spark1, Spark2, Spark3);
        wires.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        spark.Pressed().Wobbles(wires).Sounds(Sounds.Mountain.Tingle).Puffs(_bolts);

        // The mat lies in the gap of the floor.
        Surface mat = room.AddMat(x, y + FENCE_TO_MAT);
        room.TakeAwayFloorBefore(x, y);
        ElectricCharacter current = mat.AddCurrent(wires);
        current.FlowsWhile(live);
        return mat;
    }

    /// <summary>Adds the lamp on the right post of the fence, which is lit while the fence is live.</summary>
    private static void AddLamp(this Piece fence, Switch live)
    {
        const float LAMP_X = 190;
        const float LAMP_Y = -172;

        Piece dark = fence.Put(FenceLampOff, LAMP_X, LAMP_Y);
        Piece lit = fence.Put(FenceLampOn, LAMP_X, LAMP_Y).Glowing();
        live.Hides(dark).Shows(lit);
    }

    /// <summary>Adds the component that shocks people on the mat. At each shock, there are bolts, and the wires wobble.</summary>
    private static ElectricCharacter AddCurrent(this Surface mat, Piece wires)
    {
        ElectricCharacter current = mat.Add<ElectricCharacter>();
        current.isOnDHB = mat.Add<DataHolderBool>();
        current.kTag = _shocked; // by which the component knows its doubles
        current.electricCharacters = [.. _doubles.Select(shocked => shocked.Value)];
        current.zapSound = mat.AddSoundPlayer(Sounds.Mountain.Zap);
        mat.WhenStarted(current.zapSound.control).Puffs(_bolts, 0, -130).Wobbles(wires);
        return current;
    }

    /// <summary>Lets the current shock people only while the fence is live.</summary>
    private static void FlowsWhile(this ElectricCharacter current, Switch live)
    {
        DataHolderBool isOff = current.isOnDHB; // the field has a misleading name: it holds true while the fence is off
        isOff.values = [!live.StartsOn];

        // The value decides about everybody who comes onto the mat from now on. The second call is for those who are there already.
        live.TurnedOn.Event.WireCall(() => isOff.SetValue(false, index: 0, add: false)).Wire(current.TurnOnFeature);
        live.TurnedOff.Event.WireCall(() => isOff.SetValue(true, index: 0, add: false))
            .WireCall(() => current.TurnOffFeature(handsOverFinger: false));
    }

    /// <summary>
    /// Takes away the whole floor in front of the fence, down to the lower edge of the screen. People who are let go anywhere there then
    /// land on the mat.
    /// </summary>
    /// <param name="x">The middle of the fence.</param>
    /// <param name="y">The foot of the fence.</param>
    private static void TakeAwayFloorBefore(this Stage room, float x, float y)
    {
        Vector2 lowerLeft = room.ToLocalUnits(x - HALF_WIDTH, Board.HEIGHT);
        Vector2 upperRight = room.ToLocalUnits(x + HALF_WIDTH, y);
        room.Ground.LeaveGap(Rect.FromCorners(lowerLeft, upperRight));
    }

    /// <summary>Adds the mat, which lies flat on the floor.</summary>
    private static Surface AddMat(this Stage room, float x, float y)
    {
        Piece rubber = room.AddFurniture("Live mat", x, y);
        rubber.Renderer.Sprite = FenceMat;
        rubber.Renderer.SortingOrder = -1; // behind whoever stands on the mat
        var mat = new Surface(rubber, -HALF_WIDTH, HALF_WIDTH);
        Rect box = Board.Box(0, MAT_THICKNESS / 2, 2 * HALF_WIDTH, MAT_THICKNESS);
        mat.Solid.Offset = box.Center;
        mat.Solid.Size = box.Size;
        return mat.MadeOf(Grounds.Snow); // as the floor around it, in the mountains
    }

    /// <summary>Makes a template of the double of all people of one kind.</summary>
    private static Asset<GameObject> NewDouble(BodyKind kind, Picture picture) =>
        Toy.Template($"Shocked {kind.Gender} {kind.Age}", () =>
        {
            Toy shocked = new Toy("Shocked", Stuff.Plush, look =>
            {
                Piece body = look.Put(picture, 0, kind.LegLength);
                look.Always().Rocks(body, TREMBLING_ANGLE, TREMBLING_SECONDS);
            }).Bulky().OfKind(_shocked).WithShadowRadius(48);
            shocked.Root.Add<DataHolderKeyTag>().values = [_shocked.Value]; // where ElectricCharacter looks for the tag
            return shocked;
        });
}
