using Content.Beauty;
using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Toys;
using Content.Vehicles;
using static Content.Pictures.Garage;

namespace Content;

/// <summary>The workshop at the left end of the garage: tools on hooks, in drawers and on the bench.</summary>
/// <remarks>Positions are pixels from the upper left corner of the garage; those of parts count from the foot of their furniture.</remarks>
internal static class GarageWorkshop
{
    public static void AddWorkshop(this Stage room)
    {
        room.AddOrnament(Poster, 806, 196).Pressed().Swings(degrees: 5).Sounds(Sounds.Vehicle.Honk);
        room.AddToolBoard(500, 270);
        room.AddWorkbench(500, 604);
        room.AddTrolley(800, 612);
        room.AddTyrePile(3590, 712);
    }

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
        foreach ((int column, Toy tool) in upperRow.Index()) board.AddToolHook(HookX(column), UPPER_ROW_Y).AddToy(tool);
        board.AddToolHook(HookX(1), LOWER_ROW_Y).AddClothing(Clothes.Goggles);
        board.AddToolHook(HookX(2), LOWER_ROW_Y).AddToy(Torches.Torch).MendsCars();
        board.AddToolHook(HookX(3), LOWER_ROW_Y).AddClothing(Clothes.SafetyVest);
        board.AddToolHook(HookX(4), LOWER_ROW_Y).AddClothing(Clothes.Glove);

        // The last column. Its lower hook is free.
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
            .PlaysDoorSounds(new DoorSounds(Sounds.Cellar.Ratchet));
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
}
