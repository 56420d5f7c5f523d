namespace Framework.Custom;

/// <summary>
/// A fish in a tank. It swims about as it likes, comes when it is called, and darts away from a finger that taps the glass.
/// </summary>
/// <remarks>
/// A fish swims in the direction of its up axis. One of three routines moves it: <see cref="IE_SwimAbout"/>, which never ends, or
/// <see cref="IE_SwimTo"/> or <see cref="IE_DartAway"/>, which go over to the first one at their end.
/// </remarks>
[Saved]
public sealed class FishMovement : Prop
{
    private const float SECONDS_BETWEEN_FRIGHTS = 2;
    private const float UP_AXIS_DEGREES = 90; // from the right axis, from which headings are counted, to the up axis

    // Each interval is from X to Y. The fish chooses a value in it by chance for each stretch that it swims.
    public Vector2 speedInterval = Vector2.One; // units a second
    public Vector2 moveDistanceInterval; // units
    public Vector2 stopDurationInterval; // seconds of rest after a stretch
    public bool moveOnStart;
    public bool checkBounds; // whether the whole picture must be in the water; otherwise, a touch of the water is enough
    public bool useTurnBackDistance; // whether turnBackDistance counts instead of moveDistanceInterval
    public float turnBackDistance; // units that the fish swims on after it has come back into the water

    // The picture is mirrored while the angle of the fish is between X and Y of flipRotationIntervall. The angle is in degrees from 0 to
    // 360: at 0 the fish swims up, and at 90 to the left.
    public bool flipX; // mirrored from side to side
    public bool flipY; // mirrored upside down
    public Vector2 flipRotationIntervall;

    public Clickable? scareClickable; // the glass, where a tap frightens the fish
    public Vector2 scareDurationInterval; // seconds that the fish darts away
    public Vector2 scareSpeedInterval = Vector2.One; // units a second meanwhile
    public Collider2D[] myColliders = [];

    private readonly VaryingWait _rest = new();
    private Collider2D? _water;
    private SpriteRenderer? _picture;
    private PolygonCollider2D? _glassArea; // where the glass can be tapped; off from a fright until a fish has rested
    private bool _canTakeFright; // false while the fish was told to stay, or is about to set out for its food
    private Vector2 _lastPositionInWater;
    private float _lastFrightEnd = -SECONDS_BETWEEN_FRIGHTS; // in game time

    protected override void Start()
    {
        _glassArea = scareClickable.OrNone()?.GetComponent<PolygonCollider2D>();
        _picture = GetComponentBelow<SpriteRenderer>(includeInactive: true);
        _lastPositionInWater = Transform.PositionXY;
        _water = Transform.Parent?.GetComponentAbove<Collider2D>(includeInactive: true);
        if (moveOnStart)
        {
            AddToCollider2D(_water);
            StartMove();
        }
        scareClickable.OrNone()?.onPointerTap += DartAway;
        WhenGone(() => scareClickable.OrNone()?.onPointerTap -= DartAway);
    }

    /// <summary>
    /// Makes the fish swim about as it likes. Call this only while the fish stays where it is: two routines at once would move it twice as
    /// fast.
    /// </summary>
    public void StartMove() => StartRoutine(IE_SwimAbout());

    /// <summary>Makes the fish stay where it is.</summary>
    public void StopMove()
    {
        _canTakeFright = false;
        StopAllRoutines();
    }

    /// <summary>Makes the fish swim to a point, or as far as its water goes in that direction, and then about as it likes.</summary>
    /// <param name="delay">Seconds before the fish sets out.</param>
    public void MoveTo(Vector3 position, float delay)
    {
        StopMove();
        StartRoutine(IE_SwimTo(position.XY(), delay));
    }

    /// <summary>Moves the fish into other water. It stays at its position in the world.</summary>
    public void AddToCollider2D(Collider2D? water)
    {
        if (water == null) return;
        ChangeZoneCollider(water);
        Transform.SetParent(water.Transform, keepWorld: true);
    }

    /// <summary>Moves the fish into other water, to a position there.</summary>
    public void AddToCollider2D(Collider2D? water, Vector2 localPosition)
    {
        if (water == null) return;
        AddToCollider2D(water);
        Transform.LocalPosition = localPosition.WithZ(0);
    }

    /// <summary>Sets the water in which the fish stays.</summary>
    public void ChangeZoneCollider(Collider2D? water) => _water = water;

    public void SetSpeedInterval(Vector2 interval) => speedInterval = interval;

    public void SetMoveDistanceInterval(Vector2 interval) => moveDistanceInterval = interval;

    public void SetStopDurationInterval(Vector2 interval) => stopDurationInterval = interval;

    public void SetTurnBackDistance(float distance) => turnBackDistance = distance;

    public void MoveOnStart(bool moves) => moveOnStart = moves;

    /// <summary>Returns whether the fish has all that it needs to swim.</summary>
    public bool HasReferences() => _water != null && myColliders.Length > 0;

