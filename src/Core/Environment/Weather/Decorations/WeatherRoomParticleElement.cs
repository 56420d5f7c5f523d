namespace Framework.Extensions;

/// <summary>Water that drips from roofs while it rains, and other particles that belong to a kind of weather.</summary>
[Saved]
public class WeatherRoomParticleElement : WeatherRoomElementBase
{
    public WeatherElement[] weatherElements = [];

    public override void GrowElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (ParticleSystem system in SystemsOf(kind)) system.Play();
    }

    public override void ShrinkElements(WeatherElementType kind, float progress, bool firstStart)
    {
        foreach (ParticleSystem system in SystemsOf(kind)) system.Stop();
    }

    private IEnumerable<ParticleSystem> SystemsOf(WeatherElementType kind)
    {
        foreach (WeatherElement element in weatherElements ?? [])
        {
            if (element?.weatherType == kind && element.particleSystem != null) yield return element.particleSystem;
        }
    }

    /// <summary>One particle system, and the weather in which it plays.</summary>
    [Saved]
    public class WeatherElement
    {
        public ParticleSystem particleSystem = null!;
        public WeatherElementType weatherType;
    }
}
