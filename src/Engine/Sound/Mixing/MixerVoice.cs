namespace Engine;

/// <summary>
/// Plays one sound inside the mixer. The volume never jumps but glides to its new value within some milliseconds, since a jump would be
/// heard as a click. So a voice that is no longer requested fades out before it is free for another sound.
/// </summary>
internal sealed class MixerVoice
{
    private const float GLIDE_SECONDS = 0.004f; // in which a volume comes two thirds closer to its new value
    private const float GLIDE_PER_FRAME = 1f / (GLIDE_SECONDS * Mixer.FREQUENCY); // the share of the difference that one frame covers
    private const float SILENT = 1e-4f;

    private VoiceRequest _request; // what the game asked for last; default while this voice is free
    private double _position; // in frames of the sound
    private Vector2 _gain; // left and right

    public long Id => _request.Id;
    public bool IsFree => _request.Samples is null;

    /// <summary>Whether the sound is in the game's newest list.</summary>
    public bool IsRequested { get; set; }

    public void Begin(in VoiceRequest request)
    {
        _position = request.Position;
        // A sound that begins in its middle fades in. From its start it doesn't, or a hard knock would lose its edge.
        _gain = request.Position > 0 ? Vector2.Zero : request.Gain;
        Update(request);
    }

    public void Update(in VoiceRequest request)
    {
        _request = request;
        IsRequested = true;
    }

    /// <summary>Adds the sound's next frames to the mix. Until a worker has made its samples, the sound waits.</summary>
    public void MixInto(Span<Vector2> mix, bool isPaused)
    {
        bool isHeard = IsRequested && !isPaused && _request.Pitch > 0;
        bool goesOn = _request.Samples.SamplesIfReady is { } samples && Play(samples, mix, isHeard);
        if (!IsRequested && !goesOn) _request = default;
    }

    /// <param name="isHeard">If not, the sound fades out and then keeps its position.</param>
    /// <returns>False if the sound has faded out or has come to its end.</returns>
    private bool Play(short[] samples, Span<Vector2> mix, bool isHeard)
    {
        Vector2 targetGain = isHeard ? _request.Gain : Vector2.Zero;
        int frameCount = _request.Samples.Frames;
        double step = (double)_request.Pitch * _request.Samples.Frequency / Mixer.FREQUENCY;
        foreach (ref Vector2 frame in mix)
        {
            if (!isHeard && _gain.X + _gain.Y < SILENT) return false;
            if (_position >= frameCount)
            {
                if (!_request.Loops) return false;
                _position %= frameCount;
            }
            _gain += (targetGain - _gain) * GLIDE_PER_FRAME;
            frame += Interpolate(samples) * SampleBuffer.SAMPLE_SCALE * _gain;
            _position += step;
        }
        // Gliding comes ever closer to the target and never arrives. The tiny numbers left would slow the processor down.
        if (Vector2.DistanceSquared(_gain, targetGain) < SILENT * SILENT) _gain = targetGain;
        return true;
    }

    /// <summary>
    /// Returns the sound at the present position, which mostly lies between two frames: a Catmull-Rom curve through the four frames around
    /// it. Straight lines between frames would add a hiss to sounds whose pitch is changed.
    /// </summary>
    private Vector2 Interpolate(short[] samples)
    {
        int index = (int)_position;
        float t = (float)(_position - index);
        Vector2 a = FrameAt(samples, index - 1);
        Vector2 b = FrameAt(samples, index);
        Vector2 c = FrameAt(samples, index + 1);
        Vector2 d = FrameAt(samples, index + 2);
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    private Vector2 FrameAt(short[] samples, int index)
    {
        int frameCount = _request.Samples.Frames;
        bool isOutside = (uint)index >= (uint)frameCount; // true for negative numbers too
        if (isOutside) index = _request.Loops ? (index + frameCount) % frameCount : Math.Clamp(index, 0, frameCount - 1);

        int channels = _request.Samples.Channels;
        return channels == 1 ? new(samples[index]) : new(samples[index * channels], samples[index * channels + 1]);
    }
}
