using Content.Pirates;
using Content.Toys;

namespace Content;

/// <summary>What happens in the sea beyond the rail, and before the bow.</summary>
internal static class ShipDeckSea
{
    /// <summary>A whale that comes up to have a look at the ship.</summary>
    public static void AddWhale(this Stage room, float x, float y)
    {
        Piece whale = room.Thing("Whale", x, y).AtDepth(ShipDeck.RAIL - 8);
        whale.Put(Icons.SpoutingWhale).High(150);
        whale.Eats().Pressed().Hops(height: 110, seconds: 1.6f).Sounds(Sounds.Sea.Plunge).Puffs(Puff.Drops, 0, -150);
    }

    /// <summary>What is thrown over the bow floats there.</summary>
    public static void AddWaterAtTheBow(this Stage room)
    {
        const float PLANKS_END = ShipDeck.BOW + 254;
        const float SURFACE = 700;

        room.Ground.EndBetween(room.Local(PLANKS_END, 0).X, room.Local(ShipDeck.END, 0).X);
        Surface water = room.Stand("Water at the bow", PLANKS_END, SURFACE).Shelf(0, ShipDeck.END - PLANKS_END, 0).MadeOf(Grounds.Water);
        water.GameObject.Layer = LayerTable.FLOOR;
        water.Toy(Playthings.Duck, 190).Sails().Shadowless();
    }
}
