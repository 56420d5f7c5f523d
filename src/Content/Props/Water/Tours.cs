namespace Content.Water;

/// <summary>Swimmers that make one round trip after the other through their tank.</summary>
internal static class Tours
{
    /// <param name="x">From where to where in the tank, and so with y.</param>
    public static SmoothTransformMovement AddTours(
        this Piece swimmer, Piece tank, (float From, float To) x, (float From, float To) y)
    {
        Vector2 from = tank.Transform.ToWorld(tank.Local(x.From, y.To)), to = tank.Transform.ToWorld(tank.Local(x.To, y.From));
        SmoothTransformMovement tour = swimmer.Add<SmoothTransformMovement>();
        (tour.transformToMove, tour.xPosRange, tour.yPosRange) =
            (swimmer.Transform, new Vector2(from.X, to.X), new Vector2(from.Y, to.Y));
        swimmer.Add<SwimmingFish>().smoothMovement = tour;
        return tour;
    }
}
