using static Content.Pictures.Cellar;
using Tutorial = Framework.Custom.RecyclingManufacture.ManufactureTutorials.Tutorial;

namespace Content.Household;

/// <summary>
/// A workbench on which rubbish becomes toys. A child puts a can, a bottle or a carton on its mat, and holds two tools over it. Cards on
/// the wall show which two tools belong together.
/// </summary>
public static class ToyBenches
{
    // Heights of what hangs on the wall, in pixels from the bench's foot.
    private const float TOOL_BOARD_Y = -166;
    private const float RECIPE_CARDS_Y = -532;

    // Positions in pixels from the bench's foot.
    private const float TOP_Y = -122;
    private const float MAT_X = -72;
    private const float NEW_TOYS_X = 66;

    // Where a new toy appears, by the rubbish that it was made of. Positions in pixels from NEW_TOYS_X.
    private const float CAN_TOY_X = -40;
    private const float BOTTLE_TOY_X = 8;
    private const float CARTON_TOY_X = 58;

    private const float SECONDS_BETWEEN_TOOLS = 0.3f; // so that one tool isn't counted twice
    private const float WORKING_SECONDS = 3;

    // The kinds of tools.
    private static readonly Asset<KeyTag> _hammer = Tags.DefineKind("Hammer");
    private static readonly Asset<KeyTag> _glue = Tags.DefineKind("Glue");
    private static readonly Asset<KeyTag> _saw = Tags.DefineKind("Saw");
    private static readonly Asset<KeyTag> _brush = Tags.DefineKind("Brush");
    private static readonly Asset<KeyTag>[] _tools = [_hammer, _glue, _saw, _brush];

    private static readonly Recipe[] _recipes =
    [
        new(Recipe1, _hammer, _glue)
        {
            Can = Made(ToyCanRobot, Sounds.Toy.Robot, CAN_TOY_X),
            Bottle = Made(ToyBottleRocket, Sounds.Toy.Rocket, BOTTLE_TOY_X),
            Carton = Made(ToyCartonCastle, Sounds.ToyMusic.Trumpet, CARTON_TOY_X),
        },
        new(Recipe2, _saw, _brush)
        {
            Can = Made(ToyCanDrum, Sounds.ToyMusic.Drum, CAN_TOY_X),
            Bottle = Made(ToyBottleBoat, Sounds.Vehicle.ShipHorn, BOTTLE_TOY_X),
            Carton = Made(ToyCartonCar, Sounds.Vehicle.CarHorn, CARTON_TOY_X),
        },
        new(Recipe3, _glue, _brush)
        {
            Can = Made(ToyCanPencils, Sounds.Tap.Rattle, CAN_TOY_X),
            Bottle = Made(ToyBottlePig, Sounds.Animal.Pig, BOTTLE_TOY_X),
            Carton = Made(ToyCartonBirdhouse, Sounds.Animal.Bird, CARTON_TOY_X),
        },
    ];

    /// <summary>What comes out of the bench's drawer.</summary>
    private static readonly Asset<GameObject>[] _oddsAndEnds =
    [
        HouseholdThings.NutAndBolt.Template("Nut and bolt"),
        HouseholdThings.Thread.Template("Spool of thread"),
        HouseholdThings.Magnet.Template("Drawer magnet"),
    ];

    private static readonly Asset<SocketTag> _workTag = SocketTagValues.DefineTag("WORKPIECE"); // of the area in which tools work

    /// <summary>A cloud that hides the work while a toy is made.</summary>
    private static readonly Puff _cloud = new("Work cloud", new(WorkCloud1, WorkCloud2, WorkCloud3)
    {
        Count = 3,
        Size = 2.3f,
        Speed = 0.05f,
        Seconds = WORKING_SECONDS,
        Sizes = [(0, 0.2f), (0.1f, 0.9f), (0.5f, 1), (1, 1)], // shares of the time, and of the size
    });

    /// <summary>Adds the bench with its foot at this position, and a board with the tools and the cards above it.</summary>
    public static void AddToyBench(this Stage room, float x, float y)
    {
        room.AddToolBoard(x, y + TOOL_BOARD_Y);
        room.AddRecipeCards(x, y + RECIPE_CARDS_Y);

        Piece bench = room.AddFurniture("Toy bench", x, y, shadowRadius: 180).Layers(Bench).WobblesWhenPressed(Sounds.Tap.Wood);
        bench.AddGroup("Drawer", 80, -72).TouchArea(0, 0, width: 116, height: 68)
            .Dispenses(_oddsAndEnds).Sounds(Sounds.Door.DrawerOpen);
        bench.AddShelf(left: -176, right: 176, y: TOP_Y - 4);
        Piece glow = bench.Put(BenchMatGlow, MAT_X, TOP_Y).IgnoredByFingers();
        bench.Put(BenchMat, MAT_X, TOP_Y);

        // The mat has room for one piece of rubbish.
        Holder mat = new Holder(bench.AddGroup("Mat", MAT_X, TOP_Y - 6), Board.Box(0, -40, width: 170, height: 170), Recyclers.Recyclable)
            .HoldsByTheFoot().DropsOldestWhenFull().ShowsWhileHeldOver(glow);
        bench.AddMachine(mat);
    }

