using static Content.Pictures.CastleKitchen;

namespace Content.Castle;

/// <summary>
/// A sewing machine. With a fabric under its needle and a roll of thread on its pin, it sews a doll: the fabric gives the pattern, and
/// the thread gives the colour of ears and ribbon.
/// </summary>
public static class SewingMachines
{
    // The names by which the machine finds its parts. Saved places contain them, so they can't be changed.
    private const string TABLE = "Sewing machine";
    private const string CLOTH = "Sewing machine/Cloth";
    private const string PIN = "Sewing machine/Pin";
    private const string DONE = "Sewing machine/Done";
    private const string BODY = "Sewing machine/Body";
    private const string PUFF = "Sewing machine/Puff";
    private const string DING = "Sewing machine/Ding";

    private const float STITCH_HEIGHT = 14; // pixels
    private const float STITCH_SECONDS = 0.07f;

    // Pixels from the foot of the table.
    private const float TABLE_TOP_Y = -112;
    private const float MACHINE_X = 30;

    private static readonly Picture[] _fabrics = [FabricDots, FabricStripes, FabricHearts, FabricStars];
    private static readonly (Picture Look, Color Thread)[] _rolls =
    [
        (RollRose, Color.Hex(0xff8fae)), (RollBlue, Color.Hex(0x6fa8f0)), (RollYellow, Color.Hex(0xffd45e)),
        (RollGreen, Color.Hex(0x7fcf8a)),
    ];

    // The tags by which the machine knows each fabric and each roll, in the order of the lists above.
    private static readonly Asset<KeyTag>[] _fabricKinds = [.. _fabrics.Select(DefineKind)];
    private static readonly Asset<KeyTag>[] _rollKinds = [.. _rolls.Select(roll => DefineKind(roll.Look))];

    /// <summary>The dolls: a row for each of the fabrics above, and a column for each of the rolls.</summary>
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
        new("Sewing fluff", new(SewingPuff) { Count = 9, Size = 0.7f, Speed = 0.7f, Seconds = 1.5f, SpreadDegrees = 80 });

