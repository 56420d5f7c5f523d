namespace Framework.Custom;

/// <summary>
/// A large bow that shoots soft toys. A child puts a toy into its pouch, pulls the pouch back and lets go. The further the pull, the
/// further the toy flies. While the child pulls, a row of dots shows the direction.
/// </summary>
/// <remarks>
/// Content wires the three steps of a shot. <see cref="SocketReciveProjectile"/> loads the bow when a toy is put into the pouch,
/// <see cref="LookRotation"/> aims in each frame of a pull, and <see cref="ReleaseDrag"/> shoots at its end.
/// </remarks>
[Saved]
public class CorvelleSecondProjectile : Prop
{
    private const float FLIGHT_GRAVITY = 1; // the gravity scale of a toy in flight; the toy gets its own back when it lands

    public Transform dragPoint = null!; // the handle of the pouch, which a finger pulls; at rest it lies at the bow's own position
    public Transform SocketTransform = null!; // the inside of the pouch; its first child is the toy to shoot
    public Transform UIDirectionHolder = null!; // the parent of the dots
    public Transform shootDir = null!; // the part of the bow that turns; its first child lies behind it, opposite to where it shoots

    // Between which angles the bow turns, in degrees counter-clockwise from straight up. Content must set the lower limit: no angle lies
    // between the defaults, so a bow that aims sideways wouldn't turn. For one that aims upwards, it is negative, such as -40.
    public float rotationMin = 320;
    public float rotationMax = 40;

    // The shortest and the longest pull, in units from shootDir to dragPoint. Shorter and longer ones don't count. So content must keep the
    // handle from going further than a full pull.
    public float MinBowDragDistance = 0.5f;
    public float MaxBowDragDistance = 1.5f;

    public float ProjectileForce = 10; // at a full pull
    public bool horizontalOrientation = true; // whether the bow aims sideways, and not upwards; LimitAngle tells the difference
    public float projectileRotationAngle = -180; // degrees: how the pouch is turned at rest
    public Vector2 projectileOffsetPosition = new(0, -1); // units: where the toy lies in the pouch
    public GameObject[] shootDirectionIcons = []; // the dots
    public float shootDirectionIconsDistance; // units: the length of the row of dots at a full pull
    public bool isDraggable; // whether a pull also moves the toy inside the pouch
    public bool showAimDirection; // whether the dots are shown

    private bool _isPulled; // a finger pulls the pouch
    private float _lastAngle; // degrees: the last one within the limits of a bow that aims sideways
    private float _pull; // the strength of the last pull that counted; 1 is a full pull. A mere tap on the handle shoots with it again

    /// <summary>The toy in the pouch.</summary>
    private GameObject? Toy => SocketTransform.ChildCount > 0 ? SocketTransform.GetChild(0).GameObject : null;

    protected override void Start()
    {
        dragPoint.LocalPosition = Vector3.Zero; // the room may have been left while the bow was drawn

        // Fingers must be able to touch a toy again once it has left, by a shot or because it goes back home.
        WhenRemoved(SocketTransform.GetComponent<Socket>(), toy => SetTouchable(toy.GameObject, true));
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (Toy is null) return;
        SocketTransform.LocalAngle = projectileRotationAngle;
        dragPoint.GameObject.IsActiveSelf = true;
    }

    /// <summary>Lays the toy that was put into the pouch ready for a shot.</summary>
    public void SocketReciveProjectile()
    {
        if (Toy is { } toy) Load(toy);
    }

    /// <summary>Aims, as a finger pulls the pouch. This is called in each frame of the pull.</summary>
    public void LookRotation()
    {
        if (Toy is not { } toy) return;
        if (_isPulled) Aim(toy);
        else Load(toy); // again, as a toy that was saved in the pouch hasn't been put there in this visit
        _isPulled = true;
    }

    /// <summary>Shoots, as the finger has let go of the pouch.</summary>
    public void ReleaseDrag()
    {
        if (Toy is { } toy)
        {
            SetTouchable(toy, true); // also a toy without a body, which stays in the pouch
            if (toy.GetComponent<Rigidbody2D>() is { } body) Shoot(toy, body);
        }

        // Put the pouch back.
        dragPoint.SetParent(Transform);
        dragPoint.LocalPosition = Vector3.Zero;
        SocketTransform.LocalAngle = projectileRotationAngle;
        if (showAimDirection) ShowDots(pull: 0);
        _isPulled = false;
    }

