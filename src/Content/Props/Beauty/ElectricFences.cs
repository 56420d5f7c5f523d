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

    private static readonly Asset<GameObject> _woman = NewDouble(BodyKind.Woman, ShockedWoman);
    private static readonly Asset<GameObject> _man = NewDouble(BodyKind.Man, ShockedMan);
    private static readonly Asset<GameObject> _teenGirl = NewDouble(BodyKind.TeenGirl, ShockedTeenGirl);
    private static readonly Asset<GameObject> _teenBoy = NewDouble(BodyKind.TeenBoy, ShockedTeenBoy);
    private static readonly Asset<GameObject> _girl = NewDouble(BodyKind.Girl, ShockedGirl);
    private static readonly Asset<GameObject> _boy = NewDouble(BodyKind.Boy, ShockedBoy);
    private static readonly Asset<GameObject> _babyGirl = NewDouble(BodyKind.BabyGirl, ShockedBabyGirl);
    private static readonly Asset<GameObject> _babyBoy = NewDouble(BodyKind.BabyBoy, ShockedBabyBoy);

    /// <param name="isLive">Whether the fence is on from the beginning.</param>
    /// <returns>The mat.</returns>
    public static Surface AddElectricFence(this Stage room, float x, float y, bool isLive = true)
    {
        Piece fence = room.AddFurniture("Electric fence", x, y, shadowRadius: HALF_WIDTH);
        Piece wires = fence.Put(ElectricFence);
        Piece spark = fence.Put(Spark1, 0, -92);
        Switch live = room.AddFurniture("Lever", x + FENCE_TO_LEVER, y + FENCE_TO_MAT, shadowRadius: 34)
            .AddToggle(FenceSwitchOff, FenceSwitchOn, isOn: isLive, sound: Sounds.Switch.Lever);
        Piece darkLamp = fence.Put(FenceLampOff, 190, -172);
        Piece litLamp = fence.Put(FenceLampOn, 190, -172).Glowing();
        live.Hides(darkLamp).Shows(litLamp).Shows(spark).Animates(spark, secondsEach: 0.12f, Spark1, Spark2, Spark3);
        wires.Pressed().Wobbles().Sounds(Sounds.Tap.Metal);
        spark.Pressed().Wobbles(wires).Sounds(Sounds.Mountain.Tingle).Puffs(_bolts);

        Surface mat = room.AddMat(x, y + FENCE_TO_MAT);
        mat.AddShocks(live, wires);
        return mat;
    }

    /// <summary>Makes the mat shock people while the fence is live.</summary>
    private static void AddShocks(this Surface mat, Switch live, Piece wires)
    {
        ElectricCharacter current = mat.Add<ElectricCharacter>();
        DataHolderBool isOff = mat.Add<DataHolderBool>();
        isOff.values = [!live.StartsOn];
        current.isOnDHB = isOff;
        current.kTag = _shocked;
        current.zapSound = mat.AddSoundPlayer(Sounds.Mountain.Zap);
        current.electricCharacters =
        [
            _woman.Value, _man.Value, _teenGirl.Value, _teenBoy.Value, _girl.Value, _boy.Value, _babyGirl.Value, _babyBoy.Value,
        ];
        mat.When(current.zapSound.control.ExecuteStarted = new()).Puffs(_bolts, 0, -130).Wobbles(wires);

        live.TurnedOn.Event.WireCall(() => isOff.SetValue(false, 0, add: false)).Wire(current.TurnOnFeature);
        live.TurnedOff.Event.WireCall(() => isOff.SetValue(true, 0, add: false))
            .WireCall(() => current.TurnOffFeature(switchInput: false));
    }

    /// <summary>
    /// Adds the mat. It replaces the whole floor in front of the fence, down to the lower edge of the screen, so that people who are let go
    /// anywhere there land on it.
    /// </summary>
    private static Surface AddMat(this Stage room, float x, float y)
    {
        Piece rubber = room.AddFurniture("Live mat", x, y);
        rubber.Renderer.Sprite = FenceMat;
        rubber.Renderer.SortingOrder = -1;
        var mat = new Surface(rubber, -HALF_WIDTH, HALF_WIDTH);
        Rect box = Board.Box(0, MAT_THICKNESS / 2, 2 * HALF_WIDTH, MAT_THICKNESS);
        mat.Solid.Offset = box.Center;
        mat.Solid.Size = box.Size;
        Vector2 lowerLeft = room.ToLocalUnits(x - HALF_WIDTH, Board.HEIGHT);
        Vector2 upperRight = room.ToLocalUnits(x + HALF_WIDTH, y - FENCE_TO_MAT);
        room.Ground.LeaveGap(Rect.FromCorners(lowerLeft, upperRight));
        return mat.MadeOf(Grounds.Snow);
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
            shocked.Root.Add<DataHolderKeyTag>().values = [_shocked.Value];
            return shocked;
        });
}
