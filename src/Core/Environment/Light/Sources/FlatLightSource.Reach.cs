namespace Framework.Core;

// Remoteness is where a receiver stands on the falloff curve: 0 in the middle, 1 at the rim, none out of reach.
public partial class FlatLightSource
{
    /// <summary>1 if it lies in the spot's cone, which is mirrored with the source and may reach below 0°; else 0.</summary>
    public float IsBetweenAngles(Transform target)
    {
        float degrees = Maths.Repeat(WayTo(target, Transform.PositionXY).Heading(), 360);
        return IsInCone(degrees) || IsInCone(degrees - 360) ? 1 : 0;
    }

    private bool IsInCone(float degrees) => angles.X < degrees && degrees < angles.Y;

    private Vector2 WayTo(Transform target, Vector2 centre)
    {
        Vector3 scale = Transform.WorldScale;
        return (target.PositionXY - centre) * new Vector2(scale.X < 0 ? -1 : 1, scale.Y < 0 ? -1 : 1);
    }

    private float? RemotenessInCircle(FlatLightBase receiver, Vector2 centre)
    {
        float distance = Vector2.DistanceSquared(centre, receiver.pivot);
        float reach = radius * radius;
        if (distance > reach || radius <= 0) return null;
        if (manager!.optiDistance == FlatLightController.OptiDistance.VectorDistance)
        {
            distance = MathF.Sqrt(distance);
            reach = radius;
        }
        if (distance < bias || (type == LightType.SpotLight && IsBetweenAngles(receiver.Transform) == 0)) return null;
        return Shaped(distance) / reach;
    }

    private float? RemotenessInArea(Transform target, Vector2 centre)
    {
        Vector2 way = WayTo(target, centre);
        Vector2 inner = area / 2;
        var (outer, shift) = fadeType == AreaFadeType.None ? (inner, Vector2.Zero) : (inner + fadeArea / 2, fadeOffset);
        if (!Vector2.LessThanOrEqualAll(Vector2.Abs(way - shift), outer)) return null;
        if (Vector2.LessThanAll(Vector2.Abs(way), biasArea / 2)) return null;

        bias = 0;
        float across = StrengthAlong(way.X, inner.X, outer.X, shift.X);
        float up = StrengthAlong(way.Y, inner.Y, outer.Y, shift.Y);
        return Shaped(1 - (across > 0 && up > 0 ? across * up : MathF.Max(across, up)));
    }

    private static float StrengthAlong(float way, float inner, float outer, float shift) =>
        way > inner ? 1 - Maths.InverseLerp(inner, shift + outer, way)
        : way < -inner ? 1 - Maths.InverseLerp(-inner, shift - outer, way)
        : 1;

    private float Shaped(float distance) => fadeType switch
    {
        AreaFadeType.Squared => distance * distance,
        AreaFadeType.Cubed => distance * distance * distance,
        _ => distance,
    };
}
