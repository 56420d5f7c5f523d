namespace Framework.Custom;

/// <summary>A drawer or a curtain that follows the finger as far as it can, with a sound while it moves.</summary>
[Saved]
public class ObjectDrag : Prop
{
    private const float cameraSpeed = 0.4f;
    private const float SOUNDS_BEYOND = 0.07f; // units between finger and object, along a single axis

    // Corners of the rectangle; not children of what moves.
    public Transform? maxPoint;
    public Transform? minPoint;
    public Clickable? click;
    public bool moveX;
    public bool moveY;
    public bool shouldFlip; // drawn facing left, it faces the finger
    public AudioClip? movingSound;
    public ClmapTypes ClampSetup;
    public float RotationClampDistance;
    public Transform? Anchor; // the circle's centre

    private float cameraMovementTriggerOffset;
    private float minX = float.MinValue;
    private float minY = float.MinValue;
    private float maxX = float.MaxValue;
    private float maxY = float.MaxValue;
    private AudioController? _sound;
    private HandAtRest _hand;

    public enum ClmapTypes { Square = 0, Circle = 1, NoClamp = 2 }

    protected override void Start()
    {
        _sound = this.AllocateLoop(movingSound);
        if (click == null) return;
        WhenPressed(click, () =>
        {
            cameraMovementTriggerOffset = this.GetPhysicsBounds().Extents.X;
            _hand = new HandAtRest();
        });
        WhenHeld(click, Follow);
        WhenReleased(click, _ => _sound.OrNone()?.Stop());
        ReadLimits(point => point.PositionXY);
    }

    /// <summary>Reads the limits anew, from the local positions of the two points.</summary>
    public void ResetIfOutOfBound(bool unused) => ReadLimits(point => point.LocalXY);

    /// <returns>Whether it is at the edge of the view, which then scrolls a step.</returns>
    public bool CheckCameraMovement()
    {
        if (Camera.Main is not { Transform: var eye } || ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room)
            return false;
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        float at = Transform.X;
        float reach = cameraMovementTriggerOffset;
        int direction = at + reach >= view.Max.X ? 1 : at - reach <= view.Min.X ? -1 : 0;
        if (direction == 0) return false;

        float x = Maths.Lerp(eye.X, eye.X + direction * cameraSpeed, cameraSpeed);
        eye.X = Maths.Clamp(x, room.LeftLimit + view.Width / 2, room.RightLimit - view.Width / 2);
        return true;
    }

    private void Follow(Vector2 finger)
    {
        Vector2 now = click!.Transform.PositionXY;
        if (shouldFlip && finger.X != Transform.X) Transform.LocalScale = new Vector3(finger.X < Transform.X ? 1 : -1, 1, 1);
        SoundFor(finger - now);
        click.Transform.PositionXY = Limited(finger, now);
        if (Camera.Main is { } camera && _hand.RestsAt(finger - camera.Transform.PositionXY)) CheckCameraMovement();
    }

    private void SoundFor(Vector2 way)
    {
        if (_sound == null || !(moveX || moveY)) return;
        float distance = new Vector2(moveX ? way.X : 0, moveY ? way.Y : 0).Length();
        if (distance == 0) _sound.Stop();
        else if (!_sound.IsPlaying && ((moveX && moveY) || distance > SOUNDS_BEYOND)) _sound.Play();
    }

    private Vector2 Limited(Vector2 finger, Vector2 now) => ClampSetup switch
    {
        ClmapTypes.NoClamp => finger,
        ClmapTypes.Circle => WithinCircle(finger, Anchor!.PositionXY),
        _ => new Vector2(moveX ? Maths.Clamp(finger.X, minX, maxX) : now.X, moveY ? Maths.Clamp(finger.Y, minY, maxY) : now.Y),
    };

    private Vector2 WithinCircle(Vector2 finger, Vector2 centre) => Vector2.Distance(finger, centre) <= RotationClampDistance
        ? finger
        : centre + (finger - centre).Normalized() * RotationClampDistance;

    private void ReadLimits(Func<Transform, Vector2> read)
    {
        if (maxPoint != null)
        {
            maxX = read(maxPoint).X;
            maxY = read(maxPoint).Y;
        }
        if (minPoint != null)
        {
            minX = read(minPoint).X;
            minY = read(minPoint).Y;
        }
    }
}
