using Content.Art;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Cellar;
using RecyclePack = Framework.Custom.RecyclingMachine.RecyclePack;

namespace Content.Household;

/// <summary>
/// A machine that makes new things of rubbish. A child throws a can into its funnel, the gears turn, and a bell comes out of its hatch.
/// There is also a crate that never runs out of rubbish.
/// </summary>
public static class Recyclers
{
    private const float WORKING_SECONDS = 1.6f;
    private const float INSTANTLY = 0.01f; // seconds: a thing that takes so long to arrive is never seen on its way

    // Kinds by which a toy bench knows this rubbish, too.
    public static readonly Asset<KeyTag> CanKind = Tags.DefineKind("Empty can");
    public static readonly Asset<KeyTag> BottleKind = Tags.DefineKind("Empty bottle");
    public static readonly Asset<KeyTag> CartonKind = Tags.DefineKind("Empty carton");

    // Templates of the rubbish in the crate.
    public static readonly Asset<GameObject> Can = EmptyContainer(RubbishCan, Stuff.LightMetal, CanKind);
    public static readonly Asset<GameObject> Bottle = EmptyContainer(RubbishBottle, Stuff.Plastic, BottleKind);
    public static readonly Asset<GameObject> Carton = EmptyContainer(RubbishCarton, Stuff.Paper, CartonKind);

    /// <summary>The tag of rubbish from the crate. Both this machine and a toy bench take it.</summary>
    public static readonly Asset<SocketTag> Recyclable = SocketTagValues.DefineTag("RECYCLABLE");

    /// <summary>The tag of things that this machine has made.</summary>
    private static readonly Asset<SocketTag> _made = SocketTagValues.DefineTag("RECYCLED");

    private static readonly Asset<GameObject> _bell = Product(Pictures.Cellar.NewBell, Stuff.Metal, Sounds.Bell.Hand);
    private static readonly Asset<GameObject> _vase = Product(Pictures.Cellar.NewVase, Stuff.Glass, Sounds.Tap.Glass);
    private static readonly Asset<GameObject> _notebook = Product(Pictures.Cellar.NewNotebook, Stuff.Book, Sounds.House.Page);
    private static readonly Asset<GameObject> _plant = Product(Flowers.PottedPlant);
    private static readonly Asset<GameObject> _yarn = Product(Playthings.Yarn);
    private static readonly Asset<GameObject> _crayon = Product(ArtSupplies.Crayon);

    /// <summary>
    /// What becomes of which rubbish, both from the crate and from the floor. The machine knows rubbish by the name of its picture.
    /// </summary>
    private static readonly (Picture Rubbish, Asset<GameObject> Product)[] _recipes =
    [
        (RubbishCan, _bell), (RubbishBottle, _vase), (RubbishCarton, _notebook), (RubbishPaper, _notebook), (RubbishWrapper, _notebook),
        (RubbishCore, _plant), (RubbishCrumbs, _plant), (RubbishFluff, _yarn), (RubbishCrayon, _crayon),
    ];

    /// <summary>Adds the machine, with its foot at this position.</summary>
    public static void AddRecycler(this Stage room, float x, float y)
    {
        Piece recycler = room.AddFurniture("Recycler", x, y, shadowRadius: 160).Layers(RecyclerBack);
        Holder funnel = recycler.AddFunnel();
        recycler.Layers(RecyclerInside);
        Piece largeGear = recycler.Put(RecyclerGearLarge, -80, -136);
        Piece smallGear = recycler.Put(RecyclerGearSmall, -39, -108);
        recycler.Layers(RecyclerGlass);
        Holder tray = recycler.AddTray();
        recycler.Layers(RecyclerBody).WobblesWhenPressed(Sounds.Tap.Metal);
        recycler.AddShelf(left: 24, right: 138, y: -236);

        RecyclingMachine machine = recycler.AddMachine(funnel, tray);
        recycler.ShowsWork(machine, tray, largeGear, smallGear);
    }

    /// <summary>Adds a crate in which there are always a can, a bottle and a carton, with its foot at this position.</summary>
    public static void AddRubbishCrate(this Stage room, float x, float y)
    {
        const float CRATE_SCALE = 2.1f;
        const float SPACING = 52; // pixels from one piece of rubbish to the next
        const float BOTTOM_Y = -22; // pixels

        Piece crate = room.AddFurniture("Rubbish crate", x, y, shadowRadius: 96).WobblesWhenPressed(Sounds.Tap.Rattle);
        crate.Put(Pictures.Shop.CrateBack).Scaled(CRATE_SCALE);
        crate.AddRefillingSpot(-SPACING, BOTTOM_Y, Can);
        crate.AddRefillingSpot(0, BOTTOM_Y, Bottle);
        crate.AddRefillingSpot(SPACING, BOTTOM_Y, Carton);
        crate.Put(Pictures.Shop.CrateFront).Scaled(CRATE_SCALE);
    }

