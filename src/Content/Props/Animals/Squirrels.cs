namespace Content.Animals;

/// <summary>A squirrel: at a touch it leaps to another of its perches.</summary>
public static class Squirrels
{
    public static void AddSquirrel(this Stage room, params (float X, float Y)[] perches)
    {
        Piece treetops = room.Thing("Treetops").AtDepth(620);
        Piece squirrel = treetops.Thing("Squirrel");
        Piece fur = squirrel.Put(Icons.Chipmunk).High(62).Eats();

        MovePlacesMechanic leaps = treetops.Add<MovePlacesMechanic>();
        leaps.places = [.. perches.Select(perch => new Framework.Custom.Place
        {
            position = room.Thing("Perch", perch.X, perch.Y).Transform,
            moveToThisPointDuration = 1,
            moveCurveX = AnimationCurve.Linear(0, 0, 1, 1),
            moveCurveY = AnimationCurve.Linear(0, 0, 1, 1),
        })];
        leaps.target = squirrel.Transform;
        squirrel.Transform.PositionXY = leaps.places[0].PositionOffset();
        squirrel.Pressed().Sounds(Sounds.Animal.Mouse).Does(leaps.MoveToRandomPosition);
        squirrel.ComesAlong();
        new Moment(leaps.onMovementStart, squirrel, fur).Hops(height: 80, seconds: 1).Puffs(Puff.Leaves);
    }
}
