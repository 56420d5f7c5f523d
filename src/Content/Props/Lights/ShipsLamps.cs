using static Content.Pictures.ShipCabin;

namespace Content.Lights;

/// <summary>A lamp on a hook that sways with the ship, and is lit when night falls.</summary>
public static class ShipsLamps
{
    public static void AddShipsLamp(this Stage room, float x, float y)
    {
        Piece lamp = room.Thing("Ship's lamp", x, y);
        Piece light = lamp.Thing("Light", 0, 124).IgnoredByFingers().Glowing();
        light.Put(Pictures.LivingRoom.LampLight).Scaled(0.8f);
        light.Lamplight(reach: 4, glow: 0.55f);
        Switch lit = lamp.Toggle(LampOff, LampOn, sound: Sounds.Switch.Lamp, glows: true).Shows(light);
        lamp.AtNight().Drives(lit);
        lamp.Always().Sways(lamp, degrees: 4, seconds: 6);
    }
}
