using Content.Lights;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The lamps, each with a switch of its own and all on the one by the door.</summary>
internal static class LivingRoomLamps
{
    public static void AddLamps(this Stage room)
    {
        Piece pendant = room.Thing("Pendant", 1990, 0);
        Switch ceilingLamp = pendant.Lamp(PendantOff, PendantOn, 0, 200, glow: 0.8f).Shows(pendant.RoomLight(0.6f));
        ceilingLamp.TurnedOn.Swings(pendant, degrees: 3, seconds: 2);

        Piece stand = room.Stand("Floor lamp", 1560, 640, shadow: 40);
        Switch floorLamp = stand.Lamp(FloorLampOff, FloorLampOn, 0, -332);

        room.AddWallSwitch(262, 330, ceilingLamp, floorLamp);
    }
}
