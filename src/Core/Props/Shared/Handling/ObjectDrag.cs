namespace Framework.Custom;

/// <summary>
/// Lets a finger drag a part of a prop within limits, such as a drawer or a toy train on a wire. A sound can play while the part moves.
/// </summary>
[Saved]
public class ObjectDrag : Prop
{
    private const float SCROLL_SPEED = 0.16f; // units a frame
    private const float SOUND_DISTANCE = 0.07f; // units that a part on a straight way must be behind the finger to begin to sound

    public Transform? maxPoint; // the upper right corner of the rectangle; must not be inside the part, or it would move with it
    public Transform? minPoint; // the lower left corner; not inside the part either
    public Clickable? click; // the part that is dragged: usually this object itself, but it can be something below it

    // Whether the part can move sideways, and up and down, within the rectangle. In the other areas, it always can. In all areas, it sounds
    // only for movements that are switched on here.
    public bool moveX;
    public bool moveY;

    public bool shouldFlip; // whether this object, with the part, turns to the finger; its picture must face left
    public AudioClip? movingSound;
    public ClmapTypes ClampSetup;
    public float RotationClampDistance; // units: the radius of the circle
    public Transform? Anchor; // the middle of the circle

    private float _halfWidth; // of this object, in units; measured at each press, because its parts may change
    private Vector2 _min = new(float.MinValue); // the lower left corner of the rectangle
    private Vector2 _max = new(float.MaxValue); // the upper right corner
    private AudioController? _sound;
    private HandAtRest _hand;

    /// <summary>The area in which the part stays: the rectangle, the circle or everywhere.</summary>
    public enum ClmapTypes { Square = 0, Circle = 1, NoClamp = 2 }

    protected override void Start()
    {
        _sound = this.AllocateLoop(movingSound);
        if (click == null) return;
        WhenPressed(click, () =>
        {
            _halfWidth = this.GetPhysicsBounds().Extents.X;
            _hand = new HandAtRest();
        });
        WhileHeld(click, Follow);
        WhenReleased(click, _ => _sound.OrNone()?.Stop());
        ReadLimits(point => point.PositionXY);
    }

    /// <summary>
    /// Reads the limits anew, in spite of the given name. This works only if the parent of the two corners is at the world's origin.
    /// </summary>
    /// <param name="unused">Only there for events that pass a value.</param>
    public void ResetIfOutOfBound(bool unused) => ReadLimits(point => point.LocalXY);

    /// <summary>Moves the view a little if this object is at its edge.</summary>
    /// <returns>Whether this object is at the edge.</returns>
    public bool CheckCameraMovement()
    {
        if (Camera.Main is not { Transform: var camera } || ManagerRunner.Find<RoomManager>()?.CurrentRoom is not { } room)
            return false;
        Rect view = ComponentExtensions.CalculateMainCameraBounds();
        int direction;
        if (Transform.X + _halfWidth >= view.Max.X) direction = 1;
        else if (Transform.X - _halfWidth <= view.Min.X) direction = -1;
        else return false;

        float x = camera.X + direction * SCROLL_SPEED;
        camera.X = Maths.Clamp(x, room.LeftLimit + view.Width / 2, room.RightLimit - view.Width / 2);
        return true;
    }

    private void Follow(Vector2 finger)
    {
        Transform part = click!.Transform;
        Vector2 position = part.PositionXY;
        if (shouldFlip) TurnTo(finger);
        UpdateSound(finger - position);
        part.PositionXY = Limit(finger, position);
        bool fingerRests = Camera.Main is { } camera && _hand.RestsAt(finger - camera.Transform.PositionXY);
        if (fingerRests) CheckCameraMovement();
    }

    /// <summary>Mirrors this object, so that its picture faces the finger.</summary>
    private void TurnTo(Vector2 finger)
    {
        if (finger.X == Transform.X) return;
        bool isFingerOnLeft = finger.X < Transform.X;
        Transform.LocalScale = new Vector3(isFingerOnLeft ? 1 : -1, 1, 1);
    }

    /// <param name="toFinger">The way from the part to the finger.</param>
    private void UpdateSound(Vector2 toFinger)
    {
        if (_sound == null) return;
        bool isSilent = !moveX && !moveY;
        if (isSilent) return;
        float distance = new Vector2(moveX ? toFinger.X : 0, moveY ? toFinger.Y : 0).Length();
        bool isOnStraightWay = moveX != moveY;
        float leastDistance = isOnStraightWay ? SOUND_DISTANCE : 0;
        if (distance == 0) _sound.Stop();
        else if (distance > leastDistance && !_sound.IsPlaying) _sound.Play();
    }

    /// <returns>The allowed position that is nearest to the finger.</returns>
    private Vector2 Limit(Vector2 finger, Vector2 position) => ClampSetup switch
    {
        ClmapTypes.NoClamp => finger,
        ClmapTypes.Circle => LimitToCircle(finger, Anchor!.PositionXY),
        _ => new Vector2(
            moveX ? Maths.Clamp(finger.X, _min.X, _max.X) : position.X,
            moveY ? Maths.Clamp(finger.Y, _min.Y, _max.Y) : position.Y),
    };

    private Vector2 LimitToCircle(Vector2 finger, Vector2 middle)
    {
        if (Vector2.Distance(finger, middle) <= RotationClampDistance) return finger;
        return middle + (finger - middle).Normalized() * RotationClampDistance;
    }

    private void ReadLimits(Func<Transform, Vector2> getPosition)
    {
        if (maxPoint != null) _max = getPosition(maxPoint);
        if (minPoint != null) _min = getPosition(minPoint);
    }
}
