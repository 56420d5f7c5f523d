namespace Framework.Core;

/// <summary>What rain and snow look like, and the colours of the light outdoors while they fall.</summary>
[Saved]
public class WeatherControllerData : DataAsset
{
    // The light outdoors, from day (0) to night (1): first that for most things, and then that for things which choose their light
    // themselves, such as the view through a window. In bad weather, these replace `outside` and `overrideOutside` of FlatLightManagerData.
    public Gradient darkWeatherOutsideFlatLightGradient = new();
    public Gradient darkWeatherOverrideOutsideFlatLightGradient = new();

    // The templates of one strip of rain and one strip of snow. Copies of a strip, side by side, cover the width of a room. Each template
    // needs EnvironmentParticles, which plays the strip, and a ParticleSystem, whose shape is as wide as the strip.
    public GameObject? rain;
    public GameObject? snow;
}
