namespace Content.Water;

/// <summary>Makes animals swim about in a tank or in the sea, on one round trip after another.</summary>
internal static class Tours
{
    private const float DASH_SECONDS_PER_UNIT = 0.2f; // while an animal dashes

    /// <summary>Makes an animal swim about for ever.</summary>
    /// <param name="x">The left and the right end of the area in which the animal swims, in pixels from the tank's pivot.</param>
    /// <param name="y">The upper and the lower end of that area, in pixels from the tank's pivot.</param>
    /// <param name="secondsPerUnit">How long the animal takes for each unit.</param>
    /// <param name="turns">Whether the animal looks to where it swims. Its picture must face right.</param>
    /// <returns>The component that moves the animal, for <see cref="Startles"/>.</returns>
    public static SmoothTransformMovement AddTours(
        this Piece swimmer, Piece tank, (float From, float To) x, (float From, float To) y, float secondsPerUnit, bool turns = false)
    {
        Vector2 lowerLeft = tank.Transform.ToWorld(tank.ToLocalUnits(x.From, y.To));
        Vector2 upperRight = tank.Transform.ToWorld(tank.ToLocalUnits(x.To, y.From));
        SmoothTransformMovement tour = swimmer.Add<SmoothTransformMovement>();
        tour.transformToMove = swimmer.Transform;
        tour.xPosRange = new Vector2(lowerLeft.X, upperRight.X);
        tour.yPosRange = new Vector2(lowerLeft.Y, upperRight.Y);
        tour.durationMultiplier = secondsPerUnit;
        tour.onTapDurationMultiplier = DASH_SECONDS_PER_UNIT;
        tour.useFlipping = turns;
        swimmer.Add<SwimmingFish>().smoothMovement = tour;
        return tour;
    }

    /// <summary>Makes an animal dash about at this moment, and then calm down bit by bit.</summary>
    /// <param name="tour">What <see cref="AddTours"/> has returned for the animal.</param>
    /// <param name="seconds">How long it takes until the animal is calm.</param>
    public static Moment Startles(this Moment moment, SmoothTransformMovement tour, float seconds = 2)
    {
        moment.Event.WireCall(() => tour.SpeedUpMovement(seconds));
        return moment;
    }
}
