namespace Framework.Extensions;

/// <summary>
/// The base of what rain or snow leaves in a room, such as puddles or snow on a roof. It grows while the weather lasts, and shrinks
/// afterwards. A <see cref="WeatherRoomElementSaver"/> tells it when.
/// </summary>
public abstract class WeatherRoomElementBase : Behaviour
{
    // Seconds from nothing to the full size, and back.
    [Saved] protected float growTime;
    [Saved] protected float shrinkTime;

    public enum WeatherElementType { Snow = 0, Rain = 1 }

    public void Setup(float growTime, float shrinkTime)
    {
        this.growTime = growTime;
        this.shrinkTime = shrinkTime;
    }

    /// <summary>Lets everything that one kind of weather leaves grow from now on.</summary>
    /// <param name="progress">The size at this moment, from 0 (nothing) to 1 (the full size).</param>
    /// <param name="firstStart">Whether the room has just been loaded. Then everything first gets the size that fits the progress.</param>
    public abstract void GrowElements(WeatherElementType kind, float progress, bool firstStart);

    /// <summary>Lets everything that one kind of weather has left shrink from now on.</summary>
    /// <inheritdoc cref="GrowElements"/>
    public abstract void ShrinkElements(WeatherElementType kind, float progress, bool firstStart);
}
