namespace Engine;

/// <summary>The voice of a person or an animal, with which <see cref="Tape.Say"/> speaks.</summary>
/// <param name="Hertz">The pitch of calm speech.</param>
/// <param name="FormantScale">
/// 1 for a man, about 1.35 for a child, more for small animals: the smaller the mouth, the brighter the voice.
/// </param>
/// <param name="Breath">How much air is heard in the voice; 1 is as much air as voice.</param>
public sealed record Throat(double Hertz, double FormantScale, double Breath = 0.08);
