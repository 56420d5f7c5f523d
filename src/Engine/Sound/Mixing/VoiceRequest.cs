namespace Engine;

/// <summary>One sound that the game wants to be heard during a tick, and how.</summary>
/// <param name="Id">Each start of a sound has a new one, so that the mixer can tell a restart from a sound that goes on.</param>
/// <param name="Position">In frames. The mixer begins there, and then counts by itself: later positions of the same id are ignored.</param>
/// <param name="Pitch">A factor for speed and pitch.</param>
/// <param name="Gain">The factors for the left (x) and the right speaker (y).</param>
/// <param name="Priority">Lower numbers are more important.</param>
internal readonly record struct VoiceRequest(
    long Id, SampleBuffer Samples, double Position, float Pitch, Vector2 Gain, bool Loops, int Priority)
{
    /// <summary>Whether both are the same sound, begun in the same tick.</summary>
    public bool IsCopyOf(in VoiceRequest other) => ReferenceEquals(Samples, other.Samples)
        && Position == other.Position && Pitch == other.Pitch && Loops == other.Loops;

    /// <summary>Whether this sound is kept if there is no room for both: the more important one, or else the louder one.</summary>
    public bool IsMoreImportantThan(in VoiceRequest other) =>
        Priority != other.Priority ? Priority < other.Priority : Gain.X + Gain.Y > other.Gain.X + other.Gain.Y;
}
