using Content.Beauty;
using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Rides;
using Content.Toys;
using Content.Vehicles;
using static Content.Pictures.Garage;

namespace Content;

/// <summary>The tools on their hooks, in drawers and on the bench, and the toys and paints on the garage's floor.</summary>
internal static class GarageWorkshop
{
    private static readonly ToyKind _tyre = new(Tyre, Stuff.Ball, Height: 0, Sounds.Tap.Boing)
    {
        SetUp = toy => toy.TakesPlug(CarCare.NozzleTag, y: -46, Sounds.Garage.Pump).MendsCars().Rolls().Tapped.Hops(),
    };

    private static readonly Asset<GameObject> _spare = _tyre.Template("Spare tyre");

    public static void AddWorkshop(this Stage room)
    {
        room.AddOrnament(Poster, 806, 196).Pressed().Swings(degrees: 5).Sounds(Sounds.Vehicle.Honk);
        room.AddToolBoard(500, 270);
        room.AddWorkbench(500, 604);
        room.AddTrolley(800, 612);
        room.AddTyrePile(3590, 712);
    }

    public static void AddGarageToys(this Stage room)
    {
        AddWheelChange(room, 430, 738);
        room.AddWashBucket(640, 716);
        AddCarRace(room, 1440, 740);
        AddPaints(room, 2170, 742);

        room.AddToy(HouseholdThings.FireExtinguisher, 1932, 640);

        // A board on wheels, on which a mechanic lies under a car.
        room.AddToy(Creeper, Stuff.Wood, 3330, 722).HasInside(look => look.AddSeat(10, -34, width: 220)).Bulky()
            .TakesItsRiderAlong(Sounds.Handling.Rolling).SoundsWhenTapped(Sounds.Tap.Spin);
        room.AddToy(Cone, Stuff.Plastic, 3672, 738).WornAsHat(width: 100).SoundsWhenTapped(Sounds.Toy.PartyHorn);
    }

    private static void AddWheelChange(Stage room, float x, float y)
    {
        room.AddToy(_tyre, x - 62, y - 10);
        room.AddToy(Jack, Stuff.Metal, x + 14, y).SoundsWhenTapped(Sounds.Cellar.Ratchet).MendsCars();
    }

    /// <summary>Adds four toy cars that race towards a cone.</summary>
    private static void AddCarRace(Stage room, float x, float y)
    {
        room.AddToy(ToyCamper, Stuff.Wood, x - 146, y - 34).Rolls().CarriesADoll().ReactsToTools();
        room.AddToy(ToyPickup, Stuff.Wood, x - 84, y).Rolls().CarriesADoll().ReactsToTools();
        room.AddToy(ToyBug, Stuff.Wood, x - 22, y - 28).Rolls().CarriesADoll().ReactsToTools();
        room.AddToy(ToyRacer, Stuff.Wood, x + 58, y - 6).Rolls().CarriesADoll().ReactsToTools();
        room.AddToy(Cone, Stuff.Plastic, x + 140, y - 18).WornAsHat(width: 100).SoundsWhenTapped(Sounds.Toy.PartyHorn);
    }

    /// <summary>Adds the pots of paint, in rows on a stained sheet. Each row begins half a pot further right.</summary>
    private static void AddPaints(Stage room, float x, float y)
    {
        const int POTS_IN_ROW = 4;
        const float POT_SPACING = 56;
        const float ROW_SPACING = 36;

        room.AddRug(Pictures.Studio.PaintWallSheet, x + 98, y - ROW_SPACING);
        foreach ((int i, Toy paint) in CarCare.NewPaints().Index())
        {
            int row = i / POTS_IN_ROW;
            int column = i % POTS_IN_ROW;
            room.AddToy(paint, x + POT_SPACING * (column + row / 2f), y + ROW_SPACING * (row - 1));
        }
    }

    /// <summary>Adds a bucket with a sponge, out of which a rubber duck peeks.</summary>
    private static void AddWashBucket(this Stage room, float x, float y) =>
        room.AddToy(Buckets.Bucket, x, y).HidesAnimal(Pictures.Bathroom.DuckClean, Sounds.Toy.Squeak, height: 56, y: -34)
            .Inside.AddToy(Sponges.Sponge);

    /// <summary>Adds a board with two rows of hooks for tools and work clothes.</summary>
    private static void AddToolBoard(this Stage room, float x, float y)
    {
        const float FIRST_HOOK_X = -140;
        const float HOOK_SPACING = 56;
        const float UPPER_ROW_Y = -56;
        const float LOWER_ROW_Y = 32;

        Piece board = room.AddGroup("Tool board", x, y).Layers(ToolBoard).WobblesWhenPressed(Sounds.Tap.Wood);
        Toy[] upperRow =
        [
            LeakingPipes.Wrench.New().MendsCars(),
            NewTool(Icons.Hammer, height: 56, Sounds.Tap.Wood),
            NewTool(Icons.Screwdriver, height: 52, Sounds.Tap.Spin),
            NewTool(Icons.CarpentrySaw, height: 50, Sounds.House.Scrub),
            NewTool(Icons.Clamp, height: 50, Sounds.Cellar.Ratchet),
        ];
        foreach ((int i, Toy tool) in upperRow.Index()) board.AddToolHook(HookX(i), UPPER_ROW_Y).AddToy(tool);
        board.AddToolHook(HookX(1), LOWER_ROW_Y).AddClothing(Clothes.Goggles);
        board.AddToolHook(HookX(2), LOWER_ROW_Y).AddToy(Torches.Torch).MendsCars();
        board.AddToolHook(HookX(3), LOWER_ROW_Y).AddClothing(Clothes.SafetyVest);
        board.AddToolHook(HookX(4), LOWER_ROW_Y).AddClothing(Clothes.Glove);
        board.AddToolHook(HookX(5), UPPER_ROW_Y).AddToy(Icons.Gear, Stuff.Metal, height: 44)
            .SoundsWhenTapped(Sounds.Tap.Spin).Tapped.Spins();
        board.AddToolHook(HookX(5), LOWER_ROW_Y);

        static float HookX(int column) => FIRST_HOOK_X + column * HOOK_SPACING;
    }

