using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A tall fridge with glass doors. Things on its shelves can be seen, but taken only while the doors are open.</summary>
public static class Chillers
{
    /// <returns>The shelves inside, from the top, and the top of the fridge.</returns>
    public static (Surface[] Shelves, Surface Top) AddChiller(this Stage room, float x, float y)
    {
        Piece chiller = room.Stand("Chiller", x, y, shadow: 140).Layers(FridgeBody);
        chiller.Thing("Top").TouchArea(0, -366, 264, 64).Pressed().Wobbles(chiller).Sounds(Sounds.Tap.Metal)
            .Puffs(Climate.Flurry, 0, -340);
        Piece inside = chiller.Thing("Inside").Glowing(0.6f);
        Surface[] shelves = [.. (new float[] { -258, -184, -110, -28 }).Select(shelfY => inside.Shelf(-110, 110, shelfY))];

        // Open doors are seen from the side, so only their outer edges take touches.
        Piece shutDoors = chiller.Put(FridgeDoorsClosed);
        Piece openDoors = chiller.Thing("Open doors").Layers(FridgeDoorsOpen);
        Switch open = chiller.Switch().FlippedBy(shutDoors, openDoors.Edge(-146, -172, 330), openDoors.Edge(146, -172, 330))
            .Locked(shutDoors).Opens(shutDoors, openDoors, DoorSounds.Fridge).Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);
        foreach (Surface shelf in shelves) open.Enables(shelf.Solid);
        open.TurnedOn.Puffs(Puff.Dust, 0, -120);
        return (shelves, chiller.Shelf(-120, 120, -398));
    }
}
