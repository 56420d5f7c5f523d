using static Content.Pictures.Cellar;
using Tutorial = Framework.Custom.RecyclingManufacture.ManufactureTutorials.Tutorial;

namespace Content.Household;

/// <summary>
/// A workbench on which rubbish becomes toys: put a can, a bottle or a carton on the mat, and hold two tools to it. Cards on the
/// wall show which two make what.
/// </summary>
public static class ToyBenches
{
    private const int HAMMER = 0;
    private const int GLUE = 1;
    private const int SAW = 2;
    private const int BRUSH = 3;
    private const float MAT_X = -72; // pixels
    private const float TOP = -122; // pixels
    private const float OUT_X = 66; // pixels
    private const float BETWEEN_TOOLS = 0.3f; // seconds
    private const float WORKS_FOR = 3; // seconds

    private static readonly Asset<KeyTag>[] _toolKinds =
        [Tags.DefineKind("Hammer"), Tags.DefineKind("Glue"), Tags.DefineKind("Saw"), Tags.DefineKind("Brush")];

    // From a can, a bottle and a carton.
    private static readonly Asset<GameObject>[] _hammered =
        [
            Made(ToyCanRobot, Sounds.Toy.Robot, -40),
            Made(ToyBottleRocket, Sounds.Toy.Rocket, 8),
            Made(ToyCartonCastle, Sounds.Play.Trumpet, 58),
        ];
    private static readonly Asset<GameObject>[] _sawn =
        [
            Made(ToyCanDrum, Sounds.Play.Drum, -40),
            Made(ToyBottleBoat, Sounds.Vehicle.ShipHorn, 8),
            Made(ToyCartonCar, Sounds.Vehicle.CarHorn, 58),
        ];
    private static readonly Asset<GameObject>[] _glued =
        [
            Made(ToyCanPencils, Sounds.Tap.Rattle, -40),
            Made(ToyBottlePig, Sounds.Animal.Pig, 8),
            Made(ToyCartonBirdhouse, Sounds.Animal.Bird, 58),
        ];

    private static readonly (int[] Tools, Asset<GameObject>[] Toys)[] _recipes =
        [([HAMMER, GLUE], _hammered), ([SAW, BRUSH], _sawn), ([GLUE, BRUSH], _glued)];

    private static readonly Asset<GameObject>[] _oddsAndEnds =
    [
        HouseholdThings.NutAndBolt.Template("Nut and bolt"),
        HouseholdThings.Thread.Template("Spool of thread"),
        HouseholdThings.Magnet.Template("Drawer magnet"),
    ];

    private static readonly Asset<SocketTag> _work = SocketTagValues.DefineTag("WORKPIECE");
    private static readonly Puff _cloud = new("Work cloud", new(WorkCloud1, WorkCloud2, WorkCloud3)
    {
        Count = 3,
        Size = 2.3f,
        Speed = 0.05f,
        Seconds = WORKS_FOR,
        Sizes = [(0, 0.2f), (0.1f, 0.9f), (0.5f, 1), (1, 1)],
    });

    public static void AddToyBench(this Stage room, float x, float y)
    {
        room.AddToolBoard(x, y - 166);
        foreach ((int i, Picture card) in (new Picture[] { Recipe1, Recipe2, Recipe3 }).Index())
            room.Thing("Recipe", x + 126 * (i - 1), y - 532).Layers(card).Answers(Sounds.Tap.Rustle);

        Piece bench = room.Stand("Toy bench", x, y, shadow: 180).Layers(Bench).Answers(Sounds.Tap.Wood);
        bench.Thing("Drawer", 80, -72).TouchArea(0, 0, 116, 68).Dispenses(_oddsAndEnds).Sounds(Sounds.Door.DrawerOpen);
        bench.Shelf(-176, 176, TOP - 4);
        Piece glow = bench.Put(BenchMatGlow, MAT_X, TOP).IgnoredByFingers();
        bench.Put(BenchMat, MAT_X, TOP);
        Holder mat = new Holder(bench.Thing("Mat", MAT_X, TOP - 6), Board.Box(0, -40, 170, 170), Recyclers.Recyclable)
            .ByTheFoot().Swapping().Glows(glow);

        Piece made = bench.Thing("Made", OUT_X, TOP - 40);
        RecyclingManufacture machine = made.Add<RecyclingManufacture>();
        // So low that no tool works while it hangs on the wall.
        Holder work = bench.Feeler("Work", Board.Box(0, -16, 150, 74), _work, MAT_X, TOP);
        machine.recyclablesSocket = mat.Socket;
        machine.toolsZone = work.Zone;
        machine.recyclableKeys = [Recyclers.CanKind, Recyclers.BottleKind, Recyclers.CartonKind];
        machine.toolsKeys = [.. _toolKinds.Select(kind => kind.Value)];
        machine.tutorial.tutorialsByFinalProducts =
        [
            .. _recipes.Select(recipe => new Tutorial
            {
                toolsIndexes = [.. recipe.Tools],
                finalProducts = [.. recipe.Toys.Select(toy => toy.Value)],
            }),
        ];
        machine.zoneCoolDown = BETWEEN_TOOLS;
        machine.timeToRecicleItem = WORKS_FOR;
        machine.goodToolClip = Sounds.Puzzle.Handiwork;
        machine.badToolClip = Sounds.Puzzle.Wrong;
        machine.recycleItemEntity = _cloud.AddTo(bench.Thing("Cloud", (MAT_X + OUT_X) / 2, TOP - 40));
    }

    private static void AddToolBoard(this Stage room, float x, float y)
    {
        Piece board = room.Thing("Tool board", x, y).Layers(ToolBoard).Answers(Sounds.Tap.Wood);
        AddTool(HAMMER, ToolHammer, Stuff.Metal, -124, 50, Sounds.Tap.Wood);
        AddTool(GLUE, ToolGlue, Stuff.Plastic, -44, 120, Sounds.Tap.Plop);
        AddTool(SAW, ToolSaw, Stuff.Metal, 46, 14, Sounds.Tap.Metal);
        AddTool(BRUSH, ToolBrush, Stuff.Wood, 124, 150, Sounds.Tap.Rustle);

        void AddTool(int tool, Picture look, Stuff stuff, float hookX, float tilt, SoundAsset atWork)
        {
            Toy toy = board.ToolHook(hookX, -108).Take(Toy.Loose(look, stuff)).OfKind(_toolKinds[tool]).Hangs();
            toy.TiltsAt(_work, tilt, atWork);
        }
    }

    /// <param name="x">So that toys of different rubbish come to stand side by side.</param>
    private static Asset<GameObject> Made(Picture look, SoundAsset voice, float x) => Toy.Template($"Made {look.Path}", () =>
    {
        Toy toy = Toy.Loose(look, Stuff.Plastic).Says(voice).MadeOnce();
        toy.Transform.LocalXY = Board.Offset(x, 0);
        return toy;
    });
}
