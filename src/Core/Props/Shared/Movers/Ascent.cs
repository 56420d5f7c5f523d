namespace Framework.Custom;

/// <summary>
/// Moves something light that is shot into the air, such as a bubble or a ghost. The shot soon loses its speed, but the thing rises faster
/// and faster by itself, and sways from side to side.
/// </summary>
/// <param name="speed">The speed of the shot at first, in units a frame.</param>
/// <param name="damping">How much the shot's speed decreases in a second, in units a frame.</param>
/// <param name="rise">The speed at which the thing rises by itself after a second, in units a frame.</param>
/// <param name="sway">How far the thing moves to the side in a frame, in units: at most half of this.</param>
/// <param name="frequency">How quickly the thing sways.</param>
internal struct Ascent(float speed, float damping, float rise, float sway, float frequency)
{
    private float _speed = speed;
    private float _seconds; // since the shot

    /// <summary>Moves the thing by one frame.</summary>
    /// <param name="direction">The direction of the shot.</param>
    public void Move(Transform thing, Vector3 direction)
    {
        Vector2 position = thing.PositionXY;
        if (_speed > 0)
        {
            position += direction.XY() * _speed;
            _speed -= Time.Delta * damping;
        }
        _seconds += Time.Delta;
        float aside = (Noise.At(Time.Now * frequency, 0) - 0.5f) * sway;
        thing.Position = new Vector3(position.X + aside, position.Y + rise * _seconds, 0);
    }
}
