using Content.Pirates;
using static Content.Pictures.Harbour;

namespace Content.Water;

/// <summary>Treasures on the bottom of the sea, which open at a touch: a chest of gold, and a clam with a pearl.</summary>
public static class SunkenTreasures
{
    public static void AddSunkenChest(this Stage room, float x, float y)
    {
        Holder gold = room.AddChest("Treasure chest", x, y, bottom: -30, width: 110, TreasureClosed, TreasureOpenBack, TreasureOpenFront);
        gold.AddClothing(BallClothes.PrincesCrown, -32);
        gold.AddToy(Treasures.GemStone, 0);
        gold.AddCoin(34);
    }

    public static void AddClam(this Stage room, float x, float y) =>
        room.AddChest("Clam", x, y, bottom: -16, width: 50, ClamClosed, ClamOpenBack, ClamOpenFront)
            .AddToy(Pearl, Stuff.Glass).SoundsWhenTapped(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -20);

    /// <summary>Adds something with a lid that a touch opens or shuts.</summary>
    /// <param name="bottom">The y of the bottom inside.</param>
    /// <param name="width">The width inside.</param>
    /// <param name="back">The picture behind the things inside, while it is open.</param>
    /// <param name="front">The picture in front of them.</param>
    /// <returns>The inside.</returns>
    private static Holder AddChest(
        this Stage room, string name, float x, float y, float bottom, float width, Picture closed, Picture back, Picture front)
    {
        Piece chest = room.AddFurniture(name, x, y);
        Piece shut = chest.Put(closed);
        Piece open = chest.AddGroup("Open").Layers(back);
        Holder inside = open.AddContainer(0, bottom, width).Capacity(4);
        Piece openFront = open.Put(front);
        Switch opened = chest.AddSwitch().FlippedBy(shut, openFront).OpenedByKey(shut).Opens(shut, open, DoorSounds.Lid);
        opened.TurnedOn.Puffs(Puff.Bubbles, 0, -60).Puffs(Puff.Sparkles, 0, -50);
        return inside;
    }
}
