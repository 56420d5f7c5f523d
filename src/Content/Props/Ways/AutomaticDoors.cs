namespace Content.Ways;

/// <summary>Sliding doors that open by themselves while somebody is on the mat in front of them.</summary>
public static class AutomaticDoors
{
    private const float CLOSING_DELAY = 1.2f; // seconds after the mat has become free
    private const float SLIDING_SECONDS = 0.6f;

    /// <summary>Makes the two halves of a door slide apart while a switch is on. A bell rings when they open.</summary>
    /// <param name="distance">Pixels that each half slides aside.</param>
    public static Switch SlidesApart(this Switch door, Piece left, Piece right, float distance, SoundAsset bell)
    {
        door.Moves(left, -distance, 0, SLIDING_SECONDS).Moves(right, distance, 0, SLIDING_SECONDS);
        door.TurnedOn.Sounds(bell).Sounds(Sounds.Door.Sliding);
        door.TurnedOff.Sounds(Sounds.Door.Sliding);
        return door;
    }

    /// <summary>Makes a mat keep a door open while something stands on the mat, or is held over it by a finger.</summary>
    public static void KeepsOpen(this Piece mat, Switch door)
    {
        ActionConditions motor = door.AddIdempotentAction();
        EventDelayer timer = mat.Add<EventDelayer>();
        timer.AddDelay(CLOSING_DELAY).Wire(motor.Revert);

        // The sensor notices what stands on the mat, and the zone notices what a finger holds over it.
        TriggerEvents sensor = mat.AddSensor(widthInUnits: 2, heightInUnits: 0.6f, LayerTable.OBJECT_INTERACTIVE);
        TriggerEvents.Module standing = sensor.AddVisitors(When.IsDraggable.Yes);
        Zone carried = mat.AddZoneAbove();

        standing.enterEvents!.Wire(motor.Execute).WireCall(() => timer.StopDelay(0));
        carried.draggableStay.Wire(motor.Execute).WireCall(() => timer.StopDelay(0));

        // When one thing leaves, the sensor forgets all others. Those that are still on the mat then enter anew, and keep the door open.
        standing.exitEvents!.WireCall(() => timer.StartDelay(0)).Wire(sensor.Clear);
        carried.draggableExit.WireCall(() => timer.StartDelay(0)).Wire(sensor.Clear);
    }

    private static Zone AddZoneAbove(this Piece mat)
    {
        Piece above = mat.AddGroup("Above");
        above.GameObject.Layer = LayerTable.ZONE;
        above.GameObject.AddTrigger(Board.Box(0, -80, width: 200, height: 240));
        return above.Add<Zone>();
    }
}
