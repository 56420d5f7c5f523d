namespace Framework.Extensions;

/// <summary>What rain or snow leaves in a room; a <see cref="WeatherRoomElementSaver"/> lets it grow and shrink.</summary>
public abstract class WeatherRoomElementBase : Behaviour
{
    // Seconds for the whole way.
    [Saved] protected float growTime;
    [Saved] protected float shrinkTime;

    public enum WeatherElementType { Snow = 0, Rain = 1 }

    public void Setup(float growTime, float shrinkTime)
    {
        this.growTime = growTime;
        this.shrinkTime = shrinkTime;
    }

    /// <param name="progress">How far it has grown by now, 0…1.</param>
    /// <param name="firstStart">The room has just loaded: it jumps to there first.</param>
    public abstract void GrowElements(WeatherElementType kind, float progress, bool firstStart);

    /// <inheritdoc cref="GrowElements"/>
    public abstract void ShrinkElements(WeatherElementType kind, float progress, bool firstStart);
}
