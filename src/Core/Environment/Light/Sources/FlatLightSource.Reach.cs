namespace Framework.Core;

// This part measures what is within the reach of the lamp. The result is a place on the falloff curve: 0 is the middle of the light, and 1
// its edge, except for circles that fade by the square or the cube. The curve says how strong the light is there. Null stands for out of
// reach.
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

    private float? FindPlaceOnFalloff(FlatLightBase receiver, Vector2 centre, bool isShining)
    {
        // A rectangle also measures while it is off. That has no effect, because only the light of lamps that are on is used.
        if (type == LightType.RectangleArea) return FindPlaceInRectangle(receiver.Transform, centre);
        return isShining ? FindPlaceInCircle(receiver, centre) : null;
    }

    private float? FindPlaceInCircle(FlatLightBase receiver, Vector2 centre)
    {
        float squaredDistance = Vector2.DistanceSquared(centre, receiver.pivot);
        float squaredRadius = radius * radius;
        if (squaredDistance > squaredRadius || radius <= 0) return null;

        // By the controller's setting, all of the following is measured in units or in squared units. The bias is then taken as such, too.
        bool usesSquares = manager!.optiDistance != FlatLightController.OptiDistance.VectorDistance;
        float distance = usesSquares ? squaredDistance : MathF.Sqrt(squaredDistance);
        float reach = usesSquares ? squaredRadius : radius;
        if (distance < bias) return null;
        if (type == LightType.SpotLight && !IsInSpotlight(receiver.Transform)) return null;

        // The fade type changes the distance alone, and not the reach. So with squares or cubes, the edge is at 1 only if the reach is 1.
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

        float strengthX = FindStrength(way.X, innerHalf.X, outerCentre.X - outerHalf.X, outerCentre.X + outerHalf.X);
        float strengthY = FindStrength(way.Y, innerHalf.Y, outerCentre.Y - outerHalf.Y, outerCentre.Y + outerHalf.Y);
        bool isOnEdge = strengthX <= 0 || strengthY <= 0; // exactly on it, not near it; there, only the other axis counts
        float strength = isOnEdge ? MathF.Max(strengthX, strengthY) : strengthX * strengthY;
        return ApplyFadeType(1 - strength);
    }

    /// <summary>Returns how strong the light of a rectangle is along one axis, from 1 in the inner part to 0 at the edges.</summary>
    /// <param name="way">The way from the middle of the light.</param>
    /// <param name="innerHalf">Half the size of the part that is lit fully.</param>
    private static float FindStrength(float way, float innerHalf, float lowerEdge, float upperEdge)
    {
        if (way > innerHalf) return 1 - Maths.InverseLerp(innerHalf, upperEdge, way);
        if (way < -innerHalf) return 1 - Maths.InverseLerp(-innerHalf, lowerEdge, way);
        return 1;
    }

    /// <summary>Returns the way from the middle of the light to something. It is mirrored if the lamp is.</summary>
    private Vector2 WayTo(Transform target, Vector2 centre)
    {
        Vector3 scale = Transform.WorldScale;
        var mirroring = new Vector2(scale.X < 0 ? -1 : 1, scale.Y < 0 ? -1 : 1);
        return (target.PositionXY - centre) * mirroring;
    }

    private float ApplyFadeType(float distance) => fadeType switch
    {
        AreaFadeType.Squared => distance * distance,
        AreaFadeType.Cubed => distance * distance * distance,
        _ => distance,
    };
}
