namespace Engine;

/// <summary>One sound inside the mixer. Its gain always glides, so that no stop, pause or change of volume clicks.</summary>
internal sealed class MixerVoice
{
    private const float GLIDE = 1f / (0.004f * Mixer.FREQUENCY); // share of the way left that one frame covers
    private const float SILENT = 1e-4f;

    private VoiceRequest _order;
    private double _position;
    private Vector2 _gain;

    public long Id => _order.Id;
    public bool IsFree => _order.Samples is null;

    /// <summary>Whether the game still lists it; otherwise it dies away and is free again.</summary>
    public bool IsRequested { get; set; }

    public void Begin(in VoiceRequest order)
    {
        _position = order.Position;
        _gain = order.Position > 0 ? Vector2.Zero : order.Gain; // from its start a sound keeps its own attack
        Update(order);
    }

    public void Update(in VoiceRequest order)
    {
        _order = order;
        IsRequested = true;
    }

    public void MixInto(Span<Vector2> mix, bool isPaused)
    {
        var isHeard = IsRequested && !isPaused && _order.Pitch > 0;
        var isRunning = _order.Samples.SamplesIfReady is { } samples && Play(samples, mix, isHeard);
        if (!IsRequested && !isRunning) _order = default;
    }

    /// <returns>False once there is nothing more to hear.</returns>
    private bool Play(short[] samples, Span<Vector2> mix, bool isHeard)
    {
        Vector2 target = isHeard ? _order.Gain : Vector2.Zero;
        var frames = _order.Samples.Frames;
        var step = (double)_order.Pitch * _order.Samples.Frequency / Mixer.FREQUENCY;
        foreach (ref Vector2 frame in mix)
        {
            if (!isHeard && _gain.X + _gain.Y < SILENT) return false;
            if (_position >= frames)
            {
                if (!_order.Loops) return false;
                _position %= frames;
            }
            _gain += (target - _gain) * GLIDE;
            frame += Interpolate(samples) * SampleBuffer.SAMPLE_SCALE * _gain;
            _position += step;
        }
        // Left to glide for ever, a side would reach the tiny numbers that processors are slow with.
        if (Vector2.DistanceSquared(_gain, target) < SILENT * SILENT) _gain = target;
        return true;
    }

    // Catmull-Rom: straight lines between samples would make pitched sounds fizz.
    private Vector2 Interpolate(short[] samples)
    {
        var index = (int)_position;
        var t = (float)(_position - index);
        Vector2 a = Frame(samples, index - 1);
        Vector2 b = Frame(samples, index);
        Vector2 c = Frame(samples, index + 1);
        Vector2 d = Frame(samples, index + 2);
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private Vector2 Frame(short[] samples, int index)
    {
        var (frames, channels) = (_order.Samples.Frames, _order.Samples.Channels);
        if ((uint)index >= (uint)frames) index = _order.Loops ? (index + frames) % frames : Math.Clamp(index, 0, frames - 1);
        return channels == 1 ? new(samples[index]) : new(samples[index * channels], samples[index * channels + 1]);
    }
}