    private static Toy NewTool(Picture picture, float height, SoundAsset sound) =>
        Toy.FromPicture(picture, Stuff.Metal, height).HangsOnHooks().GrippedAt(height / 4, -height / 4).SoundsWhenTapped(sound).MendsCars();

    /// <summary>Adds the workbench with two drawers, a vice, and more tools on top.</summary>
    private static void AddWorkbench(this Stage room, float x, float y)
    {
        const float TOP_Y = -134;

        Piece bench = room.AddFurniture("Workbench", x, y, shadowRadius: 190);
        bench.Put(Workbench).WobblesWhenPressed(Sounds.Tap.Wood);

        bench.AddDrawer(BenchDrawerClosed, BenchDrawerOpenBack, BenchDrawerOpenFront, x: -84, y: -78, inside: drawer =>
            drawer.AddToy(WashingMachines.Cloth, 0));
        bench.AddDrawer(BenchDrawerClosed, BenchDrawerOpenBack, BenchDrawerOpenFront, x: 84, y: -78, isOpen: true, inside: drawer =>
        {
            drawer.AddToy(HouseholdThings.NutAndBolt, -24);
            drawer.AddToy(HouseholdThings.Ruler, 20);
        });

        AddVice(bench, -120, TOP_Y);
        Surface top = bench.AddShelf(left: -70, right: 176, TOP_Y);
        top.AddToy(ToyInstruments.Radio, -30);
        top.AddToy(OilCan, Stuff.LightMetal, 52).SoundsWhenTapped(Sounds.Tap.Plop).MendsCars().Tapped.Puffs(Puff.Drops, 50, -60);
        top.AddToy(Bags.Toolbox, 132).Inside.AddToy(NewTool(Icons.Wrench, height: 50, Sounds.Cellar.Ratchet));
    }

    /// <summary>Adds a vice that holds one thing. A finger pulls its jaw open and shut.</summary>
    private static void AddVice(Piece bench, float x, float y)
    {
        Piece vice = bench.AddGroup("Vice", x, y).Layers(ViceBody);
        vice.AddSpot(-6, -16, SocketTagValues.SHELF);
        Piece jaw = vice.Put(ViceJaw, -8);
        vice.AddSwitch().Moves(jaw, x: 16, y: 0).PulledAlong(Vector2.UnitX, vice)
            .PlaysDoorSounds(new DoorSounds(Sounds.Cellar.Ratchet, Sounds.Cellar.Ratchet));
    }

    /// <summary>Adds a trolley with three drawers of tools, and a helmet and a battery on top.</summary>
    private static void AddTrolley(this Stage room, float x, float y)
    {
        Piece trolley = room.AddFurniture("Tool trolley", x, y, shadowRadius: 84);
        trolley.Put(TrolleyBody).WobblesWhenPressed(Sounds.Tap.Rattle);
        Surface top = trolley.AddShelf(left: -74, right: 74, y: -198);
        top.AddToy(WorkHelmet, Stuff.Plastic, -34).WornAsHat(width: 160);
        top.AddToy(CarBattery, Stuff.Plastic, 36).TakesPlug(CarCare.PlugTag, y: -46, Sounds.Toy.Robot).FitsInto(CarCare.PlugTag);
        trolley.AddTrolleyDrawer(-136, drawer => drawer.AddToy(Cosmetics.Plaster).MendsCars());
        trolley.AddTrolleyDrawer(-84, isOpen: true, inside: drawer =>
        {
            drawer.AddToy(NewTool(Icons.Wrench, height: 50, Sounds.Cellar.Ratchet), -22);
            drawer.AddToy(NewTool(Icons.Screwdriver, height: 48, Sounds.Tap.Spin), 20);
        });
        trolley.AddTrolleyDrawer(-32, drawer => drawer.AddToy(Foods.Banana, height: 34));
    }

    private static void AddTrolleyDrawer(this Piece trolley, float y, Action<Holder> inside, bool isOpen = false) =>
        trolley.AddDrawer(TrolleyDrawerClosed, TrolleyDrawerOpenBack, TrolleyDrawerOpenFront, inside, isOpen, y: y);

    /// <summary>Adds a pile of tyres, out of which a touch takes a new one. Somebody can hide in it.</summary>
    private static void AddTyrePile(this Stage room, float x, float y)
    {
        Piece pile = room.AddFurniture("Tyre pile", x, y, shadowRadius: 64).Layers(TyrePileBack);
        Holder hole = pile.AddContainer(0, -70, width: 90);
        hole.AddToy(CuddlyToys.Cat);
        hole.AddHidingPlaceAmongThings(0, 24, bottom: 14);
        pile.Put(TyrePileFront).TouchArea(0, -38, width: 110, height: 76).Dispenses(_spare).Wobbles(pile).Sounds(Sounds.Tap.Boing);
    }
}
