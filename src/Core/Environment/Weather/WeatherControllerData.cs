namespace Framework.Core;

/// <summary>What rain and snow look like, and the light outdoors while they fall.</summary>
[Saved]
public class WeatherControllerData : DataAsset
{
    public Gradient darkWeatherOutsideFlatLightGradient = new();
    public Gradient darkWeatherOverrideOutsideFlatLightGradient = new();

    /// <summary>A strip each: a particle system as wide as its shape's x scale, and <see cref="EnvironmentParticles"/>.</summary>
    public GameObject? rain;
    public GameObject? snow;
}
