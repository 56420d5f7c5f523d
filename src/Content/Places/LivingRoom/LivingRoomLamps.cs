using Content.Lights;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>The lamps, each with a switch of its own and all on the one by the door.</summary>
internal static class LivingRoomLamps
{
    /// <param name="lanterns">They sleep at first, though the lamps are on; from the first touch of the switch they go with those.</param>
    public static void AddLamps(this Stage room, Switch lanterns)
    {
        Piece pendant = room.Thing("Pendant", 1990, 0);
        Switch ceilingLamp = pendant.Lamp(PendantOff, PendantOn, 0, 200, glow: 0.8f).Shows(pendant.RoomLight(0.6f));
        ceilingLamp.TurnedOn.Swings(pendant, degrees: 3, seconds: 2);

        Piece stand = room.Stand("Floor lamp", 1560, 640, shadow: 40);
        Switch floorLamp = stand.Lamp(FloorLampOff, FloorLampOn, 0, -332);

        ActionConditions like = ceilingLamp.State.GameObject.AddComponent<ActionConditions>();
        ActionConditions lighting = lanterns.OnlyChanges();
        like.AddCase(Switch.IsOn.Yes).executeEvents!.Wire(lighting.Execute);
        like.AddCase(Switch.IsOn.No).executeEvents!.Wire(lighting.Revert);
        room.AddWallSwitch(262, 330, ceilingLamp, floorLamp).Does(like.Execute);
    }
}
