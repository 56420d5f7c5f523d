using Content.Pirates;
using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>What lies on the ground of the sea, and a touch opens: a chest full of gold, a clam with its pearl.</summary>
public static class SunkenTreasures
{
    public static void AddSunkenChest(this Stage room, float x, float y)
    {
        Holder gold = room.AddChest("Treasure chest", x, y, bottom: -30, width: 110, TreasureClosed, TreasureOpenBack, TreasureOpenFront);
        gold.Clothing(BallClothes.PrincesCrown, -32);
        gold.Toy(Treasures.GemStone, 0);
        gold.Coin(34);
    }

    public static void AddClam(this Stage room, float x, float y) =>
        room.AddChest("Clam", x, y, bottom: -16, width: 50, ClamClosed, ClamOpenBack, ClamOpenFront)
            .Toy(Pearl, Stuff.Glass).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -20);

    private static Holder AddChest(
        this Stage room, string name, float x, float y, float bottom, float width, Picture closed, Picture back, Picture front)
    {
        Piece chest = room.Stand(name, x, y);
        Piece shut = chest.Put(closed);
        Piece open = chest.Thing("Open").Layers(back);
        Holder inside = open.Container(0, bottom, width).Capacity(4);
        Piece lid = open.Put(front);
        Switch opened = chest.Switch().FlippedBy(shut, lid).Locked(shut).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Bubbles, 0, -60).Puffs(Puff.Sparkles, 0, -50);
        return inside;
    }
}
