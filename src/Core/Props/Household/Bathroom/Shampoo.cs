using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A bottle that tilts to the head that it is held at, and then lets it foam.</summary>
[Saved]
public class Shampoo : Prop, IWorksOnPeople
{
    public bool rotate = true; // off: it foams at once
    // Seconds, degrees, seconds.
    public float rotationDuration = 0.3f;
    public float rotationAngle = 45;
    public float rotatedCooldown = 1;
    public ParticleSystemEntity? particleSystemEntity; // the foam
    public SocketTag[] socketTags = []; // those of heads
    public FrameworkEvent animationStart = new();
    public FrameworkEvent animationEnd = new();
    public FrameworkEvent shampooAdded = new();

    private SocketBase? _head;
    private IShampooInteractor? _interactor;
    private Tween? _tilt;

    public event Action? onAnimationStart;
    public event Action? onAnimationEnd;
    public event Action? onShampooAdded;

    private Transform? Picture => Transform.ChildCount > 0 ? Transform.GetChild(0) : null;

    protected override void Start()
    {
        if (GetComponent<DraggableSocketHandler>() is { } handler)
        {
            handler.onOverSocketEnter += Handler_onOverSocketEnter;
            handler.onOverSocketExit += Handler_onOverSocketExit;
            handler.shouldBeReceivedBySocket += Handler_onShouldBeReceivedBySocket;
            WhenGone(() =>
            {
                handler.onOverSocketEnter -= Handler_onOverSocketEnter;
                handler.onOverSocketExit -= Handler_onOverSocketExit;
                handler.shouldBeReceivedBySocket -= Handler_onShouldBeReceivedBySocket;
            });
        }
        WhenReleased(GetComponent<Draggable>(), Draggable_onPointerUp);
    }

    /// <summary>It stands upright again.</summary>
    public void RotateBack()
    {
        CancelCalls(nameof(RotateBack));
        _tilt?.Kill();
        Picture?.LocalAngle = 0;
    }

    bool IWorksOnPeople.FinishWork()
    {
        if (_head is null) return false;
        _tilt?.Kill(complete: true);
        return true;
    }

    protected virtual void StartControllerParticles()
    {
        if (_interactor is not null && Object.IsAlive(_interactor)) _interactor.PlayShampooParticles(particleSystemEntity);
        EventPair.Raise(onShampooAdded, shampooAdded);
    }

    protected virtual bool Handler_onShouldBeReceivedBySocket(
        Socket socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        InteractorOf(socket)?.CanApplyShampoo() ?? true;

    protected virtual void Handler_onOverSocketEnter(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsHead(socket)) return;
        _head = socket;
        _interactor = InteractorOf(socket);
        if (rotate) TiltTo(socket.Transform);
        else StartControllerParticles();
    }

    protected virtual void Handler_onOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (socket != _head) return; // it is at the next one already
        _head = null;
        _interactor = null;
        if (rotate) RotateBack();
    }

    private static IShampooInteractor? InteractorOf(SocketBase socket) =>
        socket.Transform.Parent?.GetComponentBelow<IShampooInteractor>();

    private bool IsHead(SocketBase socket) => socket is Socket tagged && Array.Exists(socketTags, tag => tagged.HasTag(tag));

    private void Draggable_onPointerUp()
    {
        if (rotate) RotateBack();
    }

    private void TiltTo(Transform head)
    {
        RotateBack();
        float angle = head.X < Transform.X ? rotationAngle : -rotationAngle;
        _tilt = Picture?.TweenLocalRotation(angle, rotationDuration).WhenComplete(Pour);
        EventPair.Raise(onAnimationStart, animationStart);
    }

    private void Pour()
    {
        EventPair.Raise(onAnimationEnd, animationEnd);
        StartControllerParticles();
        CallLater(nameof(RotateBack), rotatedCooldown);
    }
}
