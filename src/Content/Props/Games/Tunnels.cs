using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A hill in the playground with a tunnel to sit in. At a touch, a dinosaur looks out from behind the hill.</summary>
public static class Tunnels
{
    /// <returns>The seat in the tunnel, and the top of the hill.</returns>
    public static (Holder Inside, Surface Top) AddTunnel(this Stage room, float x, float y)
    {
        Piece hill = room.AddFurniture("Tunnel", x, y, shadowRadius: 270).IgnoredByLamps();
        Piece dinosaur = hill.Put(Icons.TRex, 150, -20).ScaledToHeight(130).IgnoredByFingers();
        hill.Layers(TunnelBack).Put(Pictures.Farm.CushionYellow, 0, -26);
        Holder inside = hill.AddSeat(0, -62, width: 200).HidesAbove(230);
        Surface top = hill.Layers(TunnelFront).AddSnowOnEdge(left: -52, right: 52, y: -300).AddShelf(left: -60, right: 60, y: -302);

        hill.Pressed().Wobbles().Sounds(Sounds.Animal.Dinosaur).Peeks(dinosaur, -6, -176);
        return (inside, top);
    }
}
