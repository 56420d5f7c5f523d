using Content.Plants;
using Content.Rides;

namespace Content;

/// <summary>Hay, a bed of vegetables, and the tractor that takes the harvest home.</summary>
internal static class FarmHarvest
{
    public static void AddHay(this Stage room, float x, float y)
    {
        room.AddHayHeap(x, y).Person(FarmPeople.Baby);
        room.AddVegetableBed(x, y + 104, Crop.Tomatoes, null, Crop.Pumpkins);
        room.Take(Crop.Pumpkins.NewSeedBag(), x + 196, y + 84);
        room.Take(Crop.Lollipops.NewSeed(), x - 190, y + 98);
        room.Take(Soils.NewPot(), x - 536, y + 98);
    }

    public static void AddHarvest(this Stage room, float x, float y)
    {
        (Holder driver, Holder passenger, Holder load) = room.AddTractor(x, y);
        driver.Person(FarmPeople.Farmer);
        passenger.Person(FarmPeople.Boy);
        load.Toy(Icons.JackOLantern, Stuff.Plant, -30, high: 66).Says(Sounds.Magic.Oops);
        load.Food(Icons.EarOfCorn, 30, high: 64);
    }
}
