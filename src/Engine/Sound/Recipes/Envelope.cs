namespace Engine;

/// <summary>How a sound comes and goes. It always rises from silence and returns to it.</summary>
/// <param name="Attack">Seconds of rising; at most half the sound.</param>
/// <param name="Release">Seconds of falling; at most half the sound.</param>
/// <param name="Decay">How fast it dies on the way: 0 not at all, 5 to next to nothing.</param>
public sealed record Envelope(double Attack, double Release, double Decay = 0)
{
    public static readonly Envelope Hit = new(0.003, 0.02, 5);
    public static readonly Envelope Puff = new(0.025, 0.08, 2.5);
    public static readonly Envelope Held = new(0.015, 0.04);
    public static readonly Envelope Gentle = new(0.1, 0.25);
    public static readonly Envelope Swell = new(double.MaxValue, double.MaxValue);

    internal double LevelAt(double time, double length) =>
        Ease(time / Math.Min(Attack, length / 2)) * Ease((length - time) / Math.Min(Release, length / 2))
        * (Decay == 0 ? 1 : Math.Exp(-Decay * time / length));

    internal static double Ease(double share) => share >= 1 ? 1 : share * share * (3 - 2 * share);
}
