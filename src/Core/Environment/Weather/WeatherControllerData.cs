namespace Framework.Core;

/// <summary>What rain and snow look like, and the colours of the light outdoors while they fall.</summary>
[Saved]
public class WeatherControllerData : DataAsset
{
    // From day (0) to night (1). They replace `outside` and `overrideOutside` of FlatLightManagerData.
    public Gradient darkWeatherOutsideFlatLightGradient = new();
    public Gradient darkWeatherOverrideOutsideFlatLightGradient = new();

    // One strip of each, which is repeated over the width of a room. It has a ParticleSystem, whose shape is as wide as the strip, and
    // EnvironmentParticles.
    public GameObject? rain;
    public GameObject? snow;
}
