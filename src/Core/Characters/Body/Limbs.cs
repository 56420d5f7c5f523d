namespace Framework.Extensions;

/// <summary>Arms and legs trail behind a body that is carried, fly apart when it falls, and settle when it stops.</summary>
[Saved]
public partial class Limbs : Behaviour
{
    private const float QUARTER_TURN = 90;
    private const float FALLING = 180;
    private const float TUNED_FOR_FRAME_RATE = 60;

    public Module[] limbs = [];
    public float minSpeedFactor = 0.1f; // units a frame: slower is standing still
    public float maxSpeedFactor = 3; // units a frame at which they swing fastest
    public Vector2 moveDelta; // only the save format asks for it
    public FlipConsidering considerFlip;
    [Saved] private bool _isSaved; // they were put at rest once, and keep their angles from then on
    [Saved] private bool _isMoving;
    [Saved] private bool _frozen;

    private Vector2 _lastPosition;

    /// <summary>Whose mirrored scale counts.</summary>
    public enum FlipConsidering { Parent, Self, None }

    public bool Frozen { get => _frozen; set => _frozen = value; }

    public bool IsFlipped => considerFlip switch
    {
        FlipConsidering.Parent => Transform.Parent?.LocalScale.X < 0,
        FlipConsidering.Self => Transform.LocalScale.X < 0,
        _ => false,
    };

    private IEnumerable<Module> Assigned => (limbs ?? []).Where(limb => limb?.transform != null);

    protected override void Start()
    {
        _lastPosition = Transform.PositionXY; // or everybody flails on entering a room
        if (_isSaved) return;
        foreach ((int index, Module? limb) in (limbs ?? []).Index())
        {
            string parent = Transform.Parent is { } above ? above.Name + "/" : "";
            if (limb?.transform == null) Debug.LogError($"Limb #{index} is not assigned on {parent}{Name}.", this);
            else limb.TurnTo(limb.defaultRotation);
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

    public void SetFreeze(bool freeze) => Frozen = freeze;

    public void SetToDefaults(bool capturePose)
    {
        if (capturePose) CapturePose();
        foreach (Module limb in Assigned)
            limb.TurnTo(IsModuleGlobalyFlipped(limb) ? -limb.defaultRotation : limb.defaultRotation);
    }

    /// <summary>Whether the limb hangs on the other side than it was made for.</summary>
    public bool IsModuleGlobalyFlipped(Module module) =>
        module.defaultRotation != 0 && (module.transform.OrNone()?.X < Transform.X) != (module.horizontalBalance < 0);

    public void CapturePose()
    {
        foreach (Module limb in Assigned) limb.capturedRotation = limb.transform!.Angle;
    }

    public void SetFromCapture()
    {
        foreach (Module limb in Assigned) limb.TurnTo(limb.capturedRotation);
    }

    private void Settle(float seconds)
    {
        bool flipped = IsFlipped;
        foreach (Module? limb in limbs ?? []) limb?.Rotate(seconds, relativeInertia: true, flipped);
    }

    private void Trail(Vector2 moved, float seconds)
    {
        moveDelta = moved;
        float swing = SwingAgainst(moved);
        float speed = Maths.InverseLerp(0, maxSpeedFactor, moved.Length()) * seconds * TUNED_FOR_FRAME_RATE;
        foreach (Module? limb in limbs ?? [])
            limb?.Rotate(speed, swing == FALLING ? limb.horizontalBalance * QUARTER_TURN : swing, IsFlipped, flipped: false);
    }

    private float SwingAgainst(Vector2 moved)
    {
        if (MathF.Abs(moved.X) > minSpeedFactor) return -MathF.Sign(moved.X) * QUARTER_TURN;
        return moved.Y < -minSpeedFactor ? FALLING : 0;
    }
}
