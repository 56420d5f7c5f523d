namespace Framework.Core;

/// <summary>Makes a thing react to a finger. Raises events when it is pressed, held, let go, and tapped, which is a quick press.</summary>
[Saved]
public class Clickable : Behaviour, IInput, IBlocker
{
    public const float TAP_BIAS = 0.15f; // seconds, within which a press is quick

    // How far a finger moves sideways on the screen, in units.
    private const float SLIDE_DISTANCE = 0.5f; // less is a finger that only trembles
    private const float LONG_STROKE = 1.5f; // a finger that moves so far was meant to slide the room
    private const float REST_DISTANCE = 0.05f; // less is a finger that rests

    public Collider2D clickableCollider = null!;
    public SortingGroup? sortingGroup;
    public bool shouldIgnoreBackground = true; // false: a finger that moves on the thing slides the room
    public float inputCoolDown = 0.2f; // seconds after each release, during which the thing doesn't react
    public AudioClip? clickSound;
    public bool playSoundOnlyOnTap;
    public bool lockAudioController; // only the save format asks for it
    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerHold = new();
    public FrameworkEvent pointerTap = new();

    /// <summary>Asked about the blockers in front. If any listener says no, they don't keep fingers from this thing.</summary>
    public Interogation<IBlocker[]> canBeBlocked = new();

    /// <summary>Asked about a blocker behind. If any listener says no, this thing doesn't keep fingers from that.</summary>
    public Interogation<IBlocker> shouldBlockInputBehind = new();

    protected float _pointerDownTime = float.NegativeInfinity;
    protected bool _inputCoolingDown;

    private Vector2 _finger; // where in the world the pressing finger was last
    private PressStart? _pressStart; // none when no finger presses

    public delegate void DownInputDelegate(DownInputData inputData);

    public delegate void UpInputDelegate(UpInputData inputData);

    public delegate void HoldInputDelegate(HoldInputData inputData);

    public event DownInputDelegate? onPointerDown;

    public event UpInputDelegate? onPointerUp;
    public event UpInputDelegate? onPointerTap;

    public event HoldInputDelegate? onPointerHold;

    public AudioController? AudioController { get => field.OrNone(); set; }

    /// <summary>Whether the pressing finger has moved on in any direction, as if to take the thing along.</summary>
    public bool IsPulled => _pressStart is { } start && Vector2.Distance(_finger - CameraPosition, start.OnScreen) >= SLIDE_DISTANCE;

    private bool IsListening => IsEnabled && !_inputCoolingDown;

    private static Vector2 CameraPosition => Camera.Main?.Transform.PositionXY ?? default;

    protected override void SetDefaults()
    {
        clickableCollider ??= this.GetComponentWhere<Collider2D>(collider => collider.IsTrigger)!;
        sortingGroup ??= GetComponent<SortingGroup>();
    }

    public virtual bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) => shouldIgnoreBackground;

    public virtual SortingGroup? GetSortingGroup() => sortingGroup;

    public virtual Collider2D? GetCollider() => clickableCollider;

    public virtual bool CanBlock(IBlocker toBlock) => shouldBlockInputBehind.AllTrue(toBlock);

    public virtual bool CanBeBlockedBy(IBlocker[] blockers) => canBeBlocked.AllTrue(blockers);

    /// <summary>
    /// Always true: a clickable that is switched off still keeps fingers from what lies behind it. To let them through, switch off its
    /// collider.
    /// </summary>
    public virtual bool IsValidBlocker() => true;

    public virtual void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _finger = worldPosition;
        if (!IsListening) return;
        _pointerDownTime = Time.Now;
        _pressStart = new PressStart(worldPosition - CameraPosition, CameraPosition);
        if (!playSoundOnlyOnTap) PlaySound();
        pointerDown?.Invoke();
        onPointerDown?.Invoke(new DownInputData(worldPosition, pointerIndex, this));
    }

    public virtual void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _finger = worldPosition;
        if (!IsListening) return;
        pointerHold?.Invoke();
        onPointerHold?.Invoke(new HoldInputData(worldPosition, pointerIndex, this));
    }

    public virtual void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (!IsListening) return;
        if (discarded) worldPosition = _finger; // the position of a discarded finger is not passed on
        _inputCoolingDown = true;
        CallLater(nameof(EndInputCoolingDown), inputCoolDown);

        bool isTap = IsTap(worldPosition, discarded);
        _pressStart = null;
        var release = new UpInputData(worldPosition, pointerIndex, isTap, discarded: false, this);
        Debug.LogFramework($"Clickable <b>{Name}</b> pointer up input.", this, Debug.INPUT_TEXT_COLOR);
        pointerUp?.Invoke();
        onPointerUp?.Invoke(release);
        if (!isTap) return;

        if (playSoundOnlyOnTap) PlaySound();
        pointerTap?.Invoke();
        onPointerTap?.Invoke(release);
    }

    public virtual void SimulateTap()
    {
        _pointerDownTime = Time.Now;
        _pressStart = null;
        PointerUp(Transform.PositionXY, -1, -1, discarded: false);
    }

    public void EndInputCoolingDown() => _inputCoolingDown = false;

    /// <summary>Fits the collider to the pictures.</summary>
    public void CalculateColliders() => ColliderFitting.FitToPictures(clickableCollider, this);

    protected void PlaySound()
    {
        if (!IsEnabled) return;
        if (AudioController is null) AudioController = this.AllocateHere(clickSound);
        AudioController?.Play(0);
    }

    /// <summary>Whether the pressing finger has slid the room, or tried to.</summary>
    internal bool HasSlidRoom(Vector2 finger)
    {
        if (shouldIgnoreBackground || !HasMoved(finger, SLIDE_DISTANCE)) return false;
        if (HasMoved(finger, LONG_STROKE)) return true; // though the room stays in place if it is at its end already
        return Vector2.Distance(CameraPosition, _pressStart!.Value.CameraPosition) >= SLIDE_DISTANCE;
    }

    /// <summary>Whether the pressing finger has left the spot where it came down, however little it moved.</summary>
    internal bool HasMovedAtAll(Vector2 finger) => HasMoved(finger, REST_DISTANCE);

    private bool IsTap(Vector2 finger, bool discarded)
    {
        if (IsCoveredAt(finger)) return false;
        bool isQuick = Time.Now - _pointerDownTime < TAP_BIAS;
        return isQuick
            ? discarded || !HasSlidRoom(finger)
            : !discarded && HasLingered(finger);
    }

    // While one hand presses the thing, the other may open something that covers the room.
    private bool IsCoveredAt(Vector2 finger) => _pressStart is not null && Camera.Main is { } camera &&
        UserInterface.IsOver(camera.WorldToScreen(finger.WithZ(0)).XY());

    private bool HasLingered(Vector2 finger) =>
        _pressStart is not null && !HasMoved(finger, SLIDE_DISTANCE) && ManagerRunner.Find<InputManager>() is { fingersMayLinger: true };

    // Measures on the screen, for the room may have moved along with the finger. Only sideways moves count, as only they slide the room:
    // with a move up or down, a finger pulls at a sail, a blind or a cord.
    private bool HasMoved(Vector2 finger, float distance) =>
        _pressStart is { } start && MathF.Abs(finger.X - CameraPosition.X - start.OnScreen.X) >= distance;

    /// <param name="OnScreen">Where the finger came down, from the middle of the screen.</param>
    /// <param name="CameraPosition">Where the camera was.</param>
    private readonly record struct PressStart(Vector2 OnScreen, Vector2 CameraPosition);
}
