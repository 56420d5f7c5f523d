namespace Framework.Extensions;

/// <summary>
/// Makes a toy on wheels, such as a car, face the way in which a finger drags it. Once it is put down on a floor or falls onto one, it
/// rolls on that way to the floor's end.
/// </summary>
[Saved]
public class DraggableSlideOnCollider : Behaviour
{
    private const float DRAG_BEFORE_TURN = 0.1f; // units to one side; a finger that carries the car straight up trembles by less
    private const float WHEEL_DEGREES_PER_UNIT = 100;

    public AudioClip? slidingSound;
    public Transform[] wheels = [];
    public float speed = 0.05f; // units a frame, of which there are 30 a second
    public Transform detection = null!; // the foot of the front wheel; the car stops once this is beyond the end of the ground
    public Vector3 mainScale = Vector3.One; // the scale of the picture when the car faces left
    public FrameworkEvent SlideStarted = new(); // for content, as is SlideStopped; components listen to the C# events below
    public FrameworkEvent SlideStopped = new();
    public bool isSliding; // the car rolls by itself; only StartSlide and StopSlide set this
    public bool goingLeft; // the car faces left; if not, it faces right. Content sets this once, and then only ResetScale and FaceRight.

    private Draggable? _draggable;
    private Transform _picture = null!;
    private AudioController? _sound;
    private float _dragStartX; // from here, FlipX measures how far the car was dragged to one side
    private Component? _ground; // what the car is on: the surface where a finger has put it, or the collider onto which it has fallen
    private bool _isInWind; // a fan blows at the car, which keeps it from rolling by itself
    private bool _staysAfterFall; // the car doesn't roll on after its next fall, which only brings it in front of what has hidden it
    private Routine? _rolling;
    private Routine? _turningWheels;

    public event Action? OnSlideStarted;
    public event Action? OnSlideStopped;

    protected override void Start()
    {
        _sound = this.AllocateHere(slidingSound);
        _sound?.Loop = true;
        _picture = Transform.GetChild(0);
        _dragStartX = Transform.X;

        _draggable = GetComponent<Draggable>()!;
        _draggable.onPointerDrag += Draggable_OnPointerDrag;
        _draggable.onPointerDown += Draggable_OnPointerDown;
        _draggable.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        _draggable.OnFellDown += Draggable_OnFellDown;
    }

    protected override void WhenDestroyed()
    {
        if (_draggable is null) return;
        _draggable.onPointerDrag -= Draggable_OnPointerDrag;
        _draggable.onPointerDown -= Draggable_OnPointerDown;
        _draggable.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        _draggable.OnFellDown -= Draggable_OnFellDown;
    }

    // A car that is thrown away while it rolls comes back later. Without this, its rolling sound would then play for ever.
    protected override void WhenDisabled() => StopSlide();

    /// <summary>Turns the car to the side to which it was dragged, if it was dragged far enough.</summary>
    public virtual void FlipX()
    {
        float dragged = Transform.X - _dragStartX;
        if (MathF.Abs(dragged) < DRAG_BEFORE_TURN) return;
        _dragStartX = Transform.X;
        if (dragged < 0) ResetScale();
        else FaceRight();
    }

    /// <summary>Turns the car to the left, which is how its picture is drawn.</summary>
    public virtual void ResetScale()
    {
        goingLeft = true;
        _picture.LocalScale = mainScale;
    }

    /// <summary>Makes the car roll the way it faces, to the end of the ground. Does nothing in the wind of a fan.</summary>
    public void StartSlide()
    {
        if (isSliding || _isInWind) return;
        isSliding = true;
        EventPair.Raise(SlideStarted, OnSlideStarted);
        Restart(ref _rolling, IE_Roll());
    }

    /// <summary>Makes a car that rolls stop where it is. If that is behind something, the car falls down in front of it.</summary>
    public void StopSlide()
    {
        if (!isSliding) return;
        isSliding = false;
        StopRoutine(_rolling);
        StopWheelRotatation();
        ToggleSound(false);
        EventPair.Raise(SlideStopped, OnSlideStopped);
        ComeForward();
    }

    /// <summary>Starts or stops the sound of rolling.</summary>
    public void ToggleSound(bool turnOn)
    {
        if (!turnOn) _sound.OrNone()?.Stop();
        else if (_sound.OrNone() is { IsPlaying: false } silent) silent.Play();
    }

