using Content.Pirates;
using Content.Toys;

namespace Content;

/// <summary>The sea around the pirate ship: a whale beyond the rail, and the water before the bow, on which toys float.</summary>
internal static class ShipDeckSea
{
    /// <summary>Adds a whale that leaps and squirts water at a touch.</summary>
    public static void AddWhale(this Stage room, float x, float y)
    {
        Piece whale = room.AddGroup("Whale", x, y).DrawnAsIfAtY(ShipDeck.SHIP_DEPTH - 8); // behind the rail
        whale.Put(Icons.SpoutingWhale).ScaledToHeight(150);
        whale.Eats().Pressed().Hops(height: 110, seconds: 1.6f).Sounds(Sounds.Sea.Plunge).Puffs(Puff.Drops, 0, -150);
    }

    /// <summary>Adds the water on which things float that are let go beyond the bow.</summary>
    public static void AddWaterAtTheBow(this Stage room)
    {
        const float PLANKS_RIGHT = ShipDeck.BOW_X + 254; // from here to the right end, things fall into the water

        room.Ground.LeaveGapToLowerEdge(room.ToLocalUnits(PLANKS_RIGHT, 0).X, room.ToLocalUnits(ShipDeck.END_X, 0).X);
        Surface water = room.AddFurniture("Water at the bow", PLANKS_RIGHT, 700)
            .AddShelf(left: 0, right: ShipDeck.END_X - PLANKS_RIGHT, y: 0).MadeOf(Grounds.Water);
        water.GameObject.Layer = LayerTable.FLOOR;
        water.AddToy(Playthings.Duck, 190).Sails().Shadowless();
    }
}
