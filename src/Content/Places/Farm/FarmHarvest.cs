using Content.Cooking;
using Content.Household;
using Content.Plants;
using Content.Rides;

namespace Content;

/// <summary>Hay, a bed of vegetables, and the tractor that takes the harvest home.</summary>
internal static class FarmHarvest
{
    public static void AddHayAndVegetables(this Stage room, float x, float y)
    {
        room.AddHayHeap(x, y).AddPerson(FarmPeople.Baby);
        room.AddVegetableBed(x, y + 104, Crop.Tomatoes, null, Crop.Pumpkins); // with a free spot in the middle, to sow something
        room.AddToy(Crop.Pumpkins.NewSeedBag(), x + 182, y + 66);
        room.AddToy(Crop.Lollipops.NewSeed(), x - 176, y + 98);
        AddVegetableCrate(room, x - 520, y + 98);
    }

    private static void AddVegetableCrate(Stage room, float x, float y)
    {
        room.AddToy(Soils.Pot, x + 92, y - 18);
        Holder crate = room.AddToy(Baskets.Crate, x, y).Named("Vegetable crate").Inside;
        crate.AddToy(Foods.Carrot, -24);
        crate.AddToy(Foods.LeafyGreen, 20);
        room.AddToy(Foods.RedApple, x - 74, y + 6);
    }

    public static void AddHarvest(this Stage room, float x, float y)
    {
        (Holder driver, Holder passenger, Holder load) = room.AddTractor(x, y);
        driver.AddPerson(FarmPeople.Farmer);
        passenger.AddPerson(FarmPeople.Boy);
        Piece pumpkin = load.AddToy(Icons.JackOLantern, Stuff.Plant, -30, height: 66).SoundsWhenTapped(Sounds.Magic.Oops).Root;
        pumpkin.AtNight().Shows(pumpkin.AddLight(0, -30, size: 0.45f));
        load.AddToy(Foods.EarOfCorn, 30);
        room.AddToy(Foods.EarOfCorn, x - 240, y + 26); // fallen off the trailer
    }
}