    /// <summary>Makes the wheels turn as fast as the car moves, until <see cref="StopWheelRotatation"/> is called.</summary>
    public void StartWheelRotation() => Restart(ref _turningWheels, IE_TurnWheels());

    public void StopWheelRotatation() => StopRoutine(_turningWheels);

    protected override void WhenTriggerEntered(Collider2D other) => WhenInTrigger(other);

    protected override void WhenInTrigger(Collider2D other)
    {
        if (!IsWind(other)) return;
        _isInWind = true;
        StopSlide();
    }

    protected override void WhenTriggerLeft(Collider2D other)
    {
        if (IsWind(other)) _isInWind = false;
    }

    private static bool IsWind(Collider2D other) => other != null && other.GetComponent<AreaEffector2D>() is not null;

    /// <summary>Makes a car that is hidden fall down in front of what hides it. It doesn't roll on after that fall.</summary>
    private void ComeForward() => _staysAfterFall = IsActiveAndEnabled && _draggable?.ComeForward() == true;

    private void FaceRight()
    {
        goingLeft = false;
        _picture.LocalScale = mainScale with { X = -mainScale.X }; // mirrored
    }

    private void Draggable_OnPointerDrag(DragInputData inputData) => FlipX();

    private void Draggable_OnPointerDown(DownInputData inputData)
    {
        _isInWind = false;
        StopSlide();
        _staysAfterFall = false; // when the finger lets the car go, it may roll again
        ToggleSound(false);
        ResetScale(); // if the finger then drags the car to the right, FlipX turns it round again
    }

    private void Draggable_OnPlacedOnGround(PlacementCollider placement)
    {
        _ground = placement;
        if (IsFloor(placement)) StartSlide();
    }

    private void Draggable_OnFellDown(Contact2D collision, DraggableBase item)
    {
        _ground = collision.Collider;
        if (IsFloor(collision.Collider) && !_staysAfterFall) StartSlide();
        _staysAfterFall = false;
    }

    /// <summary>Returns whether cars roll on this ground. On a table or a shelf, they stay where they are.</summary>
    private static bool IsFloor(Component ground) => ground.GameObject.Layer != LayerTable.NON_FLOOR;

    private IEnumerator IE_Roll()
    {
        ToggleSound(true);
        StartWheelRotation();
        while (!IsAtEndOfGround() && !IsAtEndOfRoom())
        {
            RollOneStep();
            yield return Wait.NextFrame;
        }

        // One more step takes the front wheel well over the edge, without a sound. The car is on no ground then.
        _ground = null;
        ToggleSound(false);
        RollOneStep();
        yield return Wait.NextFrame;
        StopSlide();
    }

    private void RollOneStep()
    {
        var step = new Vector3(goingLeft ? -speed : speed, 0, 0);
        Transform.Position += Vector3.Transform(step, Transform.Rotation); // the way the car points, even if it is tilted
    }

    private bool IsAtEndOfGround() => _ground.OrNone() switch
    {
        PlacementCollider surface => !IsOver(surface),
        Collider2D collider => IsBeyond(collider.Bounds.Min.X, collider.Bounds.Max.X),
        _ => false,
    };

    // A floor reaches beyond the ends of the room, but no finger could get the car back from there.
    private bool IsAtEndOfRoom() =>
        _draggable?.GetCurrentRoom?.FindEndsAround(Transform.X) is var (left, right) && IsBeyond(left, right);

    // A surface may consist of several colliders, with furniture between them.
    private bool IsOver(PlacementCollider surface)
    {
        using var areas = new PooledList<Collider2D>();
        foreach (Collider2D area in surface.GetComponents(areas.List))
        {
            if (area.Contains(detection.PositionXY)) return true;
        }
        return false;
    }

    /// <summary>Returns whether the front wheel is beyond the end to which the car rolls.</summary>
    private bool IsBeyond(float left, float right) => goingLeft ? detection.X < left : detection.X > right;

    private IEnumerator IE_TurnWheels()
    {
        while (true)
        {
            Vector2 before = Transform.PositionXY;
            yield return Wait.EndOfFrame;
            float degrees = Vector2.Distance(before, Transform.PositionXY) * WHEEL_DEGREES_PER_UNIT;
            foreach (Transform wheel in wheels ?? []) wheel.OrNone()?.LocalAngle += degrees;
        }
    }
}
