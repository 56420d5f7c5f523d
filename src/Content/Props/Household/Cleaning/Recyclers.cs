using Content.Art;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Cellar;
using RecyclePack = Framework.Custom.RecyclingMachine.RecyclePack;

namespace Content.Household;

/// <summary>Old into new: what is thrown into the funnel comes out of the hatch as something else.</summary>
public static class Recyclers
{
    private const float WORKS_FOR = 1.6f; // seconds
    private const float ONE_TICK = 0.01f; // seconds

    public static readonly Asset<KeyTag> CanKind = Tags.DefineKind("Empty can");
    public static readonly Asset<KeyTag> BottleKind = Tags.DefineKind("Empty bottle");
    public static readonly Asset<KeyTag> CartonKind = Tags.DefineKind("Empty carton");

    /// <summary>What it takes, for a heap that refills.</summary>
    public static readonly Asset<GameObject> Can = Empty(RubbishCan, Stuff.LightMetal, CanKind);
    public static readonly Asset<GameObject> Bottle = Empty(RubbishBottle, Stuff.Plastic, BottleKind);
    public static readonly Asset<GameObject> Carton = Empty(RubbishCarton, Stuff.Paper, CartonKind);

    /// <summary>For such rubbish as a toy bench can use, too.</summary>
    public static readonly Asset<SocketTag> Recyclable = SocketTagValues.DefineTag("RECYCLABLE");

    private static readonly Asset<SocketTag> _made = SocketTagValues.DefineTag("RECYCLED");

    private static readonly Asset<GameObject> _bell = Product(NewBell, Stuff.Metal, Sounds.Bell.Hand);
    private static readonly Asset<GameObject> _vase = Product(NewVase, Stuff.Glass, Sounds.Tap.Glass);
    private static readonly Asset<GameObject> _notebook = Product(NewNotebook, Stuff.Book, Sounds.House.Page);
    private static readonly Asset<GameObject> _plant = Product(Flowers.PottedPlant);
    private static readonly Asset<GameObject> _yarn = Product(Playthings.Yarn);
    private static readonly Asset<GameObject> _crayon = Product(ArtSupplies.Crayon);

    // What is swept up from a floor becomes something new as well.
    private static readonly (Picture Old, Asset<GameObject> New)[] _recipes =
    [
        (RubbishCan, _bell), (RubbishBottle, _vase), (RubbishCarton, _notebook), (RubbishPaper, _notebook), (RubbishWrapper, _notebook),
        (RubbishCore, _plant), (RubbishCrumbs, _plant), (RubbishFluff, _yarn), (RubbishCrayon, _crayon),
    ];

    public static void AddRecycler(this Stage room, float x, float y)
    {
        Piece recycler = room.Stand("Recycler", x, y, shadow: 160).Layers(RecyclerBack);
        Holder funnel = new Holder(recycler.Thing("Funnel", -66, -258), Board.Box(0, -50, 170, 150), Recyclable, Rubbish.Tag)
            .ByTheFoot().Sounding(Sounds.Handle.Bin);
        recycler.Layers(RecyclerInside);
        Piece large = recycler.Put(RecyclerGearLarge, -80, -136);
        Piece small = recycler.Put(RecyclerGearSmall, -39, -108);
        recycler.Layers(RecyclerGlass);
        Holder tray = new Holder(recycler.Thing("Tray", 70, -42), Board.Box(0, 0, 10, 10), _made).ByTheFoot().ClosedToFingers();
        tray.Socket.receiveData.snapDuration = ONE_TICK; // or the new thing would be seen to fly there across the room
        recycler.Layers(RecyclerBody).Answers(Sounds.Tap.Metal);
        recycler.Shelf(24, 138, -236);

        RecyclingMachine machine = recycler.Add<RecyclingMachine>();
        machine.recyclableItemsSocket = funnel.Socket;
        machine.socketToSpawn = tray.Socket;
        machine.recyclePacks =
            [.. _recipes.Select(recipe => new RecyclePack { recyclableName = recipe.Old.Value.Name, result = recipe.New.Value })];
        recycler.When(machine.OnItemRecycled).Does(machine.TyToDestroyRecycledItem);

        // Behind the hatch the new thing waits until the gears have done their work.
        Piece lamps = recycler.Put(RecyclerLight1).Glowing();
        Piece shut = recycler.Put(RecyclerFlapClosed);
        Piece open = recycler.Put(RecyclerFlapOpen);
        Switch working = recycler.Switch().Spins(large, secondsPerTurn: 1.5f).Spins(small, secondsPerTurn: -1)
            .Loops(Sounds.Kitchen.Blender, 0.5f).Flickers(lamps, 0.15f, RecyclerLight1, RecyclerLight2, RecyclerLight3);
        Switch hatch = recycler.Switch().FlippedBy(shut, open).Opens(shut, open, DoorSounds.Lid);
        recycler.When(machine.OnRecyclableItemReceived).TurnsOff(hatch).TurnsOn(working).Wobbles();
        working.Lasts(WORKS_FOR).TurnsOn(hatch).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, 70, -80);
        tray.Emptied.TurnsOff(hatch);
    }

    /// <summary>A crate in which there is always a can, a bottle and a carton.</summary>
    public static void AddRubbishCrate(this Stage room, float x, float y)
    {
        const float SIZE = 2.1f;
        const float SPACING = 52;
        const float BOTTOM = -22;

        Piece crate = room.Stand("Rubbish crate", x, y, shadow: 96).Answers(Sounds.Tap.Rattle);
        crate.Put(Pictures.Shop.CrateBack).Scaled(SIZE);
        crate.Refills(-SPACING, BOTTOM, Can);
        crate.Refills(0, BOTTOM, Bottle);
        crate.Refills(SPACING, BOTTOM, Carton);
        crate.Put(Pictures.Shop.CrateFront).Scaled(SIZE);
    }

    private static Asset<GameObject> Empty(Picture look, Stuff stuff, Asset<KeyTag> kind) =>
        Toy.Template($"Rubbish {look.Path}", () => Toy.Loose(look, stuff).OfKind(kind).Tagged(Recyclable));

    private static Asset<GameObject> Product(Picture look, Stuff stuff, SoundAsset voice) => Product(new ToyKind(look, stuff, 0, voice));

    private static Asset<GameObject> Product(ToyKind kind) =>
        Toy.Template($"Recycled {kind.Look.Path}", () => kind.New().Tagged(_made).MadeOnce());
}
