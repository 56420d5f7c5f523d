using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// Now and then a bubble rises from it, and takes along who or what is dropped into it, until it pops. It swells for all that are larger.
/// </summary>
public class CorvelleFirstBubbleLauncher : Prop
{
    private const int HOLDER = 1; // among the bubble's children
    private const int BEHIND_THE_GLASS = 2;
    private const int BEFORE_THE_GLASS = 5;
    private const float GROWS_IN = 0.5f; // seconds
    private const float SWELLS_IN = 0.3f; // seconds

    // Units a frame, more or less.
    public float launchForce = 10;
    public float randomLaunchForce = 2;
    public float forceDamping = 0.1f; // lost in a second
    public float minOrientation = 45; // degrees
    public float maxOrientation = 60; // degrees
    public float minCooldown = 10; // seconds
    public float maxCooldown = 15; // seconds
    public float risingForce = 1;
    public float noiseForce = 0.1f;
    public float noiseFrequency = 2;
    public float ceiling = 7.6f; // of the world
    public Transform bubble = null!;
    public ParticleSystemEntity? psEntity;
    public AudioClip? popSound;

    private readonly VaryingWait _pause = new();
    private AudioController? soundAC;
    private Socket bubbleSocket = null!;
    private RoomManager? roomManager;
    private bool alive;
    private Tween? _growth;
    private SpriteRenderer[] _glass = [];

    private SortingGroup? HolderOrder => bubbleSocket.GetComponent<SortingGroup>();

    protected override void Start()
    {
        soundAC = this.AllocateHere(popSound);
        bubbleSocket = bubble.GetChild(HOLDER).GetComponent<Socket>()!;
        _glass = [.. bubble.Children.Select(part => part.GetComponent<SpriteRenderer>()).OfType<SpriteRenderer>()];
        WhenReceived(bubbleSocket, CorvelleFirstBubbleLauncher_onReceivedHandlerBase);
        WhenPressed(GetComponentBelow<Clickable>(), CorvelleFirstBubbleLauncher_onPointerDown);
        Vanish();
        StartRoutine(IE_Begin());
    }

    private IEnumerator IE_Begin()
    {
        yield return _pause.Seconds(Chance.Range(minCooldown, maxCooldown));
        StartRoutine(Launch());
        roomManager = ManagerRunner.FindManagerRunner(GameObject.Scene)?.GetManager<RoomManager>();
        roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
        WhenGone(() =>
        {
            roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
            roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        });
    }

    private IEnumerator Launch()
    {
        while (true)
        {
            bubbleSocket.IsEnabled = true;
            bubble.LocalPosition = Vector3.Zero;
            float angle = Chance.Range(minOrientation, maxOrientation);
            // The bubble stays upright.
            Transform.LocalAngle = angle;
            bubble.LocalAngle = -angle;
            alive = true;
            bubble.LocalScale = Vector3.Zero;
            foreach (SpriteRenderer side in _glass) side.Transform.LocalScale = Vector3.One;
            _growth = bubble.TweenScale(1, GROWS_IN, reuse: _growth);

            float speed = launchForce + Chance.Range(-randomLaunchForce, randomLaunchForce);
            var way = new Ascent(speed, forceDamping, risingForce, noiseForce, noiseFrequency);
            while (alive && bubble.Y <= ceiling)
            {
                way.Move(bubble, Transform.Up);
                yield return Wait.NextFrame;
            }
            if (alive) Kill();
            yield return _pause.Seconds(Chance.Range(minCooldown, maxCooldown));
        }
    }

    /// <summary>It pops, and what it carried falls down.</summary>
    private void Kill()
    {
        psEntity.OrNone()?.Play();
        if (bubbleSocket.Count > 0 && bubble.GetComponentBelow<Draggable>() is { } passenger)
            bubbleSocket.TryToRemove(passenger, drop: true);
        Vanish();
    }

    private void Vanish()
    {
        alive = false;
        _growth?.Kill();
        HolderOrder?.SortingOrder = BEFORE_THE_GLASS;
        bubbleSocket.IsEnabled = false;
        bubble.LocalScale = Vector3.Zero;
    }

    private void CorvelleFirstBubbleLauncher_onPointerDown()
    {
        soundAC.OrNone()?.Play();
        Kill();
    }

    private void CorvelleFirstBubbleLauncher_onReceivedHandlerBase(SocketHandlerBase item)
    {
        HolderOrder?.SortingOrder = BEHIND_THE_GLASS;
        float across = item.GameObject.CalculateBoundsFromRenderers().Size.Length();
        foreach (SpriteRenderer side in _glass)
            side.Transform.TweenScale(MathF.Max(1, across / side.CalculateBoundsFromRenderers().Width), SWELLS_IN).Eased(Ease.OutBack);
    }

    // No fall would end before the room is written, so what it carries grows back in its first place, if it ever does.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (bubble.GetComponentBelow<Draggable>() is { } passenger)
        {
            bubbleSocket.TryToRemove(passenger, drop: true);
            bool growsBack = !passenger.destroyForever && passenger.IsToy;
            if (growsBack) passenger.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        }
        Kill();
        StopAllRoutines();
    }

    private void RoomManager_OnRoomLoaded(Room room) => StartRoutine(Launch());
}
