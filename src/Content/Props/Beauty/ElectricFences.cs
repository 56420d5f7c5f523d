using static Content.Pictures.Mountain;

namespace Content.Beauty;

/// <summary>A fence that tingles, and a mat before it: whoever is put down there is a frizzled double until a finger comes.</summary>
public static class ElectricFences
{
    private const float MAT_BEFORE_FENCE = 62; // pixels
    private const float MAT_THICKNESS = 50; // pixels
    private const float LEVER_ASIDE = 262; // pixels
    private const float WIDTH = 200; // pixels to either side
    private const float TREMBLES_BY = 1.5f; // degrees
    private const float TREMBLES_FOR = 0.06f; // seconds

    private static readonly Asset<KeyTag> _shocked = Tags.DefineKind("Shocked");

    private static readonly Puff _bolts = new("Bolts", new(Icons.HighVoltage)
    {
        Count = 7,
        Size = 0.34f,
        Speed = 2.4f,
        Seconds = 0.6f,
        Fan = 80,
        Spin = 240,
        Order = 40000, // in front of who is zapped
    });

    private static readonly Asset<GameObject> _woman = Shocked(BodyKind.Woman, ShockedWoman);
    private static readonly Asset<GameObject> _man = Shocked(BodyKind.Man, ShockedMan);
    private static readonly Asset<GameObject> _teenGirl = Shocked(BodyKind.TeenGirl, ShockedTeenGirl);
    private static readonly Asset<GameObject> _teenBoy = Shocked(BodyKind.TeenBoy, ShockedTeenBoy);
    private static readonly Asset<GameObject> _girl = Shocked(BodyKind.Girl, ShockedGirl);
    private static readonly Asset<GameObject> _boy = Shocked(BodyKind.Boy, ShockedBoy);
    private static readonly Asset<GameObject> _babyGirl = Shocked(BodyKind.BabyGirl, ShockedBabyGirl);
    private static readonly Asset<GameObject> _babyBoy = Shocked(BodyKind.BabyBoy, ShockedBabyBoy);

    /// <returns>Its mat.</returns>
    public static Surface AddElectricFence(this Stage room, float x, float y, bool isLive = true)
    {
        Piece fence = room.Stand("Electric fence", x, y, shadow: WIDTH);
        Piece wires = fence.Put(ElectricFence);
        Piece spark = fence.Put(Spark1, 0, -92);
        Switch live = room.Stand("Lever", x + LEVER_ASIDE, y + MAT_BEFORE_FENCE, shadow: 34)
            .Toggle(FenceSwitchOff, FenceSwitchOn, isOn: isLive, sound: Sounds.Switch.Lever);
        Piece dark = fence.Put(FenceLampOff, 190, -172);
        Piece lit = fence.Put(FenceLampOn, 190, -172).Glowing();
        live.Hides(dark).Shows(lit).Shows(spark).Flickers(spark, secondsEach: 0.12f, Spark1, Spark2, Spark3);
        wires.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        spark.Pressed().Wobbles(wires).Sounds(Sounds.Mountain.Tingle).Puffs(_bolts);

        Surface mat = room.AddMat(x, y + MAT_BEFORE_FENCE);
        ElectricCharacter current = mat.Add<ElectricCharacter>();
        DataHolderBool isOff = mat.Add<DataHolderBool>();
        isOff.values = [!isLive];
        current.isOnDHB = isOff;
        current.kTag = _shocked;
        current.zapSound = mat.Player(Sounds.Mountain.Zap);
        current.electricCharacters =
            [.. new[] { _woman, _man, _teenGirl, _teenBoy, _girl, _boy, _babyGirl, _babyBoy }.Select(shocked => shocked.Value)];
        mat.When(current.zapSound.control.ExecuteStarted = new()).Puffs(_bolts, 0, -130).Wobbles(wires);

        live.TurnedOn.Event.WireCall(() => isOff.SetValue(false, 0, add: false)).Wire(current.TurnOnFeature);
        live.TurnedOff.Event.WireCall(() => isOff.SetValue(true, 0, add: false))
            .WireCall(() => current.TurnOffFeature(switchInput: false));
        return mat;
    }

    // It takes all the floor before the fence, down to the edge of the picture: wherever somebody is let go there, they land on it.
    private static Surface AddMat(this Stage room, float x, float y)
    {
        Piece rubber = room.Stand("Live mat", x, y);
        rubber.Renderer.Sprite = FenceMat;
        rubber.Renderer.SortingOrder = -1;
        var mat = new Surface(rubber, -WIDTH, WIDTH);
        Rect box = Board.Box(0, MAT_THICKNESS / 2, 2 * WIDTH, MAT_THICKNESS);
        mat.Solid.Offset = box.Center;
        mat.Solid.Size = box.Size;
        room.Ground.LeaveGap(Rect.FromCorners(room.Local(x - WIDTH, Board.HEIGHT), room.Local(x + WIDTH, y - MAT_BEFORE_FENCE)));
        return mat.MadeOf(Grounds.Snow);
    }

    private static Asset<GameObject> Shocked(BodyKind kind, Picture picture) => Toy.Template($"Shocked {kind.Gender} {kind.Age}", () =>
    {
        Toy shocked = new Toy("Shocked", Stuff.Plush, look =>
        {
            Piece body = look.Put(picture, 0, kind.LegLength);
            look.Always().Rocks(body, TREMBLES_BY, TREMBLES_FOR);
        }).Bulky().OfKind(_shocked).StandingOn(48);
        shocked.Root.Add<DataHolderKeyTag>().values = [_shocked.Value];
        return shocked;
    });
}
