using Framework.Extensions;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>What any room of a house may have on its wall and ceiling.</summary>
public static class Electrics
{
    public static void AddCeilingFan(this Stage room, float x)
    {
        Piece fan = room.Thing("Fan", x, 0);
        Piece blades = fan.Thing("Seen from the side", 0, 74).Scaled(1, 0.22f).Put(Pictures.Bedroom.FanBlades);
        Switch running =
            fan.Layers(Pictures.Bedroom.FanBody).Switch().Spins(blades, secondsATurn: 0.7f).Loops(Sounds.Kitchen.Fan);
        fan.Pressed().Flips(running).Wobbles().Sounds(Sounds.Switch.Lamp);
    }

    /// <summary>It works all these lamps at once; they are on at the first visit. A room has one.</summary>
    public static void AddWallSwitch(this Stage room, float x, float y, params Switch[] lamps)
    {
        Piece circuit = room.Thing("Lamps");
        string name = $"Lamps of {room.GameObject.Name}";
        Fittings.Mark(circuit.GameObject, name);
        foreach (Switch lamp in lamps) lamp.State.SetParent(circuit.Transform);

        Piece plate = room.Thing("Wall switch", x, y).Scaled(0.9f);
        Piece off = plate.Put(SwitchOff), on = plate.Put(SwitchOn);
        var controller = plate.Add<LightswitchController>();
        controller.lightsReference = Fittings.ReferenceTo(name);
        (controller.lightsOnSound, controller.lightsOffSound) = (Sounds.Switch.On, Sounds.Switch.Off);
        plate.Pressed().Wobbles().Does(controller.ToggleLights);
        new Moment(controller.TurnedOn, plate, plate).Shows(on).Hides(off);
        new Moment(controller.TurnedOff, plate, plate).Shows(off).Hides(on);
    }
}