    private void Aim(GameObject toy)
    {
        Vector2 pull = shootDir.PositionXY - dragPoint.PositionXY;
        float angle = Rotations.WithUp(pull).ToEuler().Z;
        shootDir.LocalAngle = LimitAngle(angle); // an angle in the world serves as a local one, because the bow's stand is upright

        float distance = pull.Length();
        if (distance > MinBowDragDistance && distance < MaxBowDragDistance)
        {
            _pull = distance / MaxBowDragDistance;
            if (isDraggable) Sink(toy);
        }
        if (showAimDirection) ShowDots(_pull);
    }

    /// <summary>
    /// Returns the angle to which the bow turns, if a finger pulls it to the given one. Beyond the limits, a bow that aims sideways stays
    /// where it was, and one that aims upwards turns to the nearest limit.
    /// </summary>
    /// <param name="angle">From 0 to 360 degrees.</param>
    private float LimitAngle(float angle) => horizontalOrientation ? KeepLastWithinLimits(angle) : ClampAroundUp(angle);

    private float KeepLastWithinLimits(float angle)
    {
        bool isWithinLimits = rotationMin < angle && angle < rotationMax;
        if (isWithinLimits) _lastAngle = angle;
        return _lastAngle;
    }

    /// <summary>Limits an angle to both sides of straight up, which is 0. Angles to the right of it are a little less than 360.</summary>
    private float ClampAroundUp(float angle)
    {
        bool isRightOfUp = angle > 180;
        return isRightOfUp ? MathF.Max(angle, rotationMin + 360) : MathF.Min(angle, rotationMax);
    }

    /// <summary>Moves the toy deeper into the pouch, the stronger the pull is: by a unit from no pull to a full one.</summary>
    private void Sink(GameObject toy)
    {
        float lowestY = MinBowDragDistance; // units above the pouch's own position; this has no setting of its own
        toy.Transform.LocalPosition = new Vector3(0, lowestY + 1 - _pull, 0);
    }

    private void Load(GameObject toy)
    {
        toy.Transform.LocalRotation = Quaternion.Identity;
        toy.Transform.LocalPosition = projectileOffsetPosition.WithZ(0);
        SetTouchable(toy, false); // so that a finger takes hold of the pouch, and not of the toy in it
    }

    private static void SetTouchable(GameObject toy, bool isTouchable) => toy.GetComponent<BoxCollider2D>()?.IsEnabled = isTouchable;

    private void Shoot(GameObject toy, Rigidbody2D body)
    {
        Vector2 direction = (shootDir.PositionXY - shootDir.GetChild(0).PositionXY).Normalized();
        toy.GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false);
        toy.Transform.SetParent(null);
        Draggable? thing = toy.GetComponent<Draggable>();
        thing?.BeginFall(); // what falls can't leave the room
        if (thing is not null) thing.OnEndFall += RestoreGravity; // after BeginFall, which can end a fall at once
        body.BodyType = BodyType2D.Dynamic;
        body.GravityScale = FLIGHT_GRAVITY;
        body.AddForce(ProjectileForce * _pull * direction, ForceMode2D.Impulse);
    }

    private static void RestoreGravity(DraggableBase landed)
    {
        landed.OnEndFall -= RestoreGravity;
        landed.GetRigidbody().GravityScale = landed.gravityScale;
    }

    /// <summary>Spreads the dots in the direction of the shot. The first one stays at the bow.</summary>
    private void ShowDots(float pull)
    {
        UIDirectionHolder.LocalRotation = shootDir.LocalRotation;
        int count = shootDirectionIcons.Length;
        for (int i = 1; i < count; i++)
        {
            float distance = pull * i / count * shootDirectionIconsDistance;
            shootDirectionIcons[i].Transform.LocalPosition = new Vector3(0, distance, 0);
        }
    }
}
