using static Content.Pictures.CastleKitchen;

namespace Content.Castle;

/// <summary>
/// A sewing machine. With a fabric under its needle and a roll of thread on its pin, it sews a doll: the fabric gives the pattern, and
/// the thread gives the colour of ears and ribbon.
/// </summary>
public static class SewingMachines
{
    // The names by which the machine finds its parts.
    private const string MACHINE = "Sewing machine";
    private const string CLOTH = "Sewing machine/Cloth";
    private const string PIN = "Sewing machine/Pin";
    private const string DONE = "Sewing machine/Done";
    private const string BODY = "Sewing machine/Body";
    private const string PUFF = "Sewing machine/Puff";
    private const string DING = "Sewing machine/Ding";

    private const float STITCH_HEIGHT = 14; // pixels
    private const float STITCH_SECONDS = 0.07f;

    private static readonly Picture[] _fabrics = [FabricDots, FabricStripes, FabricHearts, FabricStars];
    private static readonly Picture[] _rolls = [RollRose, RollBlue, RollYellow, RollGreen];
    private static readonly Color[] _threadColors = // one for each roll
        [Color.Hex(0xff8fae), Color.Hex(0x6fa8f0), Color.Hex(0xffd45e), Color.Hex(0x7fcf8a)];
    private static readonly Asset<KeyTag>[] _fabricKinds = DefineKinds(_fabrics);
    private static readonly Asset<KeyTag>[] _rollKinds = DefineKinds(_rolls);

    /// <summary>The dolls: a row for each fabric, and a column for each roll.</summary>
    private static readonly Picture[,] _dolls =
    {
        { DollDotsRose, DollDotsBlue, DollDotsYellow, DollDotsGreen },
        { DollStripesRose, DollStripesBlue, DollStripesYellow, DollStripesGreen },
        { DollHeartsRose, DollHeartsBlue, DollHeartsYellow, DollHeartsGreen },
        { DollStarsRose, DollStarsBlue, DollStarsYellow, DollStarsGreen },
    };

    private static readonly Asset<SocketTag> _fabricTag = SocketTagValues.DefineTag("SEWING_FABRIC");
    private static readonly Asset<SocketTag> _rollTag = SocketTagValues.DefineTag("SEWING_ROLL");

    private static readonly Puff _fluff =
        new("Sewing fluff", new(SewingPuff) { Count = 9, Size = 0.7f, Speed = 0.7f, Seconds = 1.5f, Fan = 80 });

    private static readonly Fitting _works = Fitting.AtEachVisit<CorvelleThreeSewingMachine>(MACHINE, (machine, props) =>
    {
        machine.sewingFabricSocket = props.Find<Socket>(CLOTH);
        machine.sewingRollSocket = props.Find<Socket>(PIN);
        machine.spawningPointSocket = props.Find<Socket>(DONE);
        machine.sewingMachineClickable = props.Find<Clickable>(BODY);
        machine.sewingSound = props.Find<ActionAudioControl>(BODY);
        machine.dollDoneSound = props.Find<ActionAudioControl>(DING);
        machine.puffEntity = props.Find<ParticleSystemEntity>(PUFF);
        machine.combinations = AddDollPatterns(Piece.Wrap(machine.GameObject));
    });

    public static void AddSewingMachine(this Stage room, float x, float y)
    {
        Piece table = room.Stand(MACHINE, x, y, shadow: 220).FindableAs(MACHINE);
        table.Put(SewingTable).Answers(Sounds.Tap.Wood);
        table.Shelf(-224, -80, -112);
        table.Drawer(SewingDrawerClosed, SewingDrawerOpenBack, SewingDrawerOpenFront, y: -64);
        new Holder(table.Thing("Done", -172, -112), Board.Box(0, -40, width: 120, height: 140), Tags.Sitting)
            .Swapping().FindableAs(DONE);

        // Fabric and thread find their places from all over the table: both zones cover it.
        new Holder(table.Thing("Cloth", -46, -130), Board.Box(46, -40, width: 420, height: 300), _fabricTag)
            .ByTheFoot().Swapping().FindableAs(CLOTH);

        Piece machine = table.Thing("Machine", 30, -112);
        Piece body = machine.Thing("Body").Layers(SewingMachine).FindableAs(BODY);
        Piece needle = machine.Put(SewingNeedle, 0, -16);
        Piece wheel = machine.Put(SewingWheel, 186, -92);
        new Holder(machine.Thing("Pin", 96, -164), Board.Box(-126, 106, width: 420, height: 300), _rollTag)
            .ByTheFoot().Swapping().FindableAs(PIN);
        _fluff.AddTo(machine.Thing("Puff", -30, -60).FindableAs(PUFF));

        machine.Shelf(-20, 76, -166);
        body.Pressed().Wobbles().Sounds(Sounds.Tap.Metal).Spins(wheel).CountsAsTap();
        ActionAudioControl sewingSound = body.Player(Sounds.Workshop.Sewing);
        sewingSound.control.loop = true;
        Switch running = machine.Switch().Spins(wheel, secondsPerTurn: 0.5f).Alternates(
            there: Motions.Slide(needle, Board.Offset(0, -STITCH_HEIGHT), STITCH_SECONDS, EaseType.Linear),
            back: Motions.Slide(needle, default, STITCH_SECONDS, EaseType.Linear));
        body.When(sewingSound.control.ExecuteStarted ??= new()).TurnsOn(running);
        body.When(sewingSound.control.RevertStarted ??= new()).TurnsOff(running);
        table.Thing("Ding").FindableAs(DING).Player(Sounds.Workshop.Done);
    }

    /// <summary>Makes a bale of fabric, which can be used again and again.</summary>
    public static Toy Fabric(int pattern) =>
        Toy.Loose(_fabrics[pattern], Stuff.Cloth).OfKind(_fabricKinds[pattern]).Tagged(_fabricTag);

    /// <summary>Makes a roll of thread.</summary>
    public static Toy Roll(int color)
    {
        Toy roll = Toy.Loose(_rolls[color], Stuff.Wood).OfKind(_rollKinds[color]).Tagged(_rollTag);
        roll.Root.Add<DataHolderColor>().values = [_threadColors[color]];
        return roll;
    }

    /// <summary>Makes the doll that is sewn of a fabric and a roll.</summary>
    public static Toy Doll(int pattern, int color) => Toy.Loose(_dolls[pattern, color], Stuff.Plush).Doll();

    private static Asset<KeyTag>[] DefineKinds(Picture[] parts) => [.. parts.Select(part => Tags.DefineKind($"Sewn: {part.Path}"))];

    /// <summary>Adds one of each doll, hidden and never saved, for the machine to copy.</summary>
    private static List<CorvelleThreeSewingMachine.DollCombinations> AddDollPatterns(Piece machine)
    {
        Piece patterns = machine.Thing("Patterns").Hidden();
        patterns.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        var combinations = new List<CorvelleThreeSewingMachine.DollCombinations>();
        for (int fabric = 0; fabric < _fabrics.Length; fabric++)
        {
            for (int roll = 0; roll < _rolls.Length; roll++)
            {
                Socket pattern = patterns.Thing("Pattern").Add<Socket>();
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