    /// <summary>Adds the component that makes toys of the rubbish on the mat.</summary>
    private static void AddMachine(this Piece bench, Holder mat)
    {
        Piece newToys = bench.AddGroup("Made", NEW_TOYS_X, TOP_Y - 40);
        RecyclingManufacture machine = newToys.Add<RecyclingManufacture>();

        // The area in which tools work lies low, so that it doesn't reach the tools that hang on the wall.
        Holder work = bench.AddHoverZone("Work", Board.Box(0, -16, width: 150, height: 74), _workTag, MAT_X, TOP_Y);
        machine.recyclablesSocket = mat.Socket;
        machine.toolsZone = work.Zone;
        machine.toolsKeys = [.. _tools.Select(kind => kind.Value)];

        // The toys of each recipe have to be in the order of these kinds of rubbish. Saves call a recipe a tutorial.
        machine.recyclableKeys = [Recyclers.CanKind, Recyclers.BottleKind, Recyclers.CartonKind];
        machine.tutorial.tutorialsByFinalProducts =
        [
            .. _recipes.Select(recipe => new Tutorial
            {
                toolsIndexes = [Array.IndexOf(_tools, recipe.FirstTool), Array.IndexOf(_tools, recipe.SecondTool)],
                finalProducts = [recipe.Can, recipe.Bottle, recipe.Carton],
            }),
        ];
        machine.zoneCoolDown = SECONDS_BETWEEN_TOOLS;
        machine.timeToRecicleItem = WORKING_SECONDS;
        machine.goodToolClip = Sounds.Puzzle.Handiwork;
        machine.badToolClip = Sounds.Puzzle.Wrong;
        machine.recycleItemEntity = _cloud.AddTo(bench.AddGroup("Cloud", (MAT_X + NEW_TOYS_X) / 2, TOP_Y - 40));
    }

    /// <summary>Adds three cards side by side, of which the middle one is at this position.</summary>
    private static void AddRecipeCards(this Stage room, float x, float y)
    {
        const float SPACING = 126; // pixels
        const int MIDDLE_CARD = 1; // the index of the recipe

        foreach ((int i, Recipe recipe) in _recipes.Index())
            room.AddGroup("Recipe", x + SPACING * (i - MIDDLE_CARD), y).Layers(recipe.Card).WobblesWhenPressed(Sounds.Tap.Rustle);
    }

    /// <summary>Adds a board on the wall, on which the tools hang.</summary>
    private static void AddToolBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddGroup("Tool board", x, y).Layers(ToolBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        board.AddTool(_hammer, ToolHammer, Stuff.Metal, hookX: -124, tilt: 50, Sounds.Tap.Wood);
        board.AddTool(_glue, ToolGlue, Stuff.Plastic, hookX: -44, tilt: 120, Sounds.Tap.Plop);
        board.AddTool(_saw, ToolSaw, Stuff.Metal, hookX: 46, tilt: 14, Sounds.Tap.Metal);
        board.AddTool(_brush, ToolBrush, Stuff.Wood, hookX: 124, tilt: 150, Sounds.Tap.Rustle);
    }

    /// <summary>Hangs a tool on the board.</summary>
    /// <param name="tilt">How far the tool tilts at work, in degrees.</param>
    /// <param name="atWork">The sound of the tool at work.</param>
    private static void AddTool(this Piece board, Asset<KeyTag> kind, Picture look, Stuff stuff, float hookX, float tilt, SoundAsset atWork)
    {
        Toy toy = board.AddToolHook(hookX, -108).AddToy(Toy.FromPicture(look, stuff)).OfKind(kind).HangsOnHooks();
        toy.TiltsAt(_workTag, tilt, atWork);
    }

    /// <summary>Makes the template of a toy that the bench makes.</summary>
    /// <param name="voice">The sound of the toy at a tap.</param>
    /// <param name="x">Where the toy appears, in pixels from NEW_TOYS_X.</param>
    private static Asset<GameObject> Made(Picture look, SoundAsset voice, float x) => Toy.Template($"Made {look.Path}", () =>
    {
        Toy toy = Toy.FromPicture(look, Stuff.Plastic).SoundsWhenTapped(voice).NeverComesBack();
        toy.Transform.LocalXY = Board.Offset(x, 0); // a copy of the template keeps this position among the new toys
        return toy;
    });

    /// <summary>What two tools make of rubbish.</summary>
    /// <param name="Card">The card on the wall that shows the two tools.</param>
    private sealed record Recipe(Picture Card, Asset<KeyTag> FirstTool, Asset<KeyTag> SecondTool) : IHasAssets
    {
        /// <summary>The template of the toy that is made of a can.</summary>
        public required Asset<GameObject> Can { get; init; }

        /// <summary>The template of the toy that is made of a bottle.</summary>
        public required Asset<GameObject> Bottle { get; init; }

        /// <summary>The template of the toy that is made of a carton.</summary>
        public required Asset<GameObject> Carton { get; init; }

        IEnumerable<Asset> IHasAssets.Assets => [Can, Bottle, Carton];
    }
}
