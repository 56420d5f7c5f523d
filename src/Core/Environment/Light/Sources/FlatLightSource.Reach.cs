namespace Framework.Core;

// This part measures where things are within the reach of the lamp.
public partial class FlatLightSource
{
    private const float FULL_CIRCLE = 360; // degrees

    /// <summary>
    /// Returns 1 if something lies between the two <see cref="angles"/> of a spotlight, and 0 if not. The lamp itself doesn't call this.
    /// </summary>
    public float IsBetweenAngles(Transform target) => IsInSpotlight(target) ? 1 : 0;

    private bool IsInSpotlight(Transform target)
    {
        float degrees = Maths.Repeat(WayTo(target, Transform.PositionXY).Heading(), FULL_CIRCLE);
        return AreAnglesAround(degrees) || AreAnglesAround(degrees - FULL_CIRCLE); // the angles may be below 0°, such as from -30 to 30
    }

    private bool AreAnglesAround(float degrees) => angles.X < degrees && degrees < angles.Y;

    /// <summary>Returns the place of something on the falloff curve, from 0 in the middle of the light to 1 at its edge.</summary>
    /// <returns>Null if it is out of reach.</returns>
    private float? FindPlaceOnFalloff(FlatLightBase receiver, Vector2 centre) => type == LightType.RectangleArea
        ? FindPlaceInRectangle(receiver.Transform, centre)
        : FindPlaceInCircle(receiver, centre);

    private float? FindPlaceInCircle(FlatLightBase receiver, Vector2 centre)
    {
        float squaredDistance = Vector2.DistanceSquared(centre, receiver.pivot);
        float squaredRadius = radius * radius;
        if (squaredDistance > squaredRadius || radius <= 0) return null;

        // The controller can be set to squared units, which the game doesn't use. The bias then counts as squared units, too.
        bool usesSquares = manager!.optiDistance != FlatLightController.OptiDistance.VectorDistance;
        float distance = usesSquares ? squaredDistance : MathF.Sqrt(squaredDistance);
        float reach = usesSquares ? squaredRadius : radius;
        if (distance < bias) return null;
        if (type == LightType.SpotLight && !IsInSpotlight(receiver.Transform)) return null;

        // The square or the cube is that of the distance in units. So the edge of such a light is at 1 only if the reach is 1. The game has
        // no circles that fade in this way.
        return ApplyFadeType(distance) / reach;
    }

    private float? FindPlaceInRectangle(Transform target, Vector2 centre)
    {
        Vector2 way = WayTo(target, centre);

        // The inner rectangle is lit fully. From there to the edge of the outer one, the light fades.
        Vector2 innerHalf = area / 2; // half the size
        Vector2 outerHalf = innerHalf;
        Vector2 outerCentre = Vector2.Zero;
        if (fadeType != AreaFadeType.None)
        {
            outerHalf += fadeArea / 2;
            outerCentre = fadeOffset;
        }
        bool isInReach = Vector2.LessThanOrEqualAll(Vector2.Abs(way - outerCentre), outerHalf);
        bool isInHole = Vector2.LessThanAll(Vector2.Abs(way), biasArea / 2);
        if (!isInReach || isInHole) return null;

        float strengthX = FindStrengthOnAxis(way.X, innerHalf.X, outerCentre.X - outerHalf.X, outerCentre.X + outerHalf.X);
        float strengthY = FindStrengthOnAxis(way.Y, innerHalf.Y, outerCentre.Y - outerHalf.Y, outerCentre.Y + outerHalf.Y);
        return ApplyFadeType(1 - CombineAxes(strengthX, strengthY));
    }

    /// <summary>Returns how strong the light of a rectangle is along one axis, from 1 in the inner part to 0 at the edges.</summary>
    /// <param name="way">The way from the middle of the light.</param>
    /// <param name="innerHalf">Half the size of the part that is lit fully.</param>
    private static float FindStrengthOnAxis(float way, float innerHalf, float lowerEdge, float upperEdge)
    {
        if (way > innerHalf) return 1 - Maths.InverseLerp(innerHalf, upperEdge, way);
        if (way < -innerHalf) return 1 - Maths.InverseLerp(-innerHalf, lowerEdge, way);
        return 1;
    }

    private static float CombineAxes(float strengthX, float strengthY)
    {
        // A thing that lies exactly on an edge still gets the light of the other axis. All others fade along both axes.
        bool isOnEdge = strengthX <= 0 || strengthY <= 0;
        return isOnEdge ? MathF.Max(strengthX, strengthY) : strengthX * strengthY;
    }

    /// <summary>Returns the way from the middle of the light to something. It is mirrored if the lamp is.</summary>
    private Vector2 WayTo(Transform target, Vector2 centre)
    {
        Vector3 scale = Transform.WorldScale;
        var mirroring = new Vector2(scale.X < 0 ? -1 : 1, scale.Y < 0 ? -1 : 1);
        return (target.PositionXY - centre) * mirroring;
    }

    /// <param name="distance">From the middle of the light: in units for a circle, and from 0 to 1 for a rectangle.</param>
    private float ApplyFadeType(float distance) => fadeType switch
    {
        AreaFadeType.Squared => distance * distance,
        AreaFadeType.Cubed => distance * distance * distance,
        _ => distance,
    };
}
