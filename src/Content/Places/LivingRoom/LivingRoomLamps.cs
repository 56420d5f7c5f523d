using Framework.Extensions;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The lamps, each with a switch of its own and all on the one by the door, and the fan.</summary>
internal static class LivingRoomLamps
{
    private static readonly Guid _lamps = new("6f1c2d0a-3b7e-4c55-9a41-7d20c5e8b913");

    public static void AddLamps(this Stage room)
    {
        Piece pendant = room.Thing("Pendant", 1990, 0);
        Switch ceilingLamp = pendant.Lamp(PendantOff, PendantOn, 0, 200, glow: 0.8f).Shows(pendant.RoomLight(0.6f));
        ceilingLamp.TurnedOn.Swings(pendant, degrees: 3, seconds: 2);

        Piece stand = room.Stand("Floor lamp", 1560, 640, shadow: 40);
        Switch floorLamp = stand.Lamp(FloorLampOff, FloorLampOn, 0, -332);

        room.AddWallSwitch(262, 330, ceilingLamp, floorLamp);
    }

    public static void AddCeilingFan(this Stage room, float x)
    {
        Piece fan = room.Thing("Fan", x, 0);
        Piece blades = fan.Thing("Seen from the side", 0, 74).Scaled(1, 0.22f).Put(Pictures.Bedroom.FanBlades);
        Switch running =
            fan.Layers(Pictures.Bedroom.FanBody).Switch().Spins(blades, secondsATurn: 0.7f).Loops(Sounds.Kitchen.Fan);
        fan.Pressed().Flips(running).Wobbles().Sounds(Sounds.Switch.Lamp);
    }

    private static void AddWallSwitch(this Stage room, float x, float y, params Switch[] lamps)
    {
        Piece circuit = room.Thing("Lamps");
        circuit.Add<CrossSceneIdentifier>().Guid = _lamps;
        foreach (Switch lamp in lamps) lamp.State.SetParent(circuit.Transform);

        Piece plate = room.Thing("Wall switch", x, y).Scaled(0.9f);
        Piece off = plate.Put(SwitchOff), on = plate.Put(SwitchOn);
        var controller = plate.Add<LightswitchController>();
        controller.lightsReference = new CrossSceneReference(_lamps);
        (controller.lightsOnSound, controller.lightsOffSound) = (Sounds.Switch.On, Sounds.Switch.Off);
        plate.Pressed().Wobbles().Does(controller.ToggleLights);
        new Moment(controller.TurnedOn, plate, plate).Shows(on).Hides(off);
        new Moment(controller.TurnedOff, plate, plate).Shows(off).Hides(on);
    }
}
