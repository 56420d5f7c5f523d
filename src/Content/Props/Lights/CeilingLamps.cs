using static Content.Pictures.LivingRoom;

namespace Content.Lights;

/// <summary>
/// The lamps of a room, with a switch on the wall that works all of them. <see cref="AddCeilingLamps"/> adds both, and
/// <see cref="AddWallSwitch"/> only the switch, for lamps of different kinds.
/// </summary>
public static class CeilingLamps
{
    /// <summary>
    /// Adds lamps that hang from the ceiling, and a switch for all of them. A touch also switches each lamp by itself. At nightfall they
    /// all go on, and at daybreak off.
    /// </summary>
    /// <param name="lampsAt">The x of each lamp.</param>
    /// <param name="looks">The pictures of a lamp that is off, and of one that is on. By default, they are those of the kitchen.</param>
    /// <param name="lightY">The middle of each lamp's light, in pixels below the ceiling. By default, it is below a lampshade.</param>
    public static void AddCeilingLamps(
        this Stage room, float[] lampsAt, float switchX, float switchY, (Picture Off, Picture On)? looks = null, float lightY = 160)
    {
        (Picture off, Picture on) = looks ?? (Pictures.Kitchen.LampOff, Pictures.Kitchen.LampOn);
        Piece plate = room.AddGroup("Light switch", switchX, switchY);
        Switch wall = plate.AddToggle(SwitchOff, SwitchOn).Shows(room.AddRoomLight(amount: 0.75f));
        plate.AtNight().AlsoSwitches(wall);
        foreach (float x in lampsAt)
        {
            Switch lamp = room.AddGroup("Lamp", x, 0).AddLamp(off, on, lightX: 0, lightY, lightSize: 0.8f);
            wall.AlsoSwitches(lamp);
        }
    }

    /// <summary>
    /// Adds a switch for lamps that are there already, and that may be of different kinds. They are on at the first visit, and nightfall
    /// changes nothing. A room can have only one such switch.
    /// </summary>
    /// <returns>The moment after a touch has switched the lamps.</returns>
    public static Moment AddWallSwitch(this Stage room, float x, float y, params Switch[] lamps)
    {
        // The controller works all lamps whose states are below one object. The state of a lamp is an object without pictures: the lamp
        // itself stays where it is.
        Piece circuit = room.AddGroup("Lamps");
        string circuitMark = $"Lamps of {room.GameObject.Name}";
        FindableObjects.MakeFindable(circuit.GameObject, circuitMark);
        foreach (Switch lamp in lamps) lamp.State.SetParent(circuit.Transform);

        Piece plate = room.AddGroup("Wall switch", x, y).Scaled(0.9f);
        Piece off = plate.Put(SwitchOff);
        Piece on = plate.Put(SwitchOn);
        LightswitchController controller = plate.Add<LightswitchController>();
        controller.lightsReference = FindableObjects.ReferenceTo(circuitMark);
        controller.lightsOnSound = Sounds.Switch.On;
        controller.lightsOffSound = Sounds.Switch.Off;
        plate.When(controller.TurnedOn).Shows(on).Hides(off);
        plate.When(controller.TurnedOff).Shows(off).Hides(on);
        return plate.Pressed().Wobbles().Does(controller.ToggleLights);
    }
}
