using Content.Household;

namespace Content;

/// <summary>The sandpit with its buried treasures, the drinking fountain and the picnic.</summary>
internal static class PlaygroundGround
{
    public static void AddPicnic(this Stage room, float x, float y)
    {
        room.Bench(x, y);
        room.Food(Icons.Sandwich, x + 180, y + 14, high: 40);
        room.Food(Icons.Watermelon, x + 246, y - 10, high: 44);
        room.Toy(Icons.BabyBottle, Stuff.Plastic, x + 300, y + 20, high: 48).Sipped();
        room.Toy(Icons.Backpack, Stuff.Cloth, x - 176, y + 18, high: 66).Hangs().Says(Sounds.Handle.Zip);
        room.Toy(Icons.Ant, Stuff.Plastic, x + 364, y + 6, high: 28).Says(Sounds.Animal.Cricket).Tapped.Hops();
    }
}
