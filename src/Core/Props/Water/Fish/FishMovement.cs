namespace Framework.Custom;

/// <summary>
/// A fish that swims about in its water as it likes, comes when it is called, and darts away from a finger that taps the glass.
/// It swims the way its up axis points.
/// </summary>
[Saved]
public sealed class FishMovement : Prop
{
    private const float CALM_AGAIN_AFTER = 2; // seconds
    private const float NOSE = 90; // degrees from its right to its up axis

    // Each interval is from … to; speeds are in units a second.
    public Vector2 speedInterval = Vector2.One;
    public Vector2 moveDistanceInterval;
    public Vector2 stopDurationInterval;
    public bool moveOnStart;
    public bool checkBounds; // it is in the water if all of its picture is, and not if it touches that
    public bool useTurnBackDistance;
    public float turnBackDistance; // how far it swims once it is back in the water
    // How its picture is mirrored …
    public bool flipX;
    public bool flipY;
    public Vector2 flipRotationIntervall; // … while it heads that way, in degrees
    public Clickable? scareClickable;
    public Vector2 scareDurationInterval;
    public Vector2 scareSpeedInterval = Vector2.One;
    public Collider2D[] myColliders = [];

    private readonly VaryingWait _rest = new();
    private Collider2D? zoneCollider;
    private SpriteRenderer? spriteRenderer;
    private bool isMoving;
    private Vector2 lastPosition; // in the water
    private PolygonCollider2D? polyColl;
    private float lastTime = -CALM_AGAIN_AFTER; // when it last got over a fright

    protected override void Start()
    {
        polyColl = scareClickable.OrNone()?.GetComponent<PolygonCollider2D>();
        spriteRenderer = GetComponentBelow<SpriteRenderer>(includeInactive: true);
        lastPosition = Transform.PositionXY;
        zoneCollider = Transform.Parent?.GetComponentAbove<Collider2D>(includeInactive: true);
        if (moveOnStart)
        {
            AddToCollider2D(zoneCollider);
            StartMove();
        }
        scareClickable.OrNone()?.onPointerTap += ScareClickable_onPointerTap;
        WhenGone(() => scareClickable.OrNone()?.onPointerTap -= ScareClickable_onPointerTap);
    }

    public void StartMove() => StartRoutine(IE_Wander());

    /// <summary>It stays where it is.</summary>
    public void StopMove()
    {
        isMoving = false;
        StopAllRoutines();
    }

    /// <summary>After so many seconds it swims there, or as far as its water goes, and then on as it likes.</summary>
    public void MoveTo(Vector3 position, float delay)
    {
        StopMove();
        StartRoutine(IE_MoveTo(position.XY(), delay));
    }

    /// <summary>Puts it into other water, where it is.</summary>
    public void AddToCollider2D(Collider2D? water)
    {
        if (water == null) return;
        ChangeZoneCollider(water);
        Transform.SetParent(water.Transform, keepWorld: true);
    }

    public void AddToCollider2D(Collider2D? water, Vector2 localPosition)
    {
        if (water == null) return;
        AddToCollider2D(water);
        Transform.LocalPosition = localPosition.WithZ(0);
    }

    public void ChangeZoneCollider(Collider2D? water) => zoneCollider = water;

    public void SetSpeedInterval(Vector2 interval) => speedInterval = interval;

    public void SetMoveDistanceInterval(Vector2 interval) => moveDistanceInterval = interval;

    public void SetStopDurationInterval(Vector2 interval) => stopDurationInterval = interval;

    public void SetTurnBackDistance(float distance) => turnBackDistance = distance;

    public void MoveOnStart(bool moves) => moveOnStart = moves;

    public bool HasReferences() => zoneCollider != null && myColliders.Length > 0;

    public bool IsTouchingZone()
    {
        if (!HasReferences()) return false;
        if (checkBounds) return IsAllInZone(spriteRenderer.OrNone()?.Sprite?.Bounds.Extents.XY() ?? default);
        foreach (Collider2D own in myColliders)
        {
            if (own != null && own.IsTouching(zoneCollider)) return true;
        }
        return false;
    }

