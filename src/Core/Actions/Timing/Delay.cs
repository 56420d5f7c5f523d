namespace Framework.Extensions;

internal static class Delay
{
    /// <summary>Seconds drawn between two bounds; the first alone unless the second is larger.</summary>
    public static float Between(float minimum, float maximum) => minimum < maximum ? Chance.Range(minimum, maximum) : minimum;
}