    /// <summary>Returns whether the fish is in its water: see <see cref="checkBounds"/>.</summary>
    public bool IsTouchingZone()
    {
        if (!HasReferences()) return false;
        if (checkBounds) return IsWholePictureInWater();
        foreach (Collider2D own in myColliders)
        {
            if (own != null && own.IsTouching(_water)) return true;
        }
        return false;
    }

    public bool IsZoneOverlapingMyCenter() => IsInWater(Transform.PositionXY);

    /// <summary>Returns the angle of a fish that swims from one point to another, in degrees.</summary>
    public static float AngleDirection(Vector2 from, Vector2 to) => (to - from).Normalized().Heading() - UP_AXIS_DEGREES;

    /// <summary>Mirrors the picture if the fish would swim on its back otherwise.</summary>
    public void Flip()
    {
        float angle = Transform.LocalAngle;
        bool isFlipped = flipRotationIntervall.X <= angle && angle <= flipRotationIntervall.Y;
        if (flipX) _picture.OrNone()?.FlipX = isFlipped;
        if (flipY) _picture.OrNone()?.FlipY = isFlipped;
    }

    private static float ChooseFrom(Vector2 interval) => Chance.Range(interval.X, interval.Y);

    /// <summary>Swims one stretch after another in directions by chance, with a rest after each.</summary>
    private IEnumerator IE_SwimAbout()
    {
        if (!HasReferences()) yield break;
        _canTakeFright = true;
        while (true)
        {
            float distance = ChooseFrom(moveDistanceInterval);
            float speed = ChooseFrom(speedInterval);
            if (IsTouchingZone())
            {
                TurnTo(Chance.Range(0, 359)); // degrees: in any direction
            }
            else
            {
                TurnTo(AngleDirection(Transform.PositionXY, FindWayBack()));
                if (useTurnBackDistance) distance = turnBackDistance;
                while (!IsTouchingZone())
                {
                    SwimOn(speed);
                    yield return Wait.NextFrame;
                }
            }

            Vector2 start = Transform.PositionXY;
            while (IsTouchingZone() && Vector2.Distance(start, Transform.PositionXY) < distance)
            {
                if (IsZoneOverlapingMyCenter()) _lastPositionInWater = Transform.PositionXY;
                SwimOn(speed);
                yield return Wait.NextFrame;
            }

            yield return _rest.Seconds(ChooseFrom(stopDurationInterval));
            _glassArea.OrNone()?.IsEnabled = true;
        }
    }

    private void DartAway(UpInputData tap)
    {
        if (!_canTakeFright) return;
        if (Time.Now <= _lastFrightEnd + SECONDS_BETWEEN_FRIGHTS) return;

        _glassArea.OrNone()?.IsEnabled = false;
        StopAllRoutines();
        StartRoutine(IE_DartAway(tap.worldPosition));
    }

    private IEnumerator IE_DartAway(Vector2 finger)
    {
        TurnTo(AngleDirection(finger, Transform.PositionXY));
        float endTime = Time.Now + ChooseFrom(scareDurationInterval);
        float speed = ChooseFrom(scareSpeedInterval);
        while (IsTouchingZone() && Time.Now < endTime)
        {
            SwimOn(speed);
            yield return Wait.NextFrame;
        }
        _lastFrightEnd = Time.Now;
        StartMove();
    }

    private IEnumerator IE_SwimTo(Vector2 target, float delay)
    {
        yield return Wait.Seconds(delay);
        _canTakeFright = true;
        float speed = ChooseFrom(speedInterval);
        TurnTo(AngleDirection(Transform.PositionXY, target));
        while (IsTouchingZone() && !Maths.Approximately(Transform.PositionXY, target))
        {
            SwimOn(speed, maxDistance: Vector2.Distance(Transform.PositionXY, target));
            yield return Wait.NextFrame;
        }
        StartMove();
    }

    private void TurnTo(float angle)
    {
        Transform.LocalAngle = angle;
        Flip();
    }

    /// <summary>Moves the fish by as much as it swims in one frame.</summary>
    private void SwimOn(float speed, float maxDistance = float.PositiveInfinity) =>
        Transform.Position += Transform.Up * MathF.Min(speed * Time.Delta, maxDistance);

    /// <summary>Finds a point in the water. The last known one may be outside by now, if the water has moved.</summary>
    private Vector2 FindWayBack() => IsInWater(_lastPositionInWater) ? _lastPositionInWater : _water!.Bounds.Center.XY();

    private bool IsWholePictureInWater()
    {
        Vector2 middle = Transform.PositionXY;
        Vector2 halfSize = _picture.OrNone()?.Sprite?.Bounds.Extents.XY() ?? default;
        var halfWidth = new Vector2(halfSize.X, 0);
        var halfHeight = new Vector2(0, halfSize.Y);
        return IsInWater(middle + halfWidth) && IsInWater(middle - halfWidth)
            && IsInWater(middle + halfHeight) && IsInWater(middle - halfHeight);
    }

    private bool IsInWater(Vector2 point) => _water != null && _water.Contains(point);
}
