namespace Framework.Custom;

/// <summary>
/// Moves something light that is shot into the air, such as a bubble or a ghost. The shot soon loses its speed, but the thing rises faster
/// and faster by itself, and sways from side to side. Keep this in a variable that isn't read-only, because it changes as the thing moves.
/// </summary>
/// <param name="speed">The speed of the shot at first, in units a frame.</param>
/// <param name="damping">How much the shot's speed decreases in a second, in units a frame.</param>
/// <param name="rise">The speed at which the thing rises by itself after a second, in units a frame.</param>
/// <param name="sway">The range of the random steps to the side, in units a frame. Half of it is on the left, half on the right.</param>
/// <param name="frequency">How quickly these steps change. At 1, they are quite other ones after a second.</param>
internal struct Ascent(float speed, float damping, float rise, float sway, float frequency)
{
    private float _speed = speed;
    private float _seconds; // since the shot

    /// <summary>Moves the thing by one frame.</summary>
    /// <param name="direction">The direction of the shot, with a length of 1.</param>
    public void Move(Transform thing, Vector3 direction)
    {
        Vector2 shotStep = default;
        if (_speed > 0)
        {
            shotStep = direction.XY() * _speed;
            _speed -= Time.Delta * damping;
        }
        _seconds += Time.Delta;
        float noise = Noise.At(Time.Now * frequency, 0); // from 0 to 1
        float sidewaysStep = (noise - 0.5f) * sway;
        float upwardStep = rise * _seconds;
        Vector2 position = thing.PositionXY + shotStep;
        thing.Position = new Vector3(position.X + sidewaysStep, position.Y + upwardStep, 0);
    }
}