    public bool IsZoneOverlapingMyCenter() => Contains(Transform.PositionXY);

    /// <summary>The heading from one point to another, in degrees.</summary>
    public static float AngleDirection(Vector2 from, Vector2 to) => (to - from).Normalized().Heading() - NOSE;

    /// <summary>Mirrors its picture as its heading wants it, so that it never swims on its back.</summary>
    public void Flip()
    {
        float heading = Transform.LocalAngle;
        bool isInside = flipRotationIntervall.X <= heading && heading <= flipRotationIntervall.Y;
        if (flipX) spriteRenderer.OrNone()?.FlipX = isInside;
        if (flipY) spriteRenderer.OrNone()?.FlipY = isInside;
    }

    private static float Draw(Vector2 interval) => Chance.Range(interval.X, interval.Y);

    private IEnumerator IE_Wander()
    {
        if (!HasReferences()) yield break;
        isMoving = true;
        while (isMoving)
        {
            Vector2 start = Transform.PositionXY;
            float length = Draw(moveDistanceInterval);
            float speed = Draw(speedInterval);
            if (IsTouchingZone())
            {
                Head(Chance.Range(0, 359));
            }
            else
            {
                Head(AngleDirection(start, WayBack()));
                if (useTurnBackDistance) length = turnBackDistance;
                while (!IsTouchingZone())
                {
                    Swim(speed);
                    yield return Wait.NextFrame;
                }
                start = Transform.PositionXY;
            }

            while (IsTouchingZone() && Vector2.Distance(start, Transform.PositionXY) < length)
            {
                if (IsZoneOverlapingMyCenter()) lastPosition = Transform.PositionXY;
                Swim(speed);
                yield return Wait.NextFrame;
            }

            yield return _rest.Seconds(Draw(stopDurationInterval));
            polyColl.OrNone()?.IsEnabled = true;
        }
    }

    private void ScareClickable_onPointerTap(UpInputData tap)
    {
        // One that stands still on purpose, or has yet to set out for somewhere, would never get going again.
        if (!isMoving || Time.Now <= lastTime + CALM_AGAIN_AFTER) return;
        polyColl.OrNone()?.IsEnabled = false;
        StopAllRoutines();
        StartRoutine(IE_Scare(tap.worldPosition));
    }

    private IEnumerator IE_Scare(Vector2 finger)
    {
        Head(AngleDirection(finger, Transform.PositionXY));
        float endTime = Time.Now + Draw(scareDurationInterval);
        float speed = Draw(scareSpeedInterval);
        while (IsTouchingZone() && Time.Now < endTime)
        {
            Swim(speed);
            yield return Wait.NextFrame;
        }
        lastTime = Time.Now;
        StartMove();
    }

    private IEnumerator IE_MoveTo(Vector2 target, float delay)
    {
        yield return Wait.Seconds(delay);
        isMoving = true;
        float speed = Draw(speedInterval);
        Head(AngleDirection(Transform.PositionXY, target));
        while (IsTouchingZone() && !Maths.Approximately(Transform.PositionXY, target))
        {
            Swim(speed, atMost: Vector2.Distance(Transform.PositionXY, target));
            yield return Wait.NextFrame;
        }
        StartMove();
    }

    private void Head(float heading)
    {
        Transform.LocalAngle = heading;
        Flip();
    }

    private void Swim(float speed, float atMost = float.PositiveInfinity) =>
        Transform.Position += Transform.Up * MathF.Min(speed * Time.Delta, atMost);

    // The water may have moved away from where it last was in it.
    private Vector2 WayBack() => Contains(lastPosition) ? lastPosition : zoneCollider!.Bounds.Center.XY();

    private bool IsAllInZone(Vector2 half)
    {
        Vector2 middle = Transform.PositionXY;
        return Contains(middle + half with { Y = 0 }) && Contains(middle - half with { Y = 0 })
            && Contains(middle + half with { X = 0 }) && Contains(middle - half with { X = 0 });
    }

    private bool Contains(Vector2 point) => zoneCollider != null && zoneCollider.Contains(point);
}
