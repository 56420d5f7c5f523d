using static Framework.Extensions.RemoteToyDirections;

namespace Framework.Extensions;

/// <summary>
/// A toy with a remote control. Fingers carry it about like any other toy, until a tap takes out its remote control. Then it is driven,
/// also up into the air, and the view follows it.
/// </summary>
[Saved]
public class RemoteControlledToy : Prop, IRemoteControlledToy
{
    private const int FRONT_ORDER = 32000; // sorting order in front of everything else

    public float speed = 0.25f; // up to 1, the square of this is how many units the toy moves in each frame, of which there are 30 a second
    public float roomLimitOffset = 1; // units that the toy keeps from the edges of the room
    public float zRotationOnMove; // degrees that the toy leans while it drives to the side
    public float maxY = 7.5f; // units above the lower edge of the room or the view; the toy keeps roomLimitOffset from this height, too
    public AudioClip? audioClip; // the motor
    public bool loopAudio = true;

    private IRemoteControl? _remote;
    private Draggable? _draggable;
    private RoomManager? _rooms;
    private AudioController? _motor;
    private Directions _direction;

    /// <summary>Whether the toy is driving just now.</summary>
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

    public virtual void SetDirection(Directions direction) => _direction = direction;

    /// <summary>Takes out the remote control, and makes the toy ready to be driven.</summary>
    public virtual void OnPointerTap()
    {
        if (!IsEnabled || !IsAlive(_remote)) return;
        GetComponent<SocketHandlerBase>()?.DiscardFromCurrentSocket(drop: false); // frees the hand that may hold the toy
        _remote.Toggle(true);
        _draggable.OrNone()?.sortingGroup.OrNone()?.SortingOrder = FRONT_ORDER; // until the toy lands, which gives it another one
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
        _motor.OrNone()?.Stop();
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
        Vector2 step = WayTo(_direction) * speed * Maths.Clamp01(speed);
        Vector2 next = Transform.PositionXY + step;
        Face(_direction);
        Room? room = _rooms.OrNone()?.CurrentRoom.OrNone();
        if (room is not null && !MayDriveTo(next, room)) return;

        Transform.Position = next.WithZ(0);
        if (room is { disableSlide: false }) _rooms!.GameCameraController.MoveCamera(next.X);
    }

    /// <summary>Returns a direction as a vector with a length of 1.</summary>
    private static Vector2 WayTo(Directions direction) => direction switch
    {
        Directions.Left => -Vector2.UnitX,
        Directions.Right => Vector2.UnitX,
        Directions.Up => Vector2.UnitY,
        _ => -Vector2.UnitY,
    };

    /// <summary>Turns the toy to the side to which it drives. On the way up or down, it stays as it is.</summary>
    private void Face(Directions direction)
    {
        if (direction is Directions.Up or Directions.Down) return;
        bool isLeft = direction == Directions.Left;
        Transform.LocalAngle = isLeft ? zRotationOnMove : -zRotationOnMove;
        Transform pictures = Transform.GetChild(0);
        pictures.LocalScale = isLeft ? Vector3.One : new Vector3(-1, 1, 0); // the toy is drawn facing left; z doesn't matter
    }

    private bool MayDriveTo(Vector2 next, Room room)
    {
        float leftEnd = room.LeftLimit;
        float rightEnd = room.RightLimit;
        float floor = 0;
        if (room.disableSlide) // in a room that doesn't slide just now, as in a loft, the toy has to stay in view
        {
            Rect view = ComponentExtensions.CalculateMainCameraBounds();
            leftEnd = view.Min.X;
            rightEnd = view.Max.X;
            floor = view.Min.Y;
        }
        return _direction switch
        {
            Directions.Left => next.X > leftEnd + roomLimitOffset,
            Directions.Right => next.X < rightEnd - roomLimitOffset,
            Directions.Up => next.Y < floor + maxY - roomLimitOffset,
            _ => next.Y > floor + roomLimitOffset,
        };
    }

    /// <summary>Ends the drive when the room is saved or loaded.</summary>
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
