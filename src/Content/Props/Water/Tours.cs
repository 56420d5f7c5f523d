namespace Content.Water;

/// <summary>Makes animals swim about in a tank or in the sea, on one round trip after another.</summary>
internal static class Tours
{
    private const float DASH_PACE = 0.2f; // seconds for each unit, while the animal dashes

    /// <summary>Makes an animal swim about for ever.</summary>
    /// <param name="x">The part of the tank in which the animal swims, in pixels from the tank's pivot.</param>
    /// <param name="y">The same from top to bottom.</param>
    /// <param name="pace">Seconds for each unit that the animal swims.</param>
    /// <param name="turns">Whether the animal looks to where it swims. Its picture must face right.</param>
    /// <returns>The component that moves the animal, for <see cref="Startles"/>.</returns>
    public static SmoothTransformMovement AddTours(
        this Piece swimmer, Piece tank, (float From, float To) x, (float From, float To) y, float pace, bool turns = false)
    {
        Vector2 lowerLeft = tank.Transform.ToWorld(tank.ToLocalUnits(x.From, y.To));
        Vector2 upperRight = tank.Transform.ToWorld(tank.ToLocalUnits(x.To, y.From));
        SmoothTransformMovement tour = swimmer.Add<SmoothTransformMovement>();
        tour.transformToMove = swimmer.Transform;
        tour.xPosRange = new Vector2(lowerLeft.X, upperRight.X);
        tour.yPosRange = new Vector2(lowerLeft.Y, upperRight.Y);
        tour.durationMultiplier = pace;
        tour.onTapDurationMultiplier = DASH_PACE;
        tour.useFlipping = turns;
        swimmer.Add<SwimmingFish>().smoothMovement = tour;
        return tour;
    }

    /// <summary>Makes an animal dash about, and calm down bit by bit.</summary>
    /// <param name="seconds">How long it takes until the animal is calm.</param>
    public static Moment Startles(this Moment moment, SmoothTransformMovement swimmer, float seconds = 2)
    {
        moment.Event.WireCall(() => swimmer.SpeedUpMovement(seconds));
        return moment;
    }
}
