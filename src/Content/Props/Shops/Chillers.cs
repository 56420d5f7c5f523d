using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A tall fridge with glass doors. Things on its shelves can be seen, but taken only while the doors are open.</summary>
public static class Chillers
{
    /// <summary>Adds a fridge with four shelves. The position is the middle of its foot.</summary>
    /// <returns>The shelves inside, from the top, and the top of the fridge.</returns>
    public static (Surface[] Shelves, Surface Top) AddChiller(this Stage room, float x, float y)
    {
        float[] shelfYs = [-258, -184, -110, -28];

        Piece chiller = room.AddFurniture("Chiller", x, y, shadowRadius: 140).Layers(FridgeBody);
        chiller.AddGroup("Top").TouchArea(0, -366, width: 264, height: 64).Pressed().Wobbles(chiller).Sounds(Sounds.Tap.Metal)
            .Puffs(Precipitation.Flurry, 0, -340); // snow, as it is so cold inside
        Piece inside = chiller.AddGroup("Inside").Glowing(amount: 0.6f); // the shelves are lit even at night
        Surface[] shelves = Array.ConvertAll(shelfYs, shelfY => inside.AddShelf(left: -110, right: 110, shelfY));

        // Open doors are seen from the side, so only their outer edges take touches.
        Piece shutDoors = chiller.Put(FridgeDoorsClosed);
        Piece openDoors = chiller.AddGroup("Open doors").Layers(FridgeDoorsOpen);
        Switch open = chiller.AddSwitch();
        Piece leftEdge = openDoors.AddTouchStrip(-146, -172, height: 330);
        Piece rightEdge = openDoors.AddTouchStrip(146, -172, height: 330);
        open.FlippedBy(shutDoors, leftEdge, rightEdge).OpenedByKey(shutDoors).Opens(shutDoors, openDoors, DoorSounds.Fridge)
            .Loops(Sounds.Kitchen.FridgeHum, volume: 0.4f);
        foreach (Surface shelf in shelves) open.Enables(shelf.Solid);
        open.TurnedOn.Puffs(Puff.Dust, 0, -120);
        Surface top = chiller.AddShelf(left: -120, right: 120, y: -398);
        return (shelves, top);
    }
}
