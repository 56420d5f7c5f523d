namespace Engine;

/// <summary>Plays tweens one after another, each with its own delay and ease. <see cref="Tween.Then"/> makes one.</summary>
internal sealed class SequenceTween : Tween
{
    private readonly List<(Tween Tween, double Start)> _parts = []; // the start in seconds since the sequence began
    private double _length; // seconds of all parts, with their delays
    private double _time; // seconds: where in the sequence the parts stand now

    public SequenceTween(Tween first) : base(first.Target, seconds: 0f, delay: 0f) => Then(first); // Then adds the length

    internal override bool HasLostTarget => _parts.Exists(static part => part.Tween.HasLostTarget);

    // A sequence has no length while it is being built, but must not be taken for a tween that writes its end value at once.
    private protected override bool IsInstant => false;

    /// <summary>Adds a tween to the end of this sequence.</summary>
    /// <returns>This sequence.</returns>
    public override Tween Then(Tween next)
    {
        if (next.IsEndless || next.IsSpeedBased)
            throw new ArgumentException("An endless or speed-based tween can't be part of a sequence. Use WhenComplete.");

        next.IsInSequence = true;
        next.IsKept = true; // the sequence may loop or be rewound
        _parts.Add((next, _length));
        _length += next.Delay + next.TotalDuration;
        Duration = (float)_length;
        return this;
    }

    private protected override void ReadStart() { } // each part reads its own start value when its turn comes

    // All parts must reach the end of a loop and complete there, before the next loop moves them back to their start.
    private protected override void WriteLoopEnd(float fraction) => Write(fraction);

    private protected override void Write(float fraction)
    {
        double time = _length * fraction;
        bool isGoingBack = time < _time;
        _time = time;
        for (int i = 0; i < _parts.Count && IsActive; i++)
        {
            // Several parts may change the same value. Going back, the first part writes last, so that its start value remains.
            var (part, start) = _parts[isGoingBack ? _parts.Count - 1 - i : i];
            part.PlayInSequenceTo(time - start);
        }
    }
}
