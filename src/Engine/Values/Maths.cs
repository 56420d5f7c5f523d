namespace Engine;

/// <summary>
/// Calculations that games need, such as values between two others. A factor <c>t</c> below 0 counts as 0, and one above 1 as 1.
/// </summary>
public static class Maths
{
    public const float RADIANS_PER_DEGREE = MathF.PI / 180f;
    public const float DEGREES_PER_RADIAN = 180f / MathF.PI;

    private const float MAX_SQUARED_DIFFERENCE = 1e-10f; // of vectors and colours that count as equal

    public static float Clamp01(float value) => Clamp(value, 0f, 1f);

    /// <summary>
    /// Returns the value, or the nearer limit if it lies outside. Unlike <see cref="Math.Clamp(float, float, float)"/>, this doesn't throw
    /// if <paramref name="min"/> is greater than <paramref name="max"/>.
    /// </summary>
    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;

    /// <inheritdoc cref="Clamp(float, float, float)"/>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;

    public static float Lerp(float from, float to, float t) => float.Lerp(from, to, Clamp01(t));

    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => Vector2.Lerp(from, to, Clamp01(t));

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => Vector3.Lerp(from, to, Clamp01(t));

    /// <summary>Interpolates x and y with different factors.</summary>
    public static Vector2 Lerp(Vector2 from, Vector2 to, Vector2 t) => new(Lerp(from.X, to.X, t.X), Lerp(from.Y, to.Y, t.Y));

    /// <summary>Interpolates between two angles in degrees, in the direction in which the way is shorter.</summary>
    public static float LerpAngle(float from, float to, float t) => from + DeltaAngle(from, to) * Clamp01(t);

    /// <summary>
    /// Returns the factor with which <see cref="Lerp(float, float, float)"/> gives this value: 0 at <paramref name="from"/>, 1 at
    /// <paramref name="to"/>. If both are equal, the factor is 0.
    /// </summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    /// <summary>Returns by how many degrees one has to turn to get from one angle to the other, from −180 to 180.</summary>
    public static float DeltaAngle(float from, float to)
    {
        float turn = Repeat(to - from, 360);
        return turn > 180 ? turn - 360 : turn;
    }

    /// <summary>
    /// Adds or subtracts the length until the value is at least 0 and below the length. With a length of 360, both 370 and −350 become 10.
    /// </summary>
    public static float Repeat(float value, float length)
    {
        float wrapped = value - MathF.Floor(value / length) * length;
        return wrapped > 0 && wrapped < length ? wrapped : 0; // rounding can make it equal to the length
    }

    /// <summary>Returns a number that goes up from 0 to the length and down again, over and over, while the value grows.</summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>Moves a value towards another by at most <paramref name="step"/>, and never beyond it.</summary>
    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + (to < from ? -step : step);

    /// <inheritdoc cref="MoveTowards(float, float, float)"/>
    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step) => MoveTowards(from.WithZ(0), to.WithZ(0), step).XY();

    /// <inheritdoc cref="MoveTowards(float, float, float)"/>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= step || distance == 0 ? to : from + (to - from) * (step / distance);
    }

    /// <summary>Whether two numbers differ by no more than the rounding of floats.</summary>
    public static bool Approximately(float a, float b)
    {
        const float MAX_RELATIVE_DIFFERENCE = 1e-6f;
        const float MAX_DIFFERENCE_NEAR_ZERO = 1e-9f;
        float larger = MathF.Max(MathF.Abs(a), MathF.Abs(b));
        return MathF.Abs(a - b) <= MathF.Max(MAX_RELATIVE_DIFFERENCE * larger, MAX_DIFFERENCE_NEAR_ZERO);
    }

    public static bool Approximately(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < MAX_SQUARED_DIFFERENCE;

    public static bool Approximately(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < MAX_SQUARED_DIFFERENCE;

    public static bool Approximately(Color a, Color b) =>
        Vector4.DistanceSquared(a.ToVector(), b.ToVector()) < MAX_SQUARED_DIFFERENCE;
}
