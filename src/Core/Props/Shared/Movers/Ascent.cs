namespace Framework.Custom;

/// <summary>The way of something light that is shot up: it loses its speed, rises ever faster by itself, and wobbles.</summary>
/// <param name="speed">Units a frame, at first.</param>
/// <param name="damping">Lost of that in a second.</param>
/// <param name="rise">Units a frame that it has gained after a second.</param>
internal struct Ascent(float speed, float damping, float rise, float wobble, float frequency)
{
    private float _speed = speed;
    private float _upTimer;

    /// <summary>On by a frame.</summary>
    public void Move(Transform thing, Vector3 shotTo)
    {
        Vector2 at = thing.PositionXY;
        if (_speed > 0)
        {
            at += shotTo.XY() * _speed;
            _speed -= Time.Delta * damping;
        }
        _upTimer += Time.Delta;
        float sway = (Noise.At(Time.Now * frequency, 0) - 0.5f) * wobble;
        thing.Position = new(at.X + sway, at.Y + rise * _upTimer, 0);
    }
}
