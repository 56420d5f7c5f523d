using Content.Cooking;
using Content.Household;
using Content.Plants;
using Content.Rides;

namespace Content;

/// <summary>Hay, a bed of vegetables, and the tractor that takes the harvest home.</summary>
/// <remarks>
/// Positions are pixels to the right and down, from the upper left corner of the place. Toys on furniture only have an x, which counts from
/// the middle of that.
/// </remarks>
internal static class FarmHarvest
{
    public static void AddHayAndVegetables(this Stage room, float x, float y)
    {
        room.AddHayHeap(x, y).Person(FarmPeople.Baby);
        room.AddVegetableBed(x, y + 104, Crop.Tomatoes, null, Crop.Pumpkins); // with a free spot in the middle, to sow something
        room.Take(Crop.Pumpkins.NewSeedBag(), x + 182, y + 66);
        room.Take(Crop.Lollipops.NewSeed(), x - 176, y + 98);
        AddVegetableCrate(room, x - 520, y + 98);
    }

    private static void AddVegetableCrate(Stage room, float x, float y)
    {
        room.Toy(Soils.Pot, x + 92, y - 18);
        Holder crate = room.Toy(Baskets.Crate, x, y).Named("Vegetable crate").Inside;
        crate.Toy(Foods.Carrot, -24);
        crate.Toy(Foods.LeafyGreen, 20);
        room.Toy(Foods.RedApple, x - 74, y + 6);
    }

    public static void AddHarvest(this Stage room, float x, float y)
    {
        (Holder driver, Holder passenger, Holder load) = room.AddTractor(x, y);
        driver.Person(FarmPeople.Farmer);
        passenger.Person(FarmPeople.Boy);
        Piece pumpkin = load.Toy(Icons.JackOLantern, Stuff.Plant, -30, height: 66).Says(Sounds.Magic.Oops).Root;
        pumpkin.AtNight().Shows(pumpkin.Light(0, -30, size: 0.45f));
        load.Toy(Foods.EarOfCorn, 30);
        room.Toy(Foods.EarOfCorn, x - 240, y + 26); // fallen off the trailer
    }
}
