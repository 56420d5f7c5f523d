using Content.Cooking;
using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Shops;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>Where the gardening is done: greenhouse, shed and wheelbarrow.</summary>
internal static class GardenBeds
{
    public static void AddGreenhouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Greenhouse", x, y, shadow: 250).Layers(GreenhouseBack).BeyondLamps();
        Surface left = house.Shelf(-222, -92, -114);
        Surface right = house.Shelf(92, 222, -114);
        left.Toy(Flowers.PottedPlant, -184);
        left.Potted(Icons.Cactus, -118, high: 50).Says(Sounds.Magic.Oops);
        right.Potted(Icons.Sunflower, 194, high: 54);
        house.Shelf(-200, -92, -242).Potted(Icons.Tulip, -156, high: 50);
        Surface top = house.Shelf(92, 200, -242);
        top.Potted(Icons.Blossom, 128, high: 46);
        top.Potted(Icons.Seedling, 182, high: 46);
        house.LampInside(-330, size: 0.8f);
        house.Layers(GreenhouseFront).SnowOnRoof(-246, 246, -372, -496).Answers(Sounds.Tap.Glass);
        house.Hook(0, -452).Toy(NightLights.PaperLantern);

        room.Person(Cast.Grandpa, x, y + 14).Holds(FlowerBeds.NewWateringCan());
    }

    public static void AddShed(this Stage room, float x, float y)
    {
        Piece shed = room.Stand("Shed", x, y, shadow: 150);
        Switch open = shed.Door(ShedClosed, ShedOpen, isOpen: true, sounds: new(Sounds.Door.Open, Sounds.Door.Close));
        Piece tools = shed.Thing("Tools"); // in front of the open shed's picture, which has the back wall
        open.Shows(tools);
        Surface bench = tools.Shelf(-76, 76, -96);
        bench.Toy(Buckets.Bucket, -36);
        bench.Toy(Icons.Hammer, Stuff.Metal, 20, high: 44).Hangs();
        tools.ToolHook(-58, -226).Clothing(Clothes.GardenGloves.Right);
        tools.ToolHook(-14, -226).Clothing(Clothes.GardenGloves.Left);
        tools.ToolHook(23, -226);
        tools.ToolHook(60, -226).Toy(Torches.Torch);
        tools.HidingPlace(0, -64);
        shed.SnowOnRoof(-166, 166, -268, -396);
    }

    /// <summary>It takes along what is put into it, one person, and whoever stands at its handles.</summary>
    public static void AddWheelbarrow(this Stage room, float x, float y)
    {
        Toy barrow = room.Toy(WheelbarrowBack, Stuff.Metal, x, y).Named("Wheelbarrow").PushedAt(-142)
            .Carries(WheelbarrowFront, bottom: -84, SocketBase.UNLIMITED);
        Piece wheel = barrow.Look.Put(WheelbarrowWheel, 62, -25);
        barrow.Refit().Bulky().Says(Sounds.Door.Gate).PickedUp.Spins(wheel, turns: 4, seconds: 2);

        Holder load = barrow.Inside.Taking(SocketTagValues.SHELF);
        load.Toy(Foods.Watermelon, -34);
        load.Toy(Foods.Carrot, 34);
        load.HidingPlace(-10, 2, width: 150, bottom: 34);
    }

    private static Toy Potted(this Surface shelf, Picture plant, float x, float high) =>
        shelf.Toy($"Potted {plant.Value.Name}", Stuff.Plant, x, 0, look =>
        {
            look.Put(plant, 0, -24).High(high);
            look.Put(FlowerPot);
        }).Thirsty();
}
