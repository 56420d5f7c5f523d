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

    /// <summary>
    /// Makes a mat keep a door open while something stands on the mat, or is held over it by a finger. Whatever comes opens the door and
    /// stops the timer. Whatever leaves starts the timer, which then shuts the door.
    /// </summary>
    public static void KeepsOpen(this Piece mat, Switch door)
    {
        const int CLOSING = 0; // the index of the timer's only delay

        ActionConditions opening = door.AddIdempotentAction();
        EventDelayer timer = mat.Add<EventDelayer>();
        timer.AddDelay(CLOSING_DELAY).Wire(opening.Revert);

        // The sensor notices what stands on the mat, and the zone notices what a finger holds over it.
        TriggerEvents sensor = mat.AddSensor(widthInUnits: 2, heightInUnits: 0.6f, LayerTable.OBJECT_INTERACTIVE);
        TriggerEvents.Module standing = sensor.AddVisitors(When.IsDraggable.Yes);
        Zone carried = mat.AddZoneAbove();

        standing.enterEvents!.Wire(opening.Execute).WireCall(() => timer.StopDelay(CLOSING));
        carried.draggableStay.Wire(opening.Execute).WireCall(() => timer.StopDelay(CLOSING));

        // When one thing leaves, the sensor is made to forget all others. Those that are still on the mat then enter anew, and stop the
        // timer.
        standing.exitEvents!.WireCall(() => timer.StartDelay(CLOSING)).Wire(sensor.Clear);
        carried.draggableExit.WireCall(() => timer.StartDelay(CLOSING)).Wire(sensor.Clear);
    }

    /// <summary>Adds the zone that notices what a finger holds over the mat.</summary>
    private static Zone AddZoneAbove(this Piece mat)
    {
        Piece above = mat.AddGroup("Above");
        above.GameObject.Layer = LayerTable.ZONE;
        above.GameObject.AddTrigger(Board.Box(0, -80, width: 200, height: 240));
        return above.Add<Zone>();
    }
}
