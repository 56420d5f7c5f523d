namespace Framework.Extensions;

/// <summary>Drips and splashes that run while it rains or snows.</summary>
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

    private IEnumerable<ParticleSystem> SystemsOf(WeatherElementType kind) =>
        from element in weatherElements ?? []
        where element?.weatherType == kind && element.particleSystem != null
        select element.particleSystem;

    [Saved]
    public class WeatherElement
    {
        public ParticleSystem particleSystem = null!;
        public WeatherElementType weatherType;
    }
}
