using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A rack in which trays lie one above the other, with a light for each. Only the top one can be taken.</summary>
public static class TrayRacks
{
    private const float LOWEST = -16; // pixels
    private const float STEP = 19; // pixels
    private const int PLACES = 5;

    private static readonly Asset<SocketTag> _trays = SocketTagValues.DefineTag("RACK_TRAY");

    public static void AddTrayRack(this Stage room, float x, float y, params Color[] trays)
    {
        Piece rack = room.Stand("Tray rack", x, y, shadow: 96).Layers(RackBack);
        Holder pile = rack.Spot(0, LOWEST, _trays).Capacity(PLACES);
        StackInSocket order = pile.Add<StackInSocket>();
        order.socket = pile.Socket;
        order.placesCount = PLACES;
        order.yDistance = Board.Units(STEP);
        foreach (Color color in trays) pile.Toy(RackTray, Stuff.Plastic).Tinted(color).Tagged(_trays).Carries(front: null, bottom: -10);
        rack.Put(RackFront).Answers(Sounds.Tap.Wood);
        Piece lights = rack.Thing("Lights").Glowing();
        for (int i = 0; i < PLACES; i++) order.maskRenderers.Add(lights.Put(RackLight, -78, -29 - STEP * i).Renderer);
    }
}
