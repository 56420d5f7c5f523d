using static Content.Pictures.ShipCabin;

namespace Content.Lights;

/// <summary>A lamp that hangs from a hook and sways with the ship. It goes on at nightfall, and a touch switches it.</summary>
public static class ShipsLamps
{
    /// <summary>Hangs the lamp up. The position is that of its hook.</summary>
    public static void AddShipsLamp(this Stage room, float x, float y)
    {
        Piece lamp = room.AddGroup("Ship's lamp", x, y);
        Piece light = lamp.AddGroup("Light", 0, 124).IgnoredByFingers().Glowing();
        light.Put(Pictures.LivingRoom.LampLight).Scaled(0.8f);
        light.ActsAsLamplight(reachInUnits: 4, glow: 0.55f);
        Switch lit = lamp.AddToggle(LampOff, LampOn, sound: Sounds.Switch.Lamp, glows: true).Shows(light);
        lamp.AtNight().AlsoSwitches(lit);
        lamp.Always().Sways(lamp, degrees: 4, seconds: 6);
    }
}
