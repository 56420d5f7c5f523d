using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Shops;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>The greenhouse, the shed with its tools, and the wheelbarrow.</summary>
/// <remarks>
/// Positions on each of them are pixels to the right and down, from the middle of its foot. Parts are drawn in the order in which they are
/// added.
/// </remarks>
internal static class GardenShed
{
    /// <summary>Adds the greenhouse with potted plants on its shelves, and the person who waters them.</summary>
    public static void AddGreenhouse(this Stage room, float x, float y)
    {
        const float LOWER_SHELF_Y = -114;
        const float UPPER_SHELF_Y = -242;

        Piece house = room.AddFurniture("Greenhouse", x, y, shadowRadius: 250).Layers(GreenhouseBack).IgnoredByLamps();
        Surface left = house.AddShelf(left: -222, right: -92, LOWER_SHELF_Y);
        Surface right = house.AddShelf(left: 92, right: 222, LOWER_SHELF_Y);
        left.AddToy(Flowers.PottedPlant, -184);
        left.AddPotted(Icons.Cactus, -118, height: 50).SoundsWhenTapped(Sounds.Magic.Oops);
        right.AddPotted(Icons.Sunflower, 194, height: 54);
        house.AddShelf(left: -200, right: -92, UPPER_SHELF_Y).AddPotted(Icons.Tulip, -156, height: 50);
        Surface upperRight = house.AddShelf(left: 92, right: 200, UPPER_SHELF_Y);
        upperRight.AddPotted(Icons.Blossom, 128, height: 46);
        upperRight.AddPotted(Icons.Seedling, 182, height: 46);
        house.AddLampInside(y: -330, size: 0.8f);
        house.Layers(GreenhouseFront).AddSnowOnRoof(left: -246, right: 246, eavesY: -372, ridgeY: -496)
            .WobblesWhenPressed(Sounds.Tap.Glass);
        house.AddHook(0, -452).AddToy(NightLights.PaperLantern);

        room.AddPerson(Cast.Grandpa, x, y + 14).Holds(FlowerBeds.NewWateringCan());
    }

    /// <summary>Adds the shed, with tools behind its door and room to hide.</summary>
    public static void AddShed(this Stage room, float x, float y)
    {
        const float HOOK_Y = -226;

        Piece shed = room.AddFurniture("Shed", x, y, shadowRadius: 150);
        Switch open = shed.AddDoor(ShedClosed, ShedOpen, isOpen: true, sounds: new(Sounds.Door.Open, Sounds.Door.Close));
        Piece tools = shed.AddGroup("Tools"); // in front of the picture of the open shed, which shows its back wall
        open.Shows(tools);
        Surface bench = tools.AddShelf(left: -76, right: 76, y: -96);
        bench.AddToy(Buckets.Bucket, -36);
        bench.AddToy(Icons.Hammer, Stuff.Metal, 20, height: 44).HangsOnHooks();
        tools.AddToolHook(-58, HOOK_Y).AddClothing(Clothes.GardenGloves.Right);
        tools.AddToolHook(-14, HOOK_Y).AddClothing(Clothes.GardenGloves.Left);
        tools.AddToolHook(23, HOOK_Y); // free
        tools.AddToolHook(60, HOOK_Y).AddToy(Torches.Torch);
        tools.AddHidingPlace(0, -64);
        shed.AddSnowOnRoof(left: -166, right: 166, eavesY: -268, ridgeY: -396);
    }

    /// <summary>Adds a wheelbarrow. It takes along its load, whoever sits in it, and whoever stands at its handles.</summary>
    public static void AddWheelbarrow(this Stage room, float x, float y)
    {
        Toy barrow = room.AddToy(WheelbarrowBack, Stuff.Metal, x, y).Named("Wheelbarrow").PushedAt(x: -142)
            .Carries(WheelbarrowFront, bottom: -84, SocketBase.UNLIMITED);
        Piece wheel = barrow.Look.Put(WheelbarrowWheel, 62, -25);
        barrow.Refit(); // so that the touch area covers the wheel
        barrow.Bulky().SoundsWhenTapped(Sounds.Door.Gate).PickedUp.Spins(wheel, turns: 4, seconds: 2);

        Holder load = barrow.Inside.TakesOnly(SocketTagValues.SHELF);
        load.AddToy(Foods.Watermelon, -34);
        load.AddToy(Foods.Carrot, 34);
        load.AddHidingPlaceAmongThings(-10, 2, width: 150, bottom: 34);
    }

    /// <summary>Adds a plant in a flower pot, which wants to be watered.</summary>
    /// <param name="height">Height of the plant without its pot, in pixels.</param>
    private static Toy AddPotted(this Surface shelf, Picture plant, float x, float height)
    {
        const float SOIL_Y = -24;

        return shelf.AddToy($"Potted {plant.Value.Name}", Stuff.Plant, x, 0, look =>
        {
            look.Put(plant, 0, SOIL_Y).ScaledToHeight(height);
            look.Put(FlowerPot);
        }).Thirsty();
    }
}
