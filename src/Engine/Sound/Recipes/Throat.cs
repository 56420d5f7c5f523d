namespace Engine;

/// <summary>Whose voice it is.</summary>
/// <param name="Pitch">Of calm speech, in hertz.</param>
/// <param name="FormantScale">1 for a man, about 1.35 for a child: a smaller mouth rings higher.</param>
/// <param name="Breath">Share of air in the voice.</param>
public sealed record Throat(double Pitch, double FormantScale, double Breath = 0.08);
