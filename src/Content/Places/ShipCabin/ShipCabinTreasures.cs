using Content.Cooking;
using Content.Pirates;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>
/// The treasures in the pirate ship's cabin: in a cabinet, in a chest below a carpet, on the floor, and in a heap of gold in the corner. A
/// porthole and a map are on the wall above them.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the cabin. The x of things on a shelf or in a chest counts from its middle.
/// </remarks>
internal static class ShipCabinTreasures
{
    private const float HEAP_X = 3874; // the middle of the heap of gold

    /// <param name="shelves">The cabinet's three shelves, from the lowest to the highest.</param>
    public static void FillCabinet(Surface[] shelves)
    {
        shelves[0].AddToy(Beverages.Goblet, -62);
        shelves[0].AddGem(GemRed, 6);
        shelves[0].AddGem(GemBlue, 64);
        shelves[1].AddToy(Treasures.HeapOfCoins, -52);
        shelves[1].AddClothing(Clothes.Crown, 46);
        shelves[2].AddToy(ShipInBottle, Stuff.Glass, -6).SoundsWhenTapped(Sounds.Water.Bubbles).Tapped.Swings(degrees: 8);
    }

    /// <param name="chest">The inside of the chest below the carpet.</param>
    public static void FillHiddenChest(Holder chest)
    {
        chest.AddGem(GemSun, -26);
        chest.AddGem(GemViolet, 26);
    }

    public static void AddTreasures(this Stage room)
    {
        room.AddGoldHeap(HEAP_X, 644);
        room.AddTreasuresOnFloor(2990, 726); // in front of the pirate's chest

        // In front of the heap.
        room.AddClothing(Clothes.Crown, HEAP_X - 52, 716);
        room.AddGem(Icons.GemStone, HEAP_X + 8, 726, height: 48);
    }

    /// <summary>Adds what has fallen out of the pirate's chest.</summary>
    private static void AddTreasuresOnFloor(this Stage room, float x, float y)
    {
        room.AddToy(Pearls, Stuff.Glass, x, y).WornRoundTheNeck(width: 84).SoundsWhenTapped(Sounds.Magic.Sparkle);
        room.AddToy(Treasures.HeapOfCoins, x + 150, y - 6);
        room.AddGem(GemRed, x + 82, y + 14);
        room.AddToy(Treasures.Ring, x + 196, y + 12);
    }

    /// <summary>Adds a gem that sparkles at a tap.</summary>
    private static void AddGem(this ToyHolder holder, Picture picture, float x, float y = 0, float height = 0) =>
        holder.AddToy(picture, Stuff.Glass, x, y, height).SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -30);

    /// <summary>Adds a heap of gold. Each touch gives a coin, and a crab peeks out.</summary>
    private static void AddGoldHeap(this Stage room, float x, float y)
    {
        Piece heap = room.AddFurniture("Gold heap", x, y, shadowRadius: 190);
        Piece crab = heap.AddGroup("Crab", 56, -70);
        crab.Put(Pictures.Harbour.Crab1).Scaled(0.9f);
        heap.AddChair(90, -66); // one can sit on the gold

        // The four positions are those of the crown and the gems in the picture.
        heap.AddGold(GoldHeap, GoldHeapWithoutCrown, crown: (-10, -130), red: (-81, -63), blue: (12, -72), green: (75, -69))
            .Peeks(crab, 0, -44);
    }

    /// <summary>Adds the porthole, behind which a fish swims. At a touch it darts away, and an octopus looks in.</summary>
    public static void AddPorthole(this Stage room, float x, float y)
    {
        Piece porthole = room.AddGroup("Porthole", x, y);
        Piece sea = porthole.AddGroup("Sea").WithMask(PortholeView);
        Piece fish = sea.AddGroup("Fish", 8, 10);
        Piece octopus = sea.AddGroup("Octopus", 0, 140); // below the edge of the porthole
        fish.Put(Pictures.Harbour.FishTang).Scaled(0.9f).ClippedToMask();
        octopus.Put(Icons.Octopus, 0, 0).ScaledToHeight(84).ClippedToMask();
        sea.Always().Sways(fish, degrees: 6, seconds: 4);
        porthole.Put(PortholeFrame);
        Moment touched = porthole.TouchArea(0, 0, width: 178, height: 178).Pressed();
        touched.Hops(fish, height: 20, sideways: -170, seconds: 2).Peeks(octopus, 0, -92).Sounds(Sounds.Water.Bubbles);
    }

    /// <summary>Adds a map on the wall over the heap of gold.</summary>
    public static void AddTreasureMap(this Stage room)
    {
        Piece map = room.AddGroup("Treasure map", HEAP_X, 250);
        map.Put(WallMap);
        map.Pressed().Wobbles().Sounds(Sounds.Tap.Rustle).Puffs(Puff.Sparkles, 64, 34);
    }
}
