namespace Engine;

public enum Axis { Horizontal, Vertical }

internal static class Axes
{
    /// <summary>Returns x for the horizontal axis, and y for the vertical one.</summary>
    public static float Along(this Vector2 vector, Axis axis) => axis == Axis.Horizontal ? vector.X : vector.Y;

    /// <summary>Returns a copy with another x for the horizontal axis, or another y for the vertical one.</summary>
    public static Vector2 With(this Vector2 vector, Axis axis, float value) =>
        axis == Axis.Horizontal ? vector with { X = value } : vector with { Y = value };
}
