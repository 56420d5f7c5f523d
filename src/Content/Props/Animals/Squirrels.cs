namespace Content.Animals;

/// <summary>Squirrels in the treetops. When touched, a squirrel leaps to another branch. A finger can also take it along.</summary>
public static class Squirrels
{
    private const float LEAP_SECONDS = 1;
    private const float TREES_Y = 620; // pixels from the top of the room: people who stand lower are in front of the squirrel

    /// <param name="perches">The points between which the squirrel leaps. It begins at the first one.</param>
    public static void AddSquirrel(this Stage room, params (float X, float Y)[] perches)
    {
        Piece treetops = room.AddGroup("Treetops").DrawnAsIfAtY(TREES_Y);
        Piece squirrel = treetops.AddGroup("Squirrel");
        Piece fur = squirrel.Put(Icons.Chipmunk).ScaledToHeight(62).Eats();

        MovePlacesMechanic movement = treetops.Add<MovePlacesMechanic>();
        movement.places = [.. perches.Select(perch => new Framework.Custom.Place
        {
            position = room.AddGroup("Perch", perch.X, perch.Y).Transform,
            moveToThisPointDuration = LEAP_SECONDS,
            moveCurveX = AnimationCurve.Linear(0, 0, 1, 1),
            moveCurveY = AnimationCurve.Linear(0, 0, 1, 1),
        })];
        movement.target = squirrel.Transform;
        squirrel.Transform.PositionXY = movement.places[0].PositionOffset(); // on the first perch
        squirrel.Pressed().Sounds(Sounds.Animal.Mouse).Does(movement.MoveToRandomPosition);
        squirrel.CanBePulledOut();

        // The squirrel moves along a straight line. It looks like a leap because its picture hops at the same time.
        Moment leap = new(movement.onMovementStart, Owner: squirrel, Body: fur); // the fur hops
        leap.Hops(height: 80, seconds: LEAP_SECONDS).Puffs(Puff.Leaves);
    }
}
