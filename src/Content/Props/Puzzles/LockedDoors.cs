namespace Content.Puzzles;

/// <summary>Doors that no touch can open. They open when a puzzle is solved.</summary>
internal static class LockedDoors
{
    private const float SECONDS_PER_FRAME = 0.06f;

    /// <summary>Swings a door open when the switch goes on, and shut when it goes off.</summary>
    /// <param name="inside">What is behind the door. It is hidden while the door is shut.</param>
    /// <param name="frames">The door in different positions, from shut to open.</param>
    /// <returns>The pictures of the shut and of the open door. A touch on the open one does nothing yet.</returns>
    public static (Piece Shut, Piece Open) SwingsOpen(this Switch open, Piece door, Piece inside, params Picture[] frames)
    {
        Piece[] positions = door.PutEach(frames);
        Piece shutDoor = positions[0];
        Piece openDoor = positions[^1];
        shutDoor.Pressed().Wobbles().Sounds(Sounds.Door.Locked);

        ActionGameObjectAnimator swing = door.AddPartAnimation(SECONDS_PER_FRAME, positions);
        open.Runs(swing).TurnedOn.Shows(inside.Hidden());
        door.When(swing.animationRevertEnd).Hides(inside); // only now, as somebody may sit inside and is seen until the door has shut
        return (shutDoor, openDoor);
    }
}
