using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A bottle of shampoo. Held over somebody's hair, it tilts, and the hair foams.</summary>
[Saved]
public class Shampoo : Prop, IWorksOnPeople
{
    public bool rotate = true; // if false, the hair foams at once, without any tilting
    public float rotationDuration = 0.3f; // seconds until the bottle is tilted
    public float rotationAngle = 45; // degrees
    public float rotatedCooldown = 1; // seconds for which the bottle stays tilted after that, while it pours
    public ParticleSystemEntity? particleSystemEntity; // the foam
    public SocketTag[] socketTags = []; // the tags of the sockets over which it works: those of hair

    // Content listens to these events. Components listen to the C# events below, which are raised together with them.
    public FrameworkEvent animationStart = new(); // the bottle begins to tilt
    public FrameworkEvent animationEnd = new(); // the bottle has tilted
    public FrameworkEvent shampooAdded = new(); // the hair foams

    // The head over which the bottle is held, and the hair on it. Both are null while it is held anywhere else.
    private SocketBase? _head;
    private IShampooInteractor? _hair;

    private Tween? _tilt; // lets the bottle pour at its end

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

    /// <summary>Puts the bottle upright again.</summary>
    public void RotateBack()
    {
        CancelCalls(nameof(RotateBack));
        _tilt?.Kill();
        Picture?.LocalAngle = 0;
    }

    // The bottle's Draggable calls this before it says that the finger has let go, which puts the bottle upright.
    bool IWorksOnPeople.FinishWork()
    {
        if (_head is null) return false;
        _tilt?.Kill(complete: true); // pours at once if the finger has let go before the bottle had tilted
        return true;
    }

    /// <summary>Makes the hair foam.</summary>
    protected virtual void StartControllerParticles()
    {
        if (_hair is not null && Object.IsAlive(_hair)) _hair.PlayShampooParticles(particleSystemEntity);
        EventPair.Raise(onShampooAdded, shampooAdded);
    }

    /// <summary>Returns whether a socket may take the bottle: any may, but for those on a head that takes no shampoo now.</summary>
    protected virtual bool Handler_onShouldBeReceivedBySocket(
        Socket socket, ZoneEventData? zoneEventData, DraggableEventData? draggableEventData) =>
        FindHair(socket)?.CanApplyShampoo() ?? true;

    protected virtual void Handler_onOverSocketEnter(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (!IsHead(socket)) return;
        _head = socket;
        _hair = FindHair(socket);
        if (rotate) TiltTo(socket.Transform);
        else StartControllerParticles();
    }

    protected virtual void Handler_onOverSocketExit(
        SocketBase socket, ZoneEventData zoneEventData, DraggableEventData draggableEventData)
    {
        if (socket != _head) return; // the bottle is over the next head already
        _head = null;
        _hair = null;
        if (rotate) RotateBack();
    }

    /// <summary>Finds the hair on the head that has a socket. Both are parts of the head.</summary>
    private static IShampooInteractor? FindHair(SocketBase socket) =>
        socket.Transform.Parent?.GetComponentBelow<IShampooInteractor>();

    private bool IsHead(SocketBase socket) => socket is Socket tagged && Array.Exists(socketTags, tag => tagged.HasTag(tag));

    private void Draggable_onPointerUp()
    {
        if (rotate) RotateBack();
    }

    private void TiltTo(Transform head)
    {
        RotateBack();
        bool isHeadOnLeft = head.X < Transform.X;
        float angle = isHeadOnLeft ? rotationAngle : -rotationAngle; // the top of the bottle goes towards the head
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
