namespace Engine;

/// <summary>
/// Turns the mix down just before it would be too loud for the speakers, and slowly up again. To know what comes, it delays everything by
/// 2 ms.
/// </summary>
internal sealed class Limiter
{
    private const int LOOK_AHEAD = Mixer.FREQUENCY / 500; // frames: 2 ms
    private const float CEILING = 0.95f; // below 1, because a peak that comes while the gain recovers gets slightly too loud

    // The factor by which the gain may grow from one frame to the next. With it, the gain doubles in 0.17 seconds.
    private const float RECOVERY = 1 + 4f / Mixer.FREQUENCY;

    // Ring buffers: the frames and the gains of the last 2 ms.
    private readonly Vector2[] _frames = new Vector2[LOOK_AHEAD];
    private readonly float[] _gains = [.. Enumerable.Repeat(1f, LOOK_AHEAD)];
    private int _index;

    private double _gainSum = LOOK_AHEAD; // always the sum of all _gains
    private float _gain = 1; // low enough for the newest frame, and often lower, because it recovers only slowly from a loud one
    private int _framesToHold; // how long the gain must not grow yet

    public void Apply(Span<Vector2> mix)
    {
        foreach (ref Vector2 frame in mix)
        {
            UpdateGain(peak: MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));

            _gainSum += (double)_gain - _gains[_index];
            _gains[_index] = _gain;
            _frames[_index] = frame;
            _index = (_index + 1) % LOOK_AHEAD;

            // The mean of the gains goes down evenly, and reaches the lowest one just when its loud frame has passed the delay. For this,
            // UpdateGain must hold the lowest gain for as long as the delay.
            Vector2 oldestFrame = _frames[_index];
            frame = oldestFrame * (float)(_gainSum / LOOK_AHEAD);
        }
    }

    private void UpdateGain(float peak)
    {
        float allowedGain = peak > CEILING ? CEILING / peak : 1;
        if (allowedGain <= _gain)
        {
            _gain = allowedGain;
            _framesToHold = LOOK_AHEAD;
        }
        else if (_framesToHold > 0)
        {
            _framesToHold--;
        }
        else
        {
            _gain = MathF.Min(allowedGain, _gain * RECOVERY);
        }
    }
}
