namespace Framework.Extensions;

/// <summary>Turns a toy car to where a finger drags it, and lets it roll on to the end of the floor that it is put on.</summary>
[Saved]
public class DraggableSlideOnCollider : Behaviour
{
    private const float DRAG_BEFORE_TURN = 0.1f; // units that a finger must drag the car to one side
    private const float WHEEL_DEGREES_PER_UNIT = 100;

    public AudioClip? slidingSound;
    public Transform[] wheels = [];
    public float speed = 0.05f; // units a frame
    public Transform detection = null!; // the point that must be on the surface, at the foot of the front wheel
    public Vector3 mainScale = Vector3.One; // the scale of the picture when the car faces left
    public FrameworkEvent SlideStarted = new();
    public FrameworkEvent SlideStopped = new();
    public bool isSliding;
    public bool goingLeft;

    private AudioController? audioController;
    private Draggable? draggable;
    private Transform spritesTransform = null!;
    private Vector2 previousPosition;
    private bool hasToMove;
    private bool isUnderEffector; // the car is in the wind of a fan
    private bool _isComingForward; // it has rolled behind something, falls down before that, and must not roll on there
    private PlacementCollider? currentPlacement; // the surface on which a finger has put the car
    private Collider2D? currentCollision; // the surface onto which the car has fallen
    private Routine? _rolling;
    private Routine? _turning;

    public event Action? OnSlideStarted;
    public event Action? OnSlideStopped;

    protected override void Start()
    {
        audioController = this.AllocateHere(slidingSound);
        audioController?.Loop = true;
        spritesTransform = Transform.GetChild(0);
        previousPosition = Transform.PositionXY;

        draggable = GetComponent<Draggable>()!;
        draggable.onPointerDrag += Draggable_OnPointerDrag;
        draggable.onPointerDown += Draggable_OnPointerDown;
        draggable.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        draggable.OnFellDown += Draggable_OnFellDown;
    }

    protected override void WhenDestroyed()
    {
        if (draggable is null) return;
        draggable.onPointerDrag -= Draggable_OnPointerDrag;
        draggable.onPointerDown -= Draggable_OnPointerDown;
        draggable.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        draggable.OnFellDown -= Draggable_OnFellDown;
    }

    // A car that is thrown away while it rolls comes back later. Its rolling sound would then play for ever.
    protected override void WhenDisabled() => StopSlide();

    /// <summary>Turns the car to the side to which it has been dragged.</summary>
    public virtual void FlipX()
    {
        // A finger that carries the car straight up trembles, and must not turn it all the time.
        if (MathF.Abs(Transform.X - previousPosition.X) < DRAG_BEFORE_TURN) return;
        if (Transform.X < previousPosition.X)
        {
            ResetScale();
        }
        else
        {
            goingLeft = false;
            spritesTransform.LocalScale = mainScale with { X = -1 };
        }
        previousPosition = Transform.PositionXY;
    }

    /// <summary>Turns the car to the left.</summary>
    public virtual void ResetScale()
    {
        goingLeft = true;
        spritesTransform.LocalScale = mainScale;
    }

    public void StartSlide()
    {
        if (isSliding || isUnderEffector) return;
        isSliding = true;
        EventPair.Raise(SlideStarted, OnSlideStarted);
        Restart(ref _rolling, IE_Roll());
    }

    public void StopSlide()
    {
        if (!isSliding) return;
        isSliding = false;
        StopRoutine(_rolling);
        StopWheelRotatation();
        ToggleSound(false);
        EventPair.Raise(SlideStopped, OnSlideStopped);
        _isComingForward = IsActiveAndEnabled && draggable?.ComeForward() == true;
    }

    public void ToggleSound(bool turnOn)
    {
        if (!turnOn) audioController.OrNone()?.Stop();
        else if (audioController.OrNone() is { IsPlaying: false } silent) silent.Play();
    }

    public void StartWheelRotation() => Restart(ref _turning, IE_TurnWheels());

    public void StopWheelRotatation() => StopRoutine(_turning);

    protected override void WhenTriggerEntered(Collider2D other) => WhenInTrigger(other);

    protected override void WhenInTrigger(Collider2D other)
    {
        if (!IsWind(other)) return;
        isUnderEffector = true;
        StopSlide();
    }

    protected override void WhenTriggerLeft(Collider2D other)
    {
        if (IsWind(other)) isUnderEffector = false;
    }

    private static bool IsWind(Collider2D other) => other != null && other.GetComponent<AreaEffector2D>() is not null;

    private void Draggable_OnPointerDrag(DragInputData inputData) => FlipX();

    private void Draggable_OnPointerDown(DownInputData inputData)
    {
        isUnderEffector = false;
        StopSlide();
        _isComingForward = false; // the finger may have caught the car before it had landed, and the next time it rolls again
        ToggleSound(false);
        ResetScale();
    }

    // The car is either put on a surface or falls onto one. Each of these two methods forgets the surface that the other has noted: the car
    // has left that, and must not stop at its end.
    private void Draggable_OnPlacedOnGround(PlacementCollider placement)
    {
        currentPlacement = placement;
        currentCollision = null;
        if (placement.GameObject.Layer != LayerTable.NON_FLOOR) StartSlide(); // on a table or a shelf, the car stays where it is
    }

    private void Draggable_OnFellDown(Contact2D collision, DraggableBase item)
    {
        currentPlacement = null;
        currentCollision = collision.Collider;
        if (collision.Collider.GameObject.Layer != LayerTable.NON_FLOOR && !_isComingForward) StartSlide();
        _isComingForward = false;
    }

    private IEnumerator IE_Roll()
    {
        ToggleSound(true);
        StartWheelRotation();
        hasToMove = true;
        while (hasToMove)
        {
            if (IsAtEnd())
            {
                currentPlacement = null;
                currentCollision = null;
                hasToMove = false;
                ToggleSound(false);
            }
            Transform.Position += Vector3.Transform(new Vector3(goingLeft ? -speed : speed, 0, 0), Transform.Rotation);
            yield return Wait.NextFrame;
        }
        StopSlide();
    }

    /// <summary>Returns whether the car has come to the end of its surface or of the room.</summary>
    private bool IsAtEnd()
    {
        if (currentCollision != null && IsBeyond(currentCollision.Bounds.Min.X, currentCollision.Bounds.Max.X)) return true;
        if (currentPlacement != null && !IsOver(currentPlacement)) return true;

        // A floor reaches beyond the ends of the room, but no finger could get the car back from there.
        return draggable?.GetCurrentRoom?.FindEndsAround(Transform.X) is var (left, right) && IsBeyond(left, right);
    }

    // A floor may consist of several colliders, with furniture between them.
    private bool IsOver(PlacementCollider floor)
    {
        using var areas = new PooledList<Collider2D>();
        foreach (Collider2D area in floor.GetComponents(areas.List))
        {
            if (area.Contains(detection.PositionXY)) return true;
        }
        return false;
    }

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
