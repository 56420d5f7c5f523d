namespace Engine;

/// <summary>How the level of a sound rises from silence, and falls back to it.</summary>
/// <param name="Attack">How many seconds it rises, but never longer than half the sound.</param>
/// <param name="Release">How many seconds it falls at the end, but never longer than half the sound.</param>
/// <param name="Decay">How much it dies away in between: 0 not at all, 5 down to less than a hundredth.</param>
public sealed record Envelope(double Attack, double Release, double Decay = 0)
{
    public static readonly Envelope Hit = new(Attack: 0.003, Release: 0.02, Decay: 5);
    public static readonly Envelope Puff = new(Attack: 0.025, Release: 0.08, Decay: 2.5);
    public static readonly Envelope Held = new(Attack: 0.015, Release: 0.04);
    public static readonly Envelope Gentle = new(Attack: 0.1, Release: 0.25);

    /// <summary>Rises during the first half of the sound, and falls during the second.</summary>
    public static readonly Envelope Swell = new(Attack: double.MaxValue, Release: double.MaxValue);

    /// <summary>Returns the level, from 0 to 1, at a time of a sound of this length. Both are in seconds.</summary>
    internal double LevelAt(double time, double length)
    {
        double rise = Smooth(time / Math.Min(Attack, length / 2));
        double fall = Smooth((length - time) / Math.Min(Release, length / 2));
        double decay = Decay == 0 ? 1 : Math.Exp(-Decay * time / length);
        return rise * fall * decay;
    }

    /// <summary>Turns an even rise from 0 to 1 into one that begins and ends gently. From 1 on it stays 1.</summary>
    internal static double Smooth(double share) => share >= 1 ? 1 : share * share * (3 - 2 * share);
}