    /// <summary>Adds the holder for rubbish.</summary>
    private static Holder AddFunnel(this Piece recycler)
    {
        Piece funnel = recycler.AddGroup("Funnel", -66, -258);
        return new Holder(funnel, Board.Box(0, -50, width: 170, height: 150), Recyclable, Rubbish.Tag)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Handling.IntoBin);
    }

    /// <summary>Adds the holder for new things, from which fingers only take.</summary>
    private static Holder AddTray(this Piece recycler)
    {
        Piece point = recycler.AddGroup("Tray", 70, -42);
        Holder tray = new Holder(point, Board.Box(0, 0, width: 10, height: 10), _made).HoldsByTheFoot().ClosedToFingers();
        tray.Socket.receiveData.snapDuration = INSTANTLY;
        return tray;
    }

    /// <summary>
    /// Makes the gears turn and the lamps flash for a while whenever the machine has got rubbish. The new thing is in the tray at once, but
    /// the hatch in front of it stays shut until the gears stop, unless a finger opens it before. It shuts again when the thing was taken
    /// out.
    /// </summary>
    private static void ShowsWork(this Piece recycler, RecyclingMachine machine, Holder tray, Piece largeGear, Piece smallGear)
    {
        Piece lamps = recycler.Put(RecyclerLight1).Glowing();
        Piece shut = recycler.Put(RecyclerFlapClosed);
        Piece open = recycler.Put(RecyclerFlapOpen);
        Switch working = recycler.AddSwitch()
            .Spins(largeGear, secondsPerTurn: 1.5f).Spins(smallGear, secondsPerTurn: -1) // against each other
            .Loops(Sounds.Kitchen.Blender, volume: 0.5f)
            .Animates(lamps, secondsEach: 0.15f, RecyclerLight1, RecyclerLight2, RecyclerLight3);
        Switch hatch = recycler.AddSwitch().FlippedBy(shut, open).Opens(shut, open, DoorSounds.Lid);

        recycler.When(machine.OnRecyclableItemReceived).TurnsOff(hatch).TurnsOn(working).Wobbles();
        Moment isDone = working.TurnsOffAfter(WORKING_SECONDS);
        isDone.TurnsOn(hatch).Sounds(Sounds.Kitchen.Ding).Puffs(Puff.Sparkles, 70, -80);
        tray.ThingLeft.TurnsOff(hatch);
    }

    /// <summary>Adds the component that turns rubbish in the funnel into new things in the tray.</summary>
    private static RecyclingMachine AddMachine(this Piece recycler, Holder funnel, Holder tray)
    {
        RecyclingMachine machine = recycler.Add<RecyclingMachine>();
        machine.recyclableItemsSocket = funnel.Socket;
        machine.socketToSpawn = tray.Socket;
        machine.recyclePacks =
            [.. _recipes.Select(recipe => new RecyclePack { recyclableName = recipe.Rubbish.Value.Name, result = recipe.Product.Value })];

        // Makes the rubbish vanish once the new thing is in the tray. The component doesn't do this by itself. The misspelt name is saved.
        recycler.When(machine.OnItemRecycled).Does(machine.TyToDestroyRecycledItem);
        return machine;
    }

    /// <summary>Makes the template of an empty can, bottle or carton.</summary>
    private static Asset<GameObject> EmptyContainer(Picture look, Stuff stuff, Asset<KeyTag> kind) =>
        Toy.Template($"Rubbish {look.Path}", () => Toy.FromPicture(look, stuff).OfKind(kind).FitsInto(Recyclable));

    /// <summary>Makes the template of a new thing.</summary>
    private static Asset<GameObject> Product(Picture look, Stuff stuff, SoundAsset voice) =>
        Product(new ToyKind(look, stuff, Height: 0, voice));

    private static Asset<GameObject> Product(ToyKind kind) =>
        Toy.Template($"Recycled {kind.Look.Path}", () => kind.New().FitsInto(_made).NeverComesBack());
}
