using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Sends up one large bubble after another. A person or thing that is put into a bubble rises with it, and falls down when it pops.
/// </summary>
public class CorvelleFirstBubbleLauncher : Prop
{
    private const float GROWING_SECONDS = 0.5f;
    private const float SWELLING_SECONDS = 0.3f;

    // Sorting orders of the bubble's socket. The front of the glass lies between them.
    private const int EMPTY_SOCKET_ORDER = 5;
    private const int FULL_SOCKET_ORDER = 2;

    // How a bubble moves: see Ascent. The "forces" are distances for each frame of the game, of which there are 30 a second. Content sets
    // its own values.
    public float launchForce = 10; // units a frame: the mean speed of the launch
    public float randomLaunchForce = 2; // units a frame by which a launch may be faster or slower than the mean
    public float forceDamping = 0.1f; // units a frame by which the launch's speed decreases in each second
    public float risingForce = 1; // units a frame by which the bubble rises faster after each second
    public float noiseForce = 0.1f; // units: the bubble sways by up to half of this in a frame
    public float noiseFrequency = 2; // how quickly the bubble sways
    public float ceiling = 7.6f; // the height in the world at which the bubble pops by itself

    // The lowest and the highest angle of a launch, in degrees.
    public float minOrientation = 45;
    public float maxOrientation = 60;

    // The shortest and the longest pause between two bubbles, in seconds.
    public float minCooldown = 10;
    public float maxCooldown = 15;

    public Transform bubble = null!; // has a socket for the passenger, and the pictures of the glass as its children
    public ParticleSystemEntity? psEntity; // the spray of a bubble that pops
    public AudioClip? popSound; // heard only when a finger pops the bubble

    private readonly VaryingWait _pause = new();
    private AudioController? _popAudio;
    private Socket _socket = null!; // takes the passenger
    private SpriteRenderer[] _glass = []; // the back and the front of the bubble
    private bool _isRising; // false from when a bubble pops until the next one is blown
    private Tween? _growth;
    private Routine? _launching; // sends up one bubble after another

    protected override void Start()
    {
        _popAudio = this.AllocateHere(popSound);
        _socket = bubble.GetComponentBelow<Socket>()!;
        _glass = [.. bubble.Children.Select(part => part.GetComponent<SpriteRenderer>()).OfType<SpriteRenderer>()];
        WhenReceived(_socket, SwellAround);
        WhenPressed(GetComponentBelow<Clickable>(), PopByTouch);
        Vanish();
        StartRoutine(IE_Begin());
    }

    private IEnumerator IE_Begin()
    {
        yield return WaitForNextBubble();
        LaunchBubbles();

        // The room tells of its load right after Start. If this had listened already, the first bubble would have come at once.
        ListenToRoom();
    }

    private void ListenToRoom()
    {
        RoomManager? rooms = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        rooms?.OnRoomBeforeSave += StopForSave;
        rooms?.OnRoomLoaded += GoOnAfterLoad;
        AfterPause(LaunchBubbles);
        WhenGone(() =>
        {
            rooms?.OnRoomBeforeSave -= StopForSave;
            rooms?.OnRoomLoaded -= GoOnAfterLoad;
        });
    }

    private void LaunchBubbles() => Restart(ref _launching, IE_LaunchBubbles());

    private IEnumerator IE_LaunchBubbles()
    {
        while (true)
        {
            BlowBubble();
            float launchSpeed = launchForce + Chance.Range(-randomLaunchForce, randomLaunchForce);
            var ascent = new Ascent(launchSpeed, forceDamping, risingForce, noiseForce, noiseFrequency);
            while (_isRising && bubble.Y <= ceiling)
            {
                ascent.Move(bubble, Transform.Up);
                yield return Wait.NextFrame;
            }
            if (_isRising) Pop(); // otherwise, a finger has popped the bubble
            yield return WaitForNextBubble();
        }
    }

    private Wait WaitForNextBubble() => _pause.Seconds(Chance.Range(minCooldown, maxCooldown));

    /// <summary>Turns the launcher to a new direction, and makes an empty bubble grow there.</summary>
    private void BlowBubble()
    {
        _socket.IsEnabled = true;
        bubble.LocalPosition = Vector3.Zero;
        float angle = Chance.Range(minOrientation, maxOrientation);
        Transform.LocalAngle = angle;
        bubble.LocalAngle = -angle; // the bubble itself stays upright

        foreach (SpriteRenderer side in _glass) side.Transform.LocalScale = Vector3.One; // it may have swelled around a passenger
        bubble.LocalScale = Vector3.Zero;
        _growth = bubble.TweenScale(1, GROWING_SECONDS, reuse: _growth);
        _isRising = true;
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
        DropPassenger();
        Vanish();
    }

    /// <returns>The passenger, or null if the bubble was empty.</returns>
    private Draggable? DropPassenger()
    {
        if (bubble.GetComponentBelow<Draggable>() is not { } passenger) return null;
        _socket.TryToRemove(passenger, drop: true);
        return passenger;
    }

    /// <summary>Hides the bubble until the next one is blown.</summary>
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
        // The passenger's fall would not end before the room is written. So a toy that can come back to its first place goes there instead.
        if (DropPassenger() is { IsToy: true, destroyForever: false } toy) SendToFirstPlace(toy);
        Pop();
        StopAllRoutines();
    }

    private static void SendToFirstPlace(Draggable toy) => toy.DestroyMe(forever: false, scaleDown: true, deactivate: true);

    private void GoOnAfterLoad(Room room) => LaunchBubbles();

    private void SetSocketOrder(int order) => _socket.GetComponent<SortingGroup>()?.SortingOrder = order;
}
