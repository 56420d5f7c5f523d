namespace Engine;

/// <summary>Raises the pitch of what comes closer and lowers that of what leaves.</summary>
internal struct Doppler
{
    // Units a second; what is faster was put there and did not travel.
    private const float SPEED_OF_SOUND = 343;
    private const float FASTEST = 60;

    private float? _distance;

    /// <summary>The factor for the pitch, given the distance after so many more seconds.</summary>
    public float Update(float distance, float seconds, float level)
    {
        var speed = (distance - (_distance ?? distance)) / seconds;
        _distance = distance;
        return MathF.Abs(speed) < FASTEST ? SPEED_OF_SOUND / (SPEED_OF_SOUND + speed * level) : 1;
    }
}
