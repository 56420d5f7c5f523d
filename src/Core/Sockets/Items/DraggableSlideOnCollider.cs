namespace Framework.Extensions;

/// <summary>A toy car that faces the way it is dragged and, once put down, rolls on to the end of its surface.</summary>
[Saved]
public class DraggableSlideOnCollider : Behaviour
{
    private const float TURNS_AFTER = 0.1f; // units of dragging
    private const float WHEEL_DEGREES_PER_UNIT = 100;

    public AudioClip? slidingSound;
    public Transform[] wheels = [];
    public float speed = 0.05f; // units a frame
    public Transform detection = null!; // at the foot of the front wheel
    public Vector3 mainScale = Vector3.One; // of its picture, facing left
    public FrameworkEvent SlideStarted = new();
    public FrameworkEvent SlideStopped = new();
    public bool isSliding;
    public bool goingLeft;

    private AudioController? audioController;
    private Draggable? draggable;
    private Transform spritesTransform = null!;
    private Vector2 previousPosition;
    private bool hasToMove;
    private bool isUnderEffector;
    private bool _isComingForward; // from where it had rolled behind somebody: it does not roll on
    private PlacementCollider? currentPlacement;
    private Collider2D? currentCollision; // what it has landed on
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

    // Swept up as it rolled, it would come back with the sound of rolling for ever.
    protected override void WhenDisabled() => StopSlide();

    /// <summary>Faces the way that it has been dragged.</summary>
    public virtual void FlipX()
    {
        // By that alone: carried straight up, it would flip at each tremble.
        if (MathF.Abs(Transform.X - previousPosition.X) < TURNS_AFTER) return;
        if (Transform.X < previousPosition.X) ResetScale();
        else
        {
            goingLeft = false;
            spritesTransform.LocalScale = mainScale with { X = -1 };
        }
        previousPosition = Transform.PositionXY;
    }

    /// <summary>Faces left.</summary>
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
        if (!turnOn) audioController.OrNone()?.Stop(); // also one that is hidden just now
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
        _isComingForward = false; // caught before it had landed, it rolls again
        ToggleSound(false);
        ResetScale();
    }

    // Either forgets the other: the surface that it was lifted from must not end this roll.
    private void Draggable_OnPlacedOnGround(PlacementCollider placement)
    {
        currentPlacement = placement;
        currentCollision = null;
        if (placement.GameObject.Layer != LayerTable.NON_FLOOR) StartSlide();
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
            if (HasRunOutOfRoad())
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

    // Floors reach past the ends of the room, where no finger could fetch it.
    private bool HasRunOutOfRoad() =>
        (currentCollision != null && IsBeyond(currentCollision.Bounds.Min.X, currentCollision.Bounds.Max.X))
        || (currentPlacement != null && !IsOver(currentPlacement))
        || (draggable?.GetCurrentRoom?.EndsAround(Transform.X) is var (left, right) && IsBeyond(left, right));

    // A floor is pieced together around the furniture.
    private bool IsOver(PlacementCollider floor)
    {
        using var areas = new Scratch<Collider2D>();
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
