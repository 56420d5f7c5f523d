namespace Engine;

/// <summary>A regular swing of pitch or level: so many times a second, by such a share. The default is none.</summary>
public readonly record struct Oscillation(double Rate, double Depth)
{
    internal double FactorAt(double time) => Depth == 0 ? 1 : 1 + Depth * Math.Sin(Math.Tau * Rate * time);
}
