using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>The lamps of a room, and the switch on its wall that works them all.</summary>
public static class CeilingLamps
{
    /// <summary>Each answers a touch, and one switch works them all. Nightfall presses it.</summary>
    /// <param name="looks">How a lamp looks that is off, and one that is on; by default like a kitchen's.</param>
    /// <param name="lightY">Where they shine from: below a shade by default.</param>
    public static void AddCeilingLamps(
        this Stage room, float[] lampsAt, float switchX, float switchY, (Picture Off, Picture On)? looks = null, float lightY = 160)
    {
        (Picture off, Picture on) = looks ?? (Pictures.Kitchen.LampOff, Pictures.Kitchen.LampOn);
        Piece plate = room.Thing("Light switch", switchX, switchY);
        Switch wall = plate.Toggle(SwitchOff, SwitchOn).Shows(room.RoomLight(0.75f));
        plate.AtNight().Drives(wall);
        foreach (float x in lampsAt)
            wall.Drives(room.Thing("Lamp", x, 0).Lamp(off, on, 0, lightY, glow: 0.8f));
    }

    /// <summary>It works all these lamps at once; they are on at the first visit. A room has one.</summary>
    /// <returns>A touch that has just switched them.</returns>
    public static Moment AddWallSwitch(this Stage room, float x, float y, params Switch[] lamps)
    {
        Piece circuit = room.Thing("Lamps");
        string name = $"Lamps of {room.GameObject.Name}";
        Fittings.Mark(circuit.GameObject, name);
        foreach (Switch lamp in lamps) lamp.State.SetParent(circuit.Transform);

        Piece plate = room.Thing("Wall switch", x, y).Scaled(0.9f);
        Piece off = plate.Put(SwitchOff);
        Piece on = plate.Put(SwitchOn);
        LightswitchController controller = plate.Add<LightswitchController>();
        controller.lightsReference = Fittings.ReferenceTo(name);
        controller.lightsOnSound = Sounds.Switch.On;
        controller.lightsOffSound = Sounds.Switch.Off;
        plate.When(controller.TurnedOn).Shows(on).Hides(off);
        plate.When(controller.TurnedOff).Shows(off).Hides(on);
        return plate.Pressed().Wobbles().Does(controller.ToggleLights);
    }
}
