namespace Engine;

/// <summary>Lets through what lies around one pitch; it may be retuned while it runs.</summary>
internal struct BandPassFilter
{
    private double _tuning;
    private double _damping;
    private double _scale;
    private double _band;
    private double _low;

    /// <param name="sharpness">Pitch ÷ width of the band: 0.5 is a hiss, 20 a whistle.</param>
    public void Tune(double pitch, double sharpness)
    {
        _tuning = Math.Tan(Math.PI * Math.Min(pitch / Tape.FREQUENCY, 0.45));
        _damping = 1 / sharpness;
        _scale = 1 / (1 + _tuning * (_tuning + _damping));
    }

    public double Process(double sample)
    {
        var band = _scale * (_band + _tuning * (sample - _low));
        _band = 2 * band - _band;
        _low += 2 * _tuning * band;
        return band * _damping;
    }
}
