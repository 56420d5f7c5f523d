namespace Content.Puzzles;

/// <summary>Doors that no touch opens, but only the solution of a puzzle.</summary>
internal static class LockedDoors
{
    private const float SWING_FRAME = 0.06f; // seconds

    /// <summary>While the switch is on the door is open, picture by picture, and shows what is behind it.</summary>
    /// <param name="frames">From shut to open.</param>
    /// <returns>Its shut and its open leaf; only the shut one answers a finger yet.</returns>
    public static (Piece Shut, Piece Open) SwingsOpen(this Switch solved, Piece door, Piece within, params Picture[] frames)
    {
        Piece[] leaves = door.PutEach(frames);
        leaves[0].Pressed().Wobbles().Sounds(Sounds.Door.Locked);

        ActionGameObjectAnimator swing = door.Film(SWING_FRAME, leaves);
        solved.Runs(swing).TurnedOn.Shows(within.Hidden());
        door.When(swing.animationRevertEnd).Hides(within); // whoever sits there is seen until the door has shut
        return (leaves[0], leaves[^1]);
    }
}
