namespace Engine;

/// <summary>A pitch or a level that swings evenly up and down: vibrato or tremolo. The default doesn't swing.</summary>
/// <param name="Rate">Swings a second.</param>
/// <param name="Depth">How far it swings to each side, as a share of the pitch or level.</param>
public readonly record struct Oscillation(double Rate, double Depth)
{
    /// <summary>Returns the factor for the pitch or level after so many seconds.</summary>
    internal double FactorAt(double time) => Depth == 0 ? 1 : 1 + Depth * Math.Sin(Math.Tau * Rate * time);
}
