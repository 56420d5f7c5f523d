namespace Content.Ways;

/// <summary>Doors that slide open by themselves, and their mats.</summary>
public static class AutomaticDoors
{
    private const float CLOSES_AFTER = 1.2f; // seconds
    private const float SLIDES_FOR = 0.6f; // seconds

    /// <summary>A bell rings, and each leaf slides aside by so many pixels.</summary>
    public static Switch SlidesApart(this Switch door, Piece left, Piece right, float way, SoundAsset bell)
    {
        door.Moves(left, -way, 0, SLIDES_FOR).Moves(right, way, 0, SLIDES_FOR);
        door.TurnedOn.Sounds(bell).Sounds(Sounds.Door.Sliding);
        door.TurnedOff.Sounds(Sounds.Door.Sliding);
        return door;
    }

    /// <summary>It keeps the door open while something is held over it or stands on it.</summary>
    public static void KeepsOpen(this Piece mat, Switch door)
    {
        ActionConditions motor = door.OnlyChanges();
        EventDelayer timer = mat.Add<EventDelayer>();
        timer.AddDelay(CLOSES_AFTER).Wire(motor.Revert);

        TriggerEvents sensor = mat.Sensor(2, 0.6f, LayerTable.OBJECT_INTERACTIVE);
        TriggerEvents.Module standing = sensor.AddVisitors(When.IsDraggable.Yes);

        // What is in a hand is out of the sensor's sight; a zone notices that.
        Piece above = mat.Thing("Above");
        above.GameObject.Layer = LayerTable.ZONE;
        above.GameObject.AddTrigger(Board.Box(0, -80, 200, 240));
        Zone carried = above.Add<Zone>();

        standing.enterEvents!.Wire(motor.Execute).WireCall(() => timer.StopDelay(0));
        carried.draggableStay.Wire(motor.Execute).WireCall(() => timer.StopDelay(0));
        standing.exitEvents!.WireCall(() => timer.StartDelay(0)).Wire(sensor.Clear); // whoever has stayed enters anew
        carried.draggableExit.WireCall(() => timer.StartDelay(0)).Wire(sensor.Clear);
    }
}
