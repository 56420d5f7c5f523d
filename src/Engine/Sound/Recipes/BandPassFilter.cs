namespace Engine;

/// <summary>
/// Lets through the part of a sound that lies around one pitch. It may be tuned anew while it runs. (A state variable filter, integrated by
/// the trapezoidal rule.)
/// </summary>
internal struct BandPassFilter
{
    private const double HIGHEST_SHARE = 0.45; // of the tape's frequency; from one half on, the filter would be unstable

    // Set by Tune.
    private double _tuning;
    private double _damping;
    private double _scale;

    // What the two integrators remember of the samples so far.
    private double _band;
    private double _low;

    /// <param name="pitch">In hertz.</param>
    /// <param name="sharpness">The pitch divided by the width of the band: 0.5 makes noise hiss, 20 makes it whistle.</param>
    public void Tune(double pitch, double sharpness)
    {
        _tuning = Math.Tan(Math.PI * Math.Min(pitch / Tape.FREQUENCY, HIGHEST_SHARE));
        _damping = 1 / sharpness;
        _scale = 1 / (1 + _tuning * (_tuning + _damping));
    }

    /// <summary>Takes the next sample of the sound, and returns the next one of the filtered sound.</summary>
    public double Process(double sample)
    {
        double band = _scale * (_band + _tuning * (sample - _low));
        _band = 2 * band - _band;
        _low += 2 * _tuning * band;
        return band * _damping;
    }
}
