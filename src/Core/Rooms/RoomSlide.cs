namespace Framework.Core;

/// <summary>On the camera: the room follows the finger sideways, glides on when let go, and stops at its ends.</summary>
public class RoomSlide : Behaviour
{
    private const float GLIDE = 0.88f; // of its speed that is left a frame later

    public float width; // of the room, which begins at x = 0

    private Camera _camera = null!;
    private Vector2 _lastFinger;
    private float _speed; // units a frame

    protected override void Start() => _camera = GetComponent<Camera>()!;

    protected override void Update(float seconds)
    {
        var step = Input.IsPointerHeld || Input.PointerWentUp ? Follow() : _speed *= GLIDE;
        var halfView = MathF.Min(_camera.OrthographicSize * _camera.Aspect, width / 2);
        Transform.X = Math.Clamp(Transform.X + step, halfView, width - halfView);
    }

    private float Follow()
    {
        var finger = Input.PointerPosition;
        if (Input.PointerWentDown) (_lastFinger, _speed) = (finger, 0);
        var step = _camera.ScreenToWorld(_lastFinger).X - _camera.ScreenToWorld(finger).X;
        (_lastFinger, _speed) = (finger, (_speed + step) / 2);
        return step;
    }
}
