namespace Framework.Extensions;

/// <summary>Chooses random waiting times.</summary>
internal static class Delay
{
    /// <summary>Returns a random number of seconds between two bounds, or the minimum if the maximum isn't larger.</summary>
    public static float Between(float minimum, float maximum) => minimum < maximum ? Chance.Range(minimum, maximum) : minimum;
}
