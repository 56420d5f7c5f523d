namespace Content.Water;

/// <summary>Swimmers that make one round trip after the other through their tank.</summary>
internal static class Tours
{
    private const float DART = 0.2f; // of a trip's usual time

    /// <param name="x">From where to where in the tank, and so with y.</param>
    /// <param name="pace">How many times as long as usual a trip takes.</param>
    /// <param name="turns">It looks where it swims.</param>
    public static SmoothTransformMovement AddTours(
        this Piece swimmer, Piece tank, (float From, float To) x, (float From, float To) y, float pace, bool turns = false)
    {
        Vector2 from = tank.Transform.ToWorld(tank.Local(x.From, y.To));
        Vector2 to = tank.Transform.ToWorld(tank.Local(x.To, y.From));
        SmoothTransformMovement tour = swimmer.Add<SmoothTransformMovement>();
        tour.transformToMove = swimmer.Transform;
        tour.xPosRange = new Vector2(from.X, to.X);
        tour.yPosRange = new Vector2(from.Y, to.Y);
        tour.durationMultiplier = pace;
        tour.onTapDurationMultiplier = DART;
        tour.useFlipping = turns;
        swimmer.Add<SwimmingFish>().smoothMovement = tour;
        return tour;
    }

    /// <summary>It darts about for so many seconds.</summary>
    public static Moment Startles(this Moment moment, SmoothTransformMovement swimmer, float seconds = 2)
    {
        moment.Event.WireCall(() => swimmer.SpeedUpMovement(seconds));
        return moment;
    }
}
