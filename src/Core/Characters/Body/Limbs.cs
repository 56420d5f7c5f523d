namespace Framework.Extensions;

/// <summary>
/// Swings the arms and legs of a person who is moved. They trail behind when the person is carried sideways, spread when the person falls,
/// and come to rest when the person does.
/// </summary>
[Saved]
public partial class Limbs : Behaviour
{
    private const float QUARTER_TURN = 90; // degrees
    private const float USUAL_FRAME_RATE = 60; // frames a second for which content has chosen the speeds of limbs

    public Module[] limbs = [];

    // How fast the body moves, in units a frame.
    public float minSpeedFactor = 0.1f; // a slower body counts as still
    public float maxSpeedFactor = 3; // the limbs of a faster body turn no faster

    public Vector2 moveDelta; // nothing reads this, but it is saved
    public FlipConsidering considerFlip;
    [Saved] private bool _isSaved; // the limbs were put at rest once, when they were new; after a load, they keep their angles
    [Saved] private bool _isMoving;
    [Saved] private bool _frozen;

    private Vector2 _lastPosition;

    /// <summary>Which object tells by its negative scale that the body is mirrored.</summary>
    public enum FlipConsidering { Parent, Self, None }

    /// <summary>Whether the limbs keep their angles, however the body is moved.</summary>
    public bool Frozen { get => _frozen; set => _frozen = value; }

    /// <summary>Whether the body is mirrored.</summary>
    public bool IsFlipped => considerFlip switch
    {
        FlipConsidering.Parent => Transform.Parent?.LocalScale.X < 0,
        FlipConsidering.Self => Transform.LocalScale.X < 0,
        _ => false,
    };

    // Isn't used in Update, because it allocates memory.
    private IEnumerable<Module> AssignedLimbs => (limbs ?? []).Where(limb => limb?.transform != null);

    protected override void Start()
    {
        _lastPosition = Transform.PositionXY; // otherwise, everybody's limbs would swing as a room opens
        if (_isSaved) return;
        foreach ((int index, Module? limb) in (limbs ?? []).Index())
        {
            if (limb?.transform != null)
            {
                limb.TurnTo(limb.defaultRotation);
                continue;
            }
            string parent = Transform.Parent is { } above ? above.Name + "/" : "";
            Debug.LogError($"Limb #{index} is not assigned on {parent}{Name}.", this);
        }
        _isSaved = true;
    }

    protected override void Update(float seconds)
    {
        if (_frozen) return;
        Vector2 moved = Transform.PositionXY - _lastPosition;
        _isMoving = moved.Length() >= minSpeedFactor;
        _lastPosition = Transform.PositionXY;
        if (_isMoving) Trail(moved, seconds);
        else Settle(seconds);
    }

    /// <summary>Sets <see cref="Frozen"/>.</summary>
    public void SetFreeze(bool freeze) => Frozen = freeze;

    /// <summary>Puts the limbs at rest at once.</summary>
    /// <param name="capturePose">Whether <see cref="SetFromCapture"/> can bring back their present angles.</param>
    public void SetToDefaults(bool capturePose)
    {
        if (capturePose) CapturePose();
        foreach (Module limb in AssignedLimbs)
        {
            float angle = IsModuleGlobalyFlipped(limb) ? -limb.defaultRotation : limb.defaultRotation;
            limb.TurnTo(angle);
        }
    }

    /// <summary>
    /// Whether a limb is on the other side of the body than it was made for. Unlike <see cref="IsFlipped"/>, this also notices when
    /// something further up in the object tree has mirrored the body.
    /// </summary>
    public bool IsModuleGlobalyFlipped(Module module)
    {
        if (module.defaultRotation == 0) return false; // a limb that hangs straight down is its own mirror image
        bool isOnLeft = module.transform.OrNone()?.X < Transform.X;
        bool belongsOnLeft = module.horizontalBalance < 0;
        return isOnLeft != belongsOnLeft;
    }

    /// <summary>Remembers the present angles of the limbs for <see cref="SetFromCapture"/>.</summary>
    public void CapturePose()
    {
        foreach (Module limb in AssignedLimbs) limb.capturedRotation = limb.transform!.Angle;
    }

    /// <summary>Gives the limbs the angles back that they had at the last <see cref="CapturePose"/>.</summary>
    public void SetFromCapture()
    {
        foreach (Module limb in AssignedLimbs) limb.TurnTo(limb.capturedRotation);
    }

    /// <summary>Lets the limbs come to rest. If the body is mirrored, so are their angles.</summary>
    private void Settle(float seconds)
    {
        bool isFlipped = IsFlipped;
        foreach (Module? limb in limbs ?? []) limb?.Rotate(seconds, mirrorsSwing: true, mirrorsPose: isFlipped);
    }

    /// <summary>
    /// Lets the limbs trail behind the body, or spread if it falls. Their angles depend only on how the body moves, and not on whether it
    /// is mirrored.
    /// </summary>
    /// <param name="moved">How far the body has moved in this frame, in units.</param>
    private void Trail(Vector2 moved, float seconds)
    {
        moveDelta = moved;
        bool movesSideways = MathF.Abs(moved.X) > minSpeedFactor;
        bool falls = !movesSideways && moved.Y < -minSpeedFactor;
        float angleBehindBody = movesSideways ? -MathF.Sign(moved.X) * QUARTER_TURN : 0;

        // The faster the body moves, the faster its limbs turn. At full speed, they turn by their rotationSpeed in a frame, and not in a
        // second as when they come to rest.
        float shareOfFullSpeed = Maths.InverseLerp(0, maxSpeedFactor, moved.Length());
        float step = shareOfFullSpeed * seconds * USUAL_FRAME_RATE;
        foreach (Module? limb in limbs ?? [])
        {
            if (limb is null) continue;
            float angle = falls ? limb.horizontalBalance * QUARTER_TURN : angleBehindBody;
            limb.Rotate(step, angle, mirrorsSwing: IsFlipped, mirrorsPose: false);
        }
    }
}
