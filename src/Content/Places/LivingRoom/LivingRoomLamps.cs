using Content.Lights;
using static Content.Pictures.LivingRoom;

namespace Content;

/// <summary>
/// The ceiling lamp and the floor lamp of the living room. A touch turns each on and off. The switch by the front door turns both, and the
/// lanterns outside as well.
/// </summary>
internal static class LivingRoomLamps
{
    /// <summary>Adds both lamps and the wall switch.</summary>
    /// <param name="lanterns">The switch of the lanterns. They are off at first, though the lamps are on.</param>
    public static void AddLamps(this Stage room, Switch lanterns)
    {
        Piece pendant = room.AddGroup("Pendant", 1990, 0);
        Switch ceilingLamp = pendant.AddLamp(PendantOff, PendantOn, lightX: 0, lightY: 200, lightSize: 0.8f);
        ceilingLamp.Shows(pendant.AddRoomLight(amount: 0.6f));
        ceilingLamp.TurnedOn.Swings(pendant, degrees: 3, seconds: 2);

        Piece stand = room.AddFurniture("Floor lamp", 1560, 640, shadowRadius: 40);
        Switch floorLamp = stand.AddLamp(FloorLampOff, FloorLampOn, lightX: 0, lightY: -332);

        // At first, the lanterns are off and the lamps on. If the wall switch flipped them all, the lanterns would stay opposite to the
        // lamps.
        ActionConditions matchLanterns = AddMatching(lanterns, ceilingLamp);
        room.AddWallSwitch(262, 330, ceilingLamp, floorLamp).Does(matchLanterns.Execute);
    }

    /// <summary>Adds an action that turns a switch on if another one is on, and off if the other one is off.</summary>
    private static ActionConditions AddMatching(Switch changed, Switch model)
    {
        ActionConditions match = model.AddConditions();
        ActionConditions change = changed.AddIdempotentAction();
        match.If(Switch.IsOn.Yes, change.Execute);
        match.If(Switch.IsOn.No, change.Revert);
        return match;
    }
}
