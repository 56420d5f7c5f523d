using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A rack in which trays lie one above the other. A finger can take only the top one. As many lights are on as there are trays.
/// </summary>
public static class TrayRacks
{
    private const int CAPACITY = 5;
    private const float STEP = 19; // pixels from one tray to the next
    private const float LOWEST_TRAY_Y = -16; // pixels
    private const float LOWEST_LIGHT_Y = -29; // pixels

    private static readonly Asset<SocketTag> _trays = SocketTagValues.DefineTag("RACK_TRAY");

    /// <summary>Adds the rack, with its foot at this position.</summary>
    /// <param name="trays">The colours of the trays in it, from the lowest up.</param>
    public static void AddTrayRack(this Stage room, float x, float y, params Color[] trays)
    {
        Piece rack = room.AddFurniture("Tray rack", x, y, shadowRadius: 96).Layers(RackBack);
        Holder pile = rack.AddSpot(0, LOWEST_TRAY_Y, _trays).Capacity(CAPACITY);
        StackInSocket stack = pile.Add<StackInSocket>();
        stack.socket = pile.Socket;
        stack.placesCount = CAPACITY;
        stack.yDistance = Board.Units(STEP);
        foreach (Color color in trays) pile.AddToy(RackTray, Stuff.Plastic).Tinted(color).FitsInto(_trays)
            .Carries(front: null, bottom: -10);
        rack.Put(RackFront).WobblesWhenPressed(Sounds.Tap.Wood);
        Piece lights = rack.AddGroup("Lights").Glowing();
        for (int i = 0; i < CAPACITY; i++) stack.maskRenderers.Add(lights.Put(RackLight, -78, LOWEST_LIGHT_Y - STEP * i).Renderer);
    }
}
