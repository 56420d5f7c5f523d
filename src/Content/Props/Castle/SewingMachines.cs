using static Content.Pictures.CastleKitchen;

namespace Content.Castle;

/// <summary>
/// Lay a fabric under its needle and put a roll of thread on its pin: it sews a doll in that pattern, with ears and ribbon in
/// that colour.
/// </summary>
public static class SewingMachines
{
    private const string MACHINE = "Sewing machine";
    private const string CLOTH = "Sewing machine/Cloth";
    private const string PIN = "Sewing machine/Pin";
    private const string DONE = "Sewing machine/Done";
    private const string BODY = "Sewing machine/Body";
    private const string PUFF = "Sewing machine/Puff";
    private const string DING = "Sewing machine/Ding";

    private const float STITCH = 14; // pixels
    private const float STITCHES_IN = 0.07f; // seconds

    private static readonly Picture[] _fabrics = [FabricDots, FabricStripes, FabricHearts, FabricStars];
    private static readonly Picture[] _rolls = [RollRose, RollBlue, RollYellow, RollGreen];
    private static readonly Color[] _threads = [Color.Hex(0xff8fae), Color.Hex(0x6fa8f0), Color.Hex(0xffd45e), Color.Hex(0x7fcf8a)];
    private static readonly Asset<KeyTag>[] _fabricKinds = DefineKinds(_fabrics);
    private static readonly Asset<KeyTag>[] _rollKinds = DefineKinds(_rolls);

    // A row for each fabric, a column for each roll.
    private static readonly Picture[,] _dolls =
    {
        { DollDotsRose, DollDotsBlue, DollDotsYellow, DollDotsGreen },
        { DollStripesRose, DollStripesBlue, DollStripesYellow, DollStripesGreen },
        { DollHeartsRose, DollHeartsBlue, DollHeartsYellow, DollHeartsGreen },
        { DollStarsRose, DollStarsBlue, DollStarsYellow, DollStarsGreen },
    };

    private static readonly Asset<SocketTag> _cloth = SocketTagValues.DefineTag("SEWING_FABRIC");
    private static readonly Asset<SocketTag> _pin = SocketTagValues.DefineTag("SEWING_ROLL");

    private static readonly Puff _fluff =
        new("Sewing fluff", new(SewingPuff) { Count = 9, Size = 0.7f, Speed = 0.7f, Seconds = 1.5f, Fan = 80 });

    private static readonly Fitting _works = Fitting.Of<CorvelleThreeSewingMachine>(MACHINE, (machine, props) =>
    {
        machine.sewingFabricSocket = props.Find<Socket>(CLOTH);
        machine.sewingRollSocket = props.Find<Socket>(PIN);
        machine.spawningPointSocket = props.Find<Socket>(DONE);
        machine.sewingMachineClickable = props.Find<Clickable>(BODY);
        machine.sewingSound = props.Find<ActionAudioControl>(BODY);
        machine.dollDoneSound = props.Find<ActionAudioControl>(DING);
        machine.puffEntity = props.Find<ParticleSystemEntity>(PUFF);
        machine.combinations = AddPatterns(Piece.Of(machine.GameObject));
    });

    public static void AddSewingMachine(this Stage room, float x, float y)
    {
        Piece table = room.Stand(MACHINE, x, y, shadow: 220).Marked(MACHINE);
        table.Put(SewingTable).Answers(Sounds.Tap.Wood);
        table.Shelf(-224, -80, -112);
        table.Drawer(SewingDrawerClosed, SewingDrawerOpenBack, SewingDrawerOpenFront, y: -64);
        new Holder(table.Thing("Done", -172, -112), Board.Box(0, -40, 120, 140), Tags.Sitting)
            .Swapping().Marked(DONE);
        // Fabric and thread find their places from all over the table.
        new Holder(table.Thing("Cloth", -46, -130), Board.Box(46, -40, 420, 300), _cloth).ByTheFoot().Swapping().Marked(CLOTH);

        Piece machine = table.Thing("Machine", 30, -112);
        Piece body = machine.Thing("Body").Layers(SewingMachine).Marked(BODY);
        Piece needle = machine.Put(SewingNeedle, 0, -16);
        Piece wheel = machine.Put(SewingWheel, 186, -92);
        new Holder(machine.Thing("Pin", 96, -164), Board.Box(-126, 106, 420, 300), _pin).ByTheFoot().Swapping().Marked(PIN);
        _fluff.AddTo(machine.Thing("Puff", -30, -60).Marked(PUFF));

        machine.Shelf(-20, 76, -166);
        body.Pressed().Wobbles().Sounds(Sounds.Tap.Metal).Spins(wheel).CountsAsTap();
        ActionAudioControl sewing = body.Player(Sounds.Workshop.Sewing);
        sewing.control.loop = true;
        Switch running = machine.Switch().Spins(wheel, 0.5f).Alternates(
            there: Motions.Slide(needle, Board.Offset(0, -STITCH), STITCHES_IN, EaseType.Linear),
            back: Motions.Slide(needle, default, STITCHES_IN, EaseType.Linear));
        body.When(sewing.control.ExecuteStarted ??= new()).TurnsOn(running);
        body.When(sewing.control.RevertStarted ??= new()).TurnsOff(running);
        table.Thing("Ding").Marked(DING).Player(Sounds.Workshop.Done);
    }

    /// <summary>A bale of each fabric, to be used again and again.</summary>
    public static Toy Fabric(int pattern) =>
        Toy.Loose(_fabrics[pattern], Stuff.Cloth).OfKind(_fabricKinds[pattern]).Tagged(_cloth);

    public static Toy Roll(int colour)
    {
        Toy roll = Toy.Loose(_rolls[colour], Stuff.Wood).OfKind(_rollKinds[colour]).Tagged(_pin);
        roll.Root.Add<DataHolderColor>().values = [_threads[colour]];
        return roll;
    }

    public static Toy Doll(int pattern, int colour) => Toy.Loose(_dolls[pattern, colour], Stuff.Plush).Doll();

    private static Asset<KeyTag>[] DefineKinds(Picture[] parts) => [.. parts.Select(part => Tags.DefineKind($"Sewn: {part.Path}"))];

    // What it copies, out of sight and out of every save.
    private static List<CorvelleThreeSewingMachine.DollCombinations> AddPatterns(Piece machine)
    {
        Piece drawer = machine.Thing("Patterns").Hidden();
        drawer.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        var combinations = new List<CorvelleThreeSewingMachine.DollCombinations>();
        for (int fabric = 0; fabric < _fabrics.Length; fabric++)
        {
            for (int roll = 0; roll < _rolls.Length; roll++)
            {
                Socket pattern = drawer.Thing("Pattern").Add<Socket>();
                Toy doll = Doll(fabric, roll).Shadowless().MadeOnce();
                doll.Transform.SetParent(pattern.Transform, keepWorld: false);
                combinations.Add(new()
                {
                    sewingFabricTag = _fabricKinds[fabric],
                    sewingRollTag = _rollKinds[roll],
                    spawner = pattern,
                });
            }
        }
        return combinations;
    }
}
