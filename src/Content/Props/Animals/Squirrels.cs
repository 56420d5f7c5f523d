namespace Content.Animals;

/// <summary>Squirrels in the treetops. At a touch, a squirrel leaps to another branch, and a finger can take it along.</summary>
public static class Squirrels
{
    private const float LEAP_SECONDS = 1;

    /// <param name="perches">The points between which the squirrel leaps. It begins at the first one.</param>
    public static void AddSquirrel(this Stage room, params (float X, float Y)[] perches)
    {
        Piece treetops = room.AddGroup("Treetops").DrawnAsIfAtY(620);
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
        squirrel.Transform.PositionXY = movement.places[0].PositionOffset();
        squirrel.Pressed().Sounds(Sounds.Animal.Mouse).Does(movement.MoveToRandomPosition);
        squirrel.CanBePulledOut(); // with a finger that pulls at the squirrel

        // The squirrel moves along a straight line. It looks like a leap because its picture hops at the same time.
        Moment leap = new(movement.onMovementStart, Owner: squirrel, Body: fur);
        leap.Hops(height: 80, seconds: LEAP_SECONDS).Puffs(Puff.Leaves);
    }
}
