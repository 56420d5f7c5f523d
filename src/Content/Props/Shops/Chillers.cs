using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A fridge with glass doors, behind which nothing can be taken until they are open.</summary>
public static class Chillers
{
    public static (Surface[] Shelves, Surface Top) AddChiller(this Stage room, float x, float y)
    {
        Piece chiller = room.Stand("Chiller", x, y, shadow: 140).Layers(FridgeBody);
        chiller.Thing("Top").TouchArea(0, -366, 264, 64).Pressed().Wobbles(chiller).Sounds(Sounds.Tap.Metal)
            .Puffs(Climate.Flurry, 0, -340);
        Piece inside = chiller.Thing("Inside").Glowing(0.6f);
        Surface[] shelves = [.. (new float[] { -258, -184, -110, -28 }).Select(level => inside.Shelf(-110, 110, level))];

        Piece shut = chiller.Put(FridgeDoorsClosed);
        Piece ajar = chiller.Thing("Open doors").Layers(FridgeDoorsOpen);
        Switch open = chiller.Switch().FlippedBy(shut, ajar.Edge(-146, -172, 330), ajar.Edge(146, -172, 330))
            .Locked(shut).Opens(shut, ajar, DoorSounds.Fridge).Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);
        foreach (Surface shelf in shelves) open.Enables(shelf.Solid);
        open.TurnedOn.Puffs(Puff.Dust, 0, -120);
        return (shelves, chiller.Shelf(-120, 120, -398));
    }
}
