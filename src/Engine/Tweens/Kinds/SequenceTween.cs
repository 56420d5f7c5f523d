namespace Engine;

/// <summary>Plays tweens one after another, each with its own delay and ease.</summary>
internal sealed class SequenceTween : Tween
{
    private readonly List<(Tween Tween, double Start)> _parts = [];
    private double _length;
    private double _time;

    public SequenceTween(Tween first) : base(first.Target, 0f, 0f) => Then(first);

    internal override bool HasLostTarget => _parts.Exists(static part => part.Tween.HasLostTarget);

    private protected override bool IsInstant => false;

    public override Tween Then(Tween next)
    {
        if (next.IsEndless || next.IsSpeedBased)
            throw new ArgumentException("An endless or speed-based tween can't be part of a sequence. Use WhenComplete.");

        next.IsInSequence = next.IsKept = true;
        _parts.Add((next, _length));
        _length += next.Delay + next.TotalDuration;
        Duration = (float)_length;
        return this;
    }

    private protected override void ReadStart() { }

    private protected override void PassLoopEnd(float fraction) => Write(fraction);

    private protected override void Write(float fraction)
    {
        // Going back, the earliest part writes last, so that its start value is the one that stays.
        double time = _length * fraction;
        bool isGoingBack = time < _time;
        _time = time;
        for (int i = 0; i < _parts.Count && IsActive; i++)
        {
            var (part, start) = _parts[isGoingBack ? _parts.Count - 1 - i : i];
            part.Follow(time - start);
        }
    }
}
