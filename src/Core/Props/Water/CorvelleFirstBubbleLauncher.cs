using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Sends up one large bubble after another. A person or thing that is put into a bubble rises with it, and falls down when it pops.
/// </summary>
public class CorvelleFirstBubbleLauncher : Prop
{
    private const int SOCKET_INDEX = 1; // the socket's place among the bubble's children
    private const float GROWING_SECONDS = 0.5f;
    private const float SWELLING_SECONDS = 0.3f;

    // Sorting orders of the bubble's socket. The front of the glass lies between them.
    private const int EMPTY_SOCKET_ORDER = 5;
    private const int FULL_SOCKET_ORDER = 2;

    // How a bubble moves. All forces are speeds, in units a frame.
    public float launchForce = 10; // at the start, in the direction of the launch
    public float randomLaunchForce = 2; // the launch is faster or slower by up to this much
    public float forceDamping = 0.1f; // how much of the launch's speed is lost in a second
    public float minOrientation = 45; // degrees: the launch's direction lies between this …
    public float maxOrientation = 60; // … and this
    public float minCooldown = 10; // seconds: the pause between two bubbles lasts from this …
    public float maxCooldown = 15; // … to this
    public float risingForce = 1; // how much faster the bubble rises after each second
    public float noiseForce = 0.1f; // how strongly the bubble sways to both sides
    public float noiseFrequency = 2; // how quickly the bubble sways
    public float ceiling = 7.6f; // the height in the world at which the bubble pops by itself
    public Transform bubble = null!;
    public ParticleSystemEntity? psEntity; // the spray of a bubble that pops
    public AudioClip? popSound; // heard only when a finger pops the bubble

    private readonly VaryingWait _pause = new();
    private AudioController? _popAudio;
    private Socket _socket = null!; // takes the passenger
    private SpriteRenderer[] _glass = []; // the back and the front of the bubble
    private bool _isRising;
    private Tween? _growth;

    protected override void Start()
    {
        _popAudio = this.AllocateHere(popSound);
        _socket = bubble.GetChild(SOCKET_INDEX).GetComponent<Socket>()!;
        _glass = [.. bubble.Children.Select(part => part.GetComponent<SpriteRenderer>()).OfType<SpriteRenderer>()];
        WhenReceived(_socket, SwellAround);
        WhenPressed(GetComponentBelow<Clickable>(), PopByTouch);
        Vanish();
        StartRoutine(IE_Begin());
    }

    private IEnumerator IE_Begin()
    {
        yield return _pause.Seconds(Chance.Range(minCooldown, maxCooldown));
        StartRoutine(IE_LaunchBubbles());

        // Listening any earlier would start a second row of bubbles, because the room tells of its loading only after Start.
        RoomManager? rooms = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        rooms?.OnRoomBeforeSave += StopForSave;
        rooms?.OnRoomLoaded += GoOnAfterLoad;
        WhenGone(() =>
        {
            rooms?.OnRoomBeforeSave -= StopForSave;
            rooms?.OnRoomLoaded -= GoOnAfterLoad;
        });
    }

    private IEnumerator IE_LaunchBubbles()
    {
        while (true)
        {
            Blow();
            float speed = launchForce + Chance.Range(-randomLaunchForce, randomLaunchForce);
            var ascent = new Ascent(speed, forceDamping, risingForce, noiseForce, noiseFrequency);
            while (_isRising && bubble.Y <= ceiling)
            {
                ascent.Move(bubble, Transform.Up);
                yield return Wait.NextFrame;
            }
            if (_isRising) Pop();
            yield return _pause.Seconds(Chance.Range(minCooldown, maxCooldown));
        }
    }

    /// <summary>Makes a new, empty bubble grow at the launcher, which is turned to the direction of the launch.</summary>
    private void Blow()
    {
        _socket.IsEnabled = true;
        bubble.LocalPosition = Vector3.Zero;
        float angle = Chance.Range(minOrientation, maxOrientation);
        Transform.LocalAngle = angle;
        bubble.LocalAngle = -angle; // the bubble itself stays upright
        _isRising = true;
        bubble.LocalScale = Vector3.Zero;
        foreach (SpriteRenderer side in _glass) side.Transform.LocalScale = Vector3.One;
        _growth = bubble.TweenScale(1, GROWING_SECONDS, reuse: _growth);
    }

    private void PopByTouch()
    {
        _popAudio.OrNone()?.Play();
        Pop();
    }

    /// <summary>Bursts the bubble, and drops its passenger.</summary>
    private void Pop()
    {
        psEntity.OrNone()?.Play();
        if (_socket.Count > 0 && FindPassenger() is { } passenger) _socket.TryToRemove(passenger, drop: true);
        Vanish();
    }

    private void Vanish()
    {
        _isRising = false;
        _growth?.Kill();
        SetSocketOrder(EMPTY_SOCKET_ORDER);
        _socket.IsEnabled = false;
        bubble.LocalScale = Vector3.Zero;
    }

    /// <summary>Makes the glass large enough for a new passenger.</summary>
    private void SwellAround(SocketHandlerBase passenger)
    {
        SetSocketOrder(FULL_SOCKET_ORDER);
        float diagonal = passenger.GameObject.CalculateBoundsFromRenderers().Size.Length();
        foreach (SpriteRenderer side in _glass)
        {
            float scale = MathF.Max(1, diagonal / side.CalculateBoundsFromRenderers().Width);
            side.Transform.TweenScale(scale, SWELLING_SECONDS).Eased(Ease.OutBack);
        }
    }

    private void StopForSave(Room room)
    {
        if (FindPassenger() is { } passenger)
        {
            _socket.TryToRemove(passenger, drop: true);

            // A fall would not end before the room is written. So a toy that can come back to its first place goes there instead.
            bool comesBack = !passenger.destroyForever && passenger.IsToy;
            if (comesBack) passenger.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        }
        Pop();
        StopAllRoutines();
    }

    private void GoOnAfterLoad(Room room) => StartRoutine(IE_LaunchBubbles());

    private Draggable? FindPassenger() => bubble.GetComponentBelow<Draggable>();

    private void SetSocketOrder(int order) => _socket.GetComponent<SortingGroup>()?.SortingOrder = order;
}
