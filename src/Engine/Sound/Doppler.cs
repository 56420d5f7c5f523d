namespace Engine;

/// <summary>Makes a source sound higher while it comes closer to the listener, and lower while it moves away.</summary>
internal struct Doppler
{
    private const float SPEED_OF_SOUND = 343; // units a second
    private const float FASTEST_MOVEMENT = 60; // units a second; whatever is faster was not moved but put elsewhere

    private float? _lastDistance; // null until the first update after the sound has begun

    /// <summary>Returns the factor for the pitch.</summary>
    /// <param name="distance">The distance between source and listener now.</param>
    /// <param name="seconds">The time since the last update.</param>
    /// <param name="level">How strong the effect is: 1 as in nature, 0 for none.</param>
    public float Update(float distance, float seconds, float level)
    {
        float speed = (distance - (_lastDistance ?? distance)) / seconds;
        _lastDistance = distance;
        return MathF.Abs(speed) < FASTEST_MOVEMENT ? SPEED_OF_SOUND / (SPEED_OF_SOUND + speed * level) : 1;
    }
}