    // Adds the component that sews, and one of each doll for it to copy. Neither is saved. Nothing else reads this field: the game finds it
    // by its type, and runs it at each visit of a place with a sewing machine. All parts are found by their names then.
    private static readonly Fitting _works = Fitting.AtEachVisit<CorvelleThreeSewingMachine>(TABLE, (machine, props) =>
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

    /// <summary>Adds the machine on its table. The position is the middle of the table's foot.</summary>
    public static void AddSewingMachine(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture(TABLE, x, y, shadowRadius: 220).FindableAs(TABLE);
        table.Put(SewingTable).WobblesWhenPressed(Sounds.Tap.Wood);
        table.AddShelf(left: -224, right: -80, TABLE_TOP_Y);
        table.AddDrawer(SewingDrawerClosed, SewingDrawerOpenBack, SewingDrawerOpenFront, y: -64);
        new Holder(table.AddGroup("Done", -172, TABLE_TOP_Y), Board.Box(0, -40, width: 120, height: 140), Tags.Sitting)
            .DropsOldestWhenFull().FindableAs(DONE);
        new Holder(table.AddGroup("Cloth", -46, -130), ZoneOfWholeTable(-46, -130), _fabricTag)
            .HoldsByTheFoot().DropsOldestWhenFull().FindableAs(CLOTH);
        table.AddMachine();
        table.AddGroup("Ding").FindableAs(DING).AddSoundPlayer(Sounds.Workshop.DollFinished);
    }

    /// <summary>Makes a bale of fabric, which can be used again and again.</summary>
    /// <param name="pattern">An index of <see cref="_fabrics"/>.</param>
    public static Toy Fabric(int pattern) =>
        Toy.FromPicture(_fabrics[pattern], Stuff.Cloth).OfKind(_fabricKinds[pattern]).FitsInto(_fabricTag);

    /// <summary>Makes a roll of thread.</summary>
    /// <param name="color">An index of <see cref="_rolls"/>.</param>
    public static Toy Roll(int color)
    {
        Toy roll = Toy.FromPicture(_rolls[color].Look, Stuff.Wood).OfKind(_rollKinds[color]).FitsInto(_rollTag);
        roll.Root.Add<DataHolderColor>().values = [_rolls[color].Thread];
        return roll;
    }

    /// <summary>Makes the doll that is sewn of a fabric and a roll.</summary>
    /// <param name="pattern">An index of <see cref="_fabrics"/>.</param>
    /// <param name="color">An index of <see cref="_rolls"/>.</param>
    public static Toy Doll(int pattern, int color) => Toy.FromPicture(_dolls[pattern, color], Stuff.Plush).BehavesLikeDoll();

    private static Asset<KeyTag> DefineKind(Picture part) => Tags.DefineKind($"Sewn: {part.Path}");

    /// <summary>
    /// Returns the zone of a holder that takes whatever is let go anywhere on the table. The machine covers most of the table, so a child
    /// needn't hit the needle or the pin.
    /// </summary>
    /// <param name="holderX">With <paramref name="holderY"/>, the position of the holder, in pixels from the foot of the table.</param>
    private static Rect ZoneOfWholeTable(float holderX, float holderY)
    {
        const float MIDDLE_Y = -170; // of the zone, in pixels from the foot of the table
        return Board.Box(-holderX, MIDDLE_Y - holderY, width: 420, height: 300);
    }

    /// <summary>Adds the machine itself, with the pin for a roll of thread.</summary>
    private static void AddMachine(this Piece table)
    {
        const float PIN_X = 96; // pixels from the foot of the machine
        const float PIN_Y = -164;

        Piece machine = table.AddGroup("Machine", MACHINE_X, TABLE_TOP_Y);
        Piece body = machine.AddGroup("Body").Layers(SewingMachine).FindableAs(BODY);
        Piece needle = machine.Put(SewingNeedle, 0, -16);
        Piece wheel = machine.Put(SewingWheel, 186, -92);
        new Holder(machine.AddGroup("Pin", PIN_X, PIN_Y), ZoneOfWholeTable(MACHINE_X + PIN_X, TABLE_TOP_Y + PIN_Y), _rollTag)
            .HoldsByTheFoot().DropsOldestWhenFull().FindableAs(PIN);
        _fluff.AddTo(machine.AddGroup("Puff", -30, -60).FindableAs(PUFF));
        machine.AddShelf(left: -20, right: 76, y: -166);

        body.Pressed().Wobbles().Sounds(Sounds.Tap.Metal).Spins(wheel).CountsAsTap();
        machine.AddSewing(body, needle, wheel);
    }

    /// <summary>
    /// Adds the sound of sewing, which the component that sews starts and stops. Needle and wheel move for as long as it is heard.
    /// </summary>
    private static void AddSewing(this Piece machine, Piece body, Piece needle, Piece wheel)
    {
        ActionAudioControl sewingSound = body.AddSoundPlayer(Sounds.Workshop.Sewing);
        sewingSound.control.loop = true;
        Switch moving = machine.AddSwitch().Spins(wheel, secondsPerTurn: 0.5f).Alternates(
            there: Motions.Slide(needle, Board.Offset(0, -STITCH_HEIGHT), STITCH_SECONDS, EaseType.Linear),
            back: Motions.SlideHome(needle, STITCH_SECONDS, EaseType.Linear));
        body.WhenStarted(sewingSound.control).TurnsOn(moving);
        body.WhenRevertStarted(sewingSound.control).TurnsOff(moving);
    }

    /// <summary>Adds one of each doll, hidden and never saved, for the machine to copy.</summary>
    private static List<CorvelleThreeSewingMachine.DollCombinations> AddDollPatterns(Piece machine)
    {
        Piece dolls = machine.AddGroup("Patterns").Hidden();
        dolls.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        var combinations = new List<CorvelleThreeSewingMachine.DollCombinations>();
        for (int pattern = 0; pattern < _fabrics.Length; pattern++)
        {
            for (int color = 0; color < _rolls.Length; color++)
            {
                Socket holder = dolls.AddGroup("Pattern").Add<Socket>();
                Toy doll = Doll(pattern, color).Shadowless().NeverComesBack();
                doll.Transform.SetParent(holder.Transform, keepWorld: false);
                combinations.Add(new()
                {
                    sewingFabricTag = _fabricKinds[pattern],
                    sewingRollTag = _rollKinds[color],
                    spawner = holder,
                });
            }
        }
        return combinations;
    }
}
