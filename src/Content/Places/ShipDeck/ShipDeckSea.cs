using Content.Pirates;
using Content.Toys;

namespace Content;

/// <summary>The sea around the pirate ship: a hungry whale beyond the rail, and the water before the bow, on which toys float.</summary>
/// <remarks>Positions are pixels from the upper left corner of the place.</remarks>
internal static class ShipDeckSea
{
    /// <summary>Adds a whale that can be fed, and that leaps and squirts water at a touch.</summary>
    public static void AddWhale(this Stage room, float x, float y)
    {
        const float BEHIND_RAIL = ShipDeck.SHIP_DEPTH - 8; // a depth: the y by which the whale is sorted

        Piece whale = room.AddGroup("Whale", x, y).DrawnAsIfAtY(BEHIND_RAIL);
        whale.Put(Icons.SpoutingWhale).ScaledToHeight(150);
        whale.Eats();
        whale.Pressed().Hops(height: 110, seconds: 1.6f).Sounds(Sounds.Sea.Plunge).Puffs(Puff.Drops, 0, -150);
    }

    /// <summary>Adds the water beyond the bow. Things that are let go there float on it.</summary>
    public static void AddWaterAtTheBow(this Stage room)
    {
        const float WATER_LEFT_X = ShipDeck.BOW_X + 254; // where the round bow ends

        // The ground takes its positions in units.
        room.Ground.LeaveGapToLowerEdge(room.ToLocalUnits(WATER_LEFT_X, 0).X, room.ToLocalUnits(ShipDeck.END_X, 0).X);
        Surface water = room.AddFurniture("Water at the bow", WATER_LEFT_X, 700)
            .AddShelf(left: 0, right: ShipDeck.END_X - WATER_LEFT_X, y: 0).MadeOf(Grounds.Water);
        water.GameObject.Layer = LayerTable.FLOOR; // the water takes the place of the ground, and isn't a piece of furniture
        water.AddToy(Playthings.Duck, 190).Sails().Shadowless();
    }
}
