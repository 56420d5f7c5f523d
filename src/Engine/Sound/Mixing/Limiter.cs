namespace Engine;

/// <summary>Turns the mix down just before it would clip, and slowly up again; a quiet mix is only 2 ms late.</summary>
internal sealed class Limiter
{
    private const int LOOK_AHEAD = Mixer.FREQUENCY / 500;
    private const float CEILING = 0.95f; // the rest is room for the recovery during one look-ahead
    private const float RECOVERY = 1 + 4f / Mixer.FREQUENCY;

    private readonly Vector2[] _delayed = new Vector2[LOOK_AHEAD];
    private readonly float[] _gains = [.. Enumerable.Repeat(1f, LOOK_AHEAD)];
    private double _gainSum = LOOK_AHEAD;
    private float _gain = 1;
    private int _hold;
    private int _index;

    public void Apply(Span<Vector2> mix)
    {
        foreach (ref Vector2 frame in mix)
        {
            Follow(MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));

            // The mean over the look-ahead is a ramp that arrives together with the peak.
            _gainSum += (double)_gain - _gains[_index];
            _gains[_index] = _gain;
            _delayed[_index] = frame;
            _index = (_index + 1) % LOOK_AHEAD;
            frame = _delayed[_index] * (float)(_gainSum / LOOK_AHEAD);
        }
    }

    private void Follow(float peak)
    {
        var allowed = peak > CEILING ? CEILING / peak : 1;
        if (allowed <= _gain)
        {
            _gain = allowed;
            _hold = LOOK_AHEAD;
        }
        else if (_hold > 0) _hold--;
        else _gain = MathF.Min(allowed, _gain * RECOVERY);
    }
}
