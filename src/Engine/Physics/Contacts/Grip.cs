namespace Engine;

/// <summary>How two touching surfaces affect each other's movement.</summary>
/// <param name="Friction">How strongly they keep each other from sliding.</param>
/// <param name="Bounce">The share of their speed with which they bounce off each other.</param>
/// <param name="BeltSpeed">How fast one surface drags the other along, clockwise, as a conveyor belt does; units a second.</param>
internal record struct Grip(float Friction, float Bounce, float BeltSpeed)
{
    public static Grip Between(PhysicsMaterial2D? a, PhysicsMaterial2D? b)
    {
        var frictionA = a?.Friction ?? PhysicsMaterial2D.DEFAULT_FRICTION;
        var frictionB = b?.Friction ?? PhysicsMaterial2D.DEFAULT_FRICTION;
        var bounce = MathF.Max(a?.Bounciness ?? 0, b?.Bounciness ?? 0);
        return new Grip(MathF.Sqrt(frictionA * frictionB), bounce, BeltSpeed: 0);
    }
}
