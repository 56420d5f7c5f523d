namespace Engine;

/// <summary>One sound as the game wants it heard now.</summary>
/// <param name="Id">New for every start, so that the mixer can tell a restart from a sound that goes on.</param>
/// <param name="Position">In frames; counts only when the mixer first meets the id.</param>
/// <param name="Gain">Left and right.</param>
/// <param name="Priority">Lower is more important.</param>
internal readonly record struct VoiceRequest(
    long Id, SampleBuffer Samples, double Position, float Pitch, Vector2 Gain, bool Loops, int Priority)
{
    /// <summary>The same sound, begun in the same tick.</summary>
    public bool CoincidesWith(in VoiceRequest other) => ReferenceEquals(Samples, other.Samples)
        && (Position, Pitch, Loops) == (other.Position, other.Pitch, other.Loops);

    public bool Outranks(in VoiceRequest other) =>
        Priority != other.Priority ? Priority < other.Priority : Gain.X + Gain.Y > other.Gain.X + other.Gain.Y;
}
