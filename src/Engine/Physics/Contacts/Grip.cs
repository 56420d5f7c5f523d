namespace Engine;

/// <summary>How two touching surfaces treat each other. A belt speed drags the one along the other, clockwise.</summary>
internal record struct Grip(float Friction, float Bounce, float BeltSpeed)
{
    public static Grip Between(PhysicsMaterial2D? a, PhysicsMaterial2D? b) => new(
        MathF.Sqrt((a?.Friction ?? PhysicsMaterial2D.DEFAULT_FRICTION) * (b?.Friction ?? PhysicsMaterial2D.DEFAULT_FRICTION)),
        MathF.Max(a?.Bounciness ?? 0, b?.Bounciness ?? 0),
        BeltSpeed: 0);
}
