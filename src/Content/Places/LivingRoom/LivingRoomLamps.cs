using Content.Lights;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The ceiling lamp and the floor lamp of the living room. A touch turns each on and off, and the switch by the front door turns both.
/// </summary>
internal static class LivingRoomLamps
{
    /// <summary>Adds both lamps and the wall switch, which also turns the lanterns on and off.</summary>
    /// <param name="lanterns">The switch of the lanterns. They are off at first, though the lamps are on.</param>
    public static void AddLamps(this Stage room, Switch lanterns)
    {
        Piece pendant = room.AddGroup("Pendant", 1990, 0);
        Switch ceilingLamp = pendant.AddLamp(PendantOff, PendantOn, lightX: 0, lightY: 200, lightSize: 0.8f);
        ceilingLamp.Shows(pendant.AddRoomLight(amount: 0.6f));
        ceilingLamp.TurnedOn.Swings(pendant, degrees: 3, seconds: 2);

        Piece stand = room.AddFurniture("Floor lamp", 1560, 640, shadowRadius: 40);
        Switch floorLamp = stand.AddLamp(FloorLampOff, FloorLampOn, lightX: 0, lightY: -332);

        // After each touch of the wall switch, the lanterns are on if the ceiling lamp is.
        ActionConditions matchCeilingLamp = ceilingLamp.State.GameObject.AddComponent<ActionConditions>();
        ActionConditions setLanterns = lanterns.AddIdempotentAction();
        matchCeilingLamp.If(Switch.IsOn.Yes, setLanterns.Execute);
        matchCeilingLamp.If(Switch.IsOn.No, setLanterns.Revert);
        room.AddWallSwitch(262, 330, ceilingLamp, floorLamp).Does(matchCeilingLamp.Execute);
    }
}
