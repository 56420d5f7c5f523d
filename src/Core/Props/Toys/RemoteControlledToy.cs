using static Framework.Extensions.RemoteToyDirections;

namespace Framework.Extensions;

/// <summary>A toy to carry about that a tap hands over to its remote control: then it drives up walls, and the view follows.</summary>
[Saved]
public class RemoteControlledToy : Prop, IRemoteControlledToy
{
    private const int BEFORE_ALL_ELSE = 32000; // sorting order

    public float speed = 0.25f; // its square is the way of a frame, in units
    public float roomLimitOffset = 1; // units that it keeps from the room's ends
    public float zRotationOnMove; // degrees that it leans while it drives sideways
    public float maxY = 7.5f;
    public AudioClip? audioClip;
    public bool loopAudio = true;

    private IRemoteControl? _remote;
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private AudioController? _motor;
    private Directions _currentDirection;

    public bool ShouldMove { get; private set; }

    protected override void Start()
    {
        _draggable = GetComponent<Draggable>();
        WhenTapped(_draggable, OnPointerTap);
        _remote = GetComponentBelow<IRemoteControl>(includeInactive: true);
        if (_remote is null)
        {
            Debug.LogWarning(
                $"{GetType().FullName} has no accessible remote. It will act as a simple draggable.", this);
            return;
        }
        _remote.Initialize();
        _motor = this.AllocateHere(audioClip);
        _motor?.Loop = loopAudio;
        _rooms = ManagerRunner.Find<RoomManager>();
        BeforeSave(Park);
        WhenLoaded(Park);
    }

    public virtual Transform GetTransform() => Transform;

    public virtual void SetDirection(Directions direction) => _currentDirection = direction;

    public virtual void OnPointerTap()
    {
        if (!IsEnabled || !IsAlive(_remote)) return;
        GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false); // or a hand would stay full
        _remote.Toggle(true);
        _draggable.OrNone()?.sortingGroup.OrNone()?.SortingOrder = BEFORE_ALL_ELSE;
        this.SetNullParent();
        DisableDraggableComponent();
    }

    public virtual void StartMoving()
    {
        if (!IsEnabled) return;
        ShouldMove = true;
        if (_motor.OrNone() is { IsPlaying: false } motor) motor.Play();
    }

    public virtual void StopMoving()
    {
        ShouldMove = false;
        Transform.LocalAngle = 0;
        _motor.OrNone()?.Stop(); // also one that is hidden just now
    }

    public virtual void DisableDraggableComponent() => SetDraggable(false);

    public virtual void EnableDraggableComponent()
    {
        SetDraggable(true);
        _draggable.OrNone()?.BeginFall();
    }

    protected override void Update(float seconds)
    {
        if (!ShouldMove) return;
        Vector2 next = Transform.PositionXY + Way(_currentDirection) * speed * Maths.Clamp01(speed);
        Face(_currentDirection);
        Room? room = _rooms.OrNone()?.CurrentRoom.OrNone();
        if (room is not null && !IsWithin(room, next)) return;

        Transform.Position = next.WithZ(0);
        if (room is { disableSlide: false }) _rooms!.GameCameraController.MoveCamera(next.X);
    }

    private static Vector2 Way(Directions direction) => direction switch
    {
        Directions.Left => -Vector2.UnitX,
        Directions.Right => Vector2.UnitX,
        Directions.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    // It is drawn facing left.
    private void Face(Directions direction)
    {
        if (direction is Directions.Up or Directions.Down) return;
        bool isLeft = direction == Directions.Left;
        Transform.LocalAngle = isLeft ? zRotationOnMove : -zRotationOnMove;
        Transform.GetChild(0).LocalScale = isLeft ? Vector3.One : new Vector3(-1, 1, 0);
    }

    private bool IsWithin(Room room, Vector2 next)
    {
        // Where the room does not slide, as in a loft, it stays in view.
        Rect space = room.disableSlide
            ? ComponentExtensions.CalculateMainCameraBounds()
            : Rect.FromCorners(new Vector2(room.LeftLimit, 0), new Vector2(room.RightLimit, maxY));
        return _currentDirection switch
        {
            Directions.Left => next.X > space.Min.X + roomLimitOffset,
            Directions.Right => next.X < space.Max.X - roomLimitOffset,
            Directions.Up => next.Y < space.Min.Y + maxY - roomLimitOffset,
            _ => next.Y > space.Min.Y + roomLimitOffset,
        };
    }

    private void Park()
    {
        if (!ShouldMove) return;
        StopMoving();
        _remote?.Toggle(false);
    }

    private void SetDraggable(bool isDraggable)
    {
        if (_draggable == null) return;
        _draggable.draggableRigidbody2D.OrNone()?.IsSimulated = isDraggable;
        _draggable.IsEnabled = isDraggable;
    }
}
