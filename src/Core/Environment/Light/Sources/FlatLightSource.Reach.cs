namespace Framework.Core;

// This part of a lamp's light measures what is within its reach. The result is a place on the falloff curve, which says how strong the
// light is there: 0 is the middle of the light, 1 is its edge, and null is out of reach.
public partial class FlatLightSource
{
    private const float FULL_CIRCLE = 360; // degrees

    /// <summary>
    /// Returns 1 if something lies between the two <see cref="angles"/> of a spotlight, and 0 if not. The angles may be below 0°. If the
    /// lamp is mirrored, they are too.
    /// </summary>
    public float IsBetweenAngles(Transform target)
    {
        float degrees = Maths.Repeat(WayTo(target, Transform.PositionXY).Heading(), FULL_CIRCLE);
        return AreAnglesAround(degrees) || AreAnglesAround(degrees - FULL_CIRCLE) ? 1 : 0;
    }

    private bool AreAnglesAround(float degrees) => angles.X < degrees && degrees < angles.Y;

    private float? FindPlaceOnFalloff(FlatLightBase receiver, Vector2 centre, bool isShining)
    {
        // A rectangle also keeps track of what is in its reach while it is off. That has no effect, because only lamps that are on count.
        if (type == LightType.RectangleArea) return FindPlaceInRectangle(receiver.Transform, centre);
        return isShining ? FindPlaceInCircle(receiver, centre) : null;
    }

    private float? FindPlaceInCircle(FlatLightBase receiver, Vector2 centre)
    {
        float squaredDistance = Vector2.DistanceSquared(centre, receiver.pivot);
        float squaredRadius = radius * radius;
        if (squaredDistance > squaredRadius || radius <= 0) return null;

        bool usesSquares = manager!.optiDistance != FlatLightController.OptiDistance.VectorDistance;
        float distance = usesSquares ? squaredDistance : MathF.Sqrt(squaredDistance);
        float reach = usesSquares ? squaredRadius : radius;
        if (distance < bias) return null;
        if (type == LightType.SpotLight && IsBetweenAngles(receiver.Transform) == 0) return null;
        return ApplyFadeType(distance) / reach;
    }

    private float? FindPlaceInRectangle(Transform target, Vector2 centre)
    {
        Vector2 way = WayTo(target, centre);

        // Half the size of the part that is lit fully, and of all that is lit.
        Vector2 inner = area / 2;
        Vector2 outer = inner;
        Vector2 shift = Vector2.Zero; // of the outer rectangle
        if (fadeType != AreaFadeType.None)
        {
            outer += fadeArea / 2;
            shift = fadeOffset;
        }
        if (!Vector2.LessThanOrEqualAll(Vector2.Abs(way - shift), outer)) return null;
        if (Vector2.LessThanAll(Vector2.Abs(way), biasArea / 2)) return null;

        bias = 0; // only circles have it, but it is saved
        float strengthX = FindStrength(way.X, inner.X, outer.X, shift.X);
        float strengthY = FindStrength(way.Y, inner.Y, outer.Y, shift.Y);
        float strength = strengthX > 0 && strengthY > 0 ? strengthX * strengthY : MathF.Max(strengthX, strengthY);
        return ApplyFadeType(1 - strength);
    }

    /// <summary>
    /// Returns the strength of a rectangle's light along one axis. It is 1 in the inner part, and falls to 0 from there to the edge.
    /// </summary>
    private static float FindStrength(float way, float inner, float outer, float shift)
    {
        if (way > inner) return 1 - Maths.InverseLerp(inner, shift + outer, way);
        if (way < -inner) return 1 - Maths.InverseLerp(-inner, shift - outer, way);
        return 1;
    }

    /// <summary>Returns the way from the middle of the light, mirrored if the lamp is.</summary>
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
