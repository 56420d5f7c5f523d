namespace Framework.Core;

/// <summary>
/// Makes a thing react to a finger: it raises events when it is pressed, held, let go and tapped. A tap is a quick press that hasn't slid
/// the room. A long press is a tap as well if the finger has stayed in place, unless the game wants it otherwise.
/// </summary>
[Saved]
public class Clickable : Behaviour, IInput, IBlocker
{
    public const float TAP_BIAS = 0.15f; // seconds: a shorter press is a quick one

    // How far a finger has moved to the left or right since it came down, measured on the screen, in units.
    private const float SLIDE_DISTANCE = 0.5f; // a finger that has moved less doesn't mean to slide the room
    private const float LONG_STROKE = 1.5f; // a finger that has moved so far surely means to
    private const float REST_DISTANCE = 0.05f; // a finger that has moved less rests

    public Collider2D clickableCollider = null!; // the touch area
    public SortingGroup? sortingGroup;
    public bool shouldIgnoreBackground = true; // false: a finger that moves on the thing slides the room
    public float inputCoolDown = 0.2f; // seconds after each release in which the thing doesn't react
    public AudioClip? clickSound;
    public bool playSoundOnlyOnTap; // false: the sound is heard at each press
    public bool lockAudioController; // nothing reads this, but it is saved

    // What content wires to the thing. The C# events below tell the same to components, with the finger's position.
    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerHold = new();
    public FrameworkEvent pointerTap = new();

    /// <summary>Asks whether the things in front, which cover this one, keep fingers from it. They don't if any listener says no.</summary>
    public Interogation<IBlocker[]> canBeBlocked = new();

    /// <summary>Asks whether this thing keeps fingers from another one that it covers. It doesn't if any listener says no.</summary>
    public Interogation<IBlocker> shouldBlockInputBehind = new();

    protected float _pointerDownTime = float.NegativeInfinity;
    protected bool _inputCoolingDown;

    private Vector2 _fingerPosition; // where in the world the pressing finger was last
    private PressStart? _pressStart; // of the latest press; null again after a release, if the thing has reacted to that

    public delegate void DownInputDelegate(DownInputData inputData);

    public delegate void UpInputDelegate(UpInputData inputData);

    public delegate void HoldInputDelegate(HoldInputData inputData);

    public event DownInputDelegate? onPointerDown;

    public event UpInputDelegate? onPointerUp;
    public event UpInputDelegate? onPointerTap;

    public event HoldInputDelegate? onPointerHold;

    public AudioController? AudioController { get => field.OrNone(); set; }

    /// <summary>Whether the pressing finger has moved away in any direction, as if to take the thing along.</summary>
    public bool IsPulled =>
        _pressStart is { } start && Vector2.Distance(_fingerPosition - CameraPosition, start.OnScreen) >= SLIDE_DISTANCE;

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
        _fingerPosition = worldPosition;
        if (!IsListening) return;
        _pointerDownTime = Time.Now;
        _pressStart = new PressStart(worldPosition - CameraPosition, CameraPosition);
        if (!playSoundOnlyOnTap) PlaySound();
        pointerDown?.Invoke();
        onPointerDown?.Invoke(new DownInputData(worldPosition, pointerIndex, this));
    }

    public virtual void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _fingerPosition = worldPosition;
        if (!IsListening) return;
        pointerHold?.Invoke();
        onPointerHold?.Invoke(new HoldInputData(worldPosition, pointerIndex, this));
    }

    public virtual void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (!IsListening) return;
        if (discarded) worldPosition = _fingerPosition; // a discarded finger comes without its position
        _inputCoolingDown = true;
        CallLater(nameof(EndInputCoolingDown), inputCoolDown);

        bool isTap = IsTap(worldPosition, discarded);
        _pressStart = null;
        var release = new UpInputData(worldPosition, pointerIndex, isTap, discarded: false, this); // listeners needn't know that it was
        Debug.LogFramework($"Clickable <b>{Name}</b> pointer up input.", this, Debug.INPUT_TEXT_COLOR);
        pointerUp?.Invoke();
        onPointerUp?.Invoke(release);
        if (!isTap) return;

        if (playSoundOnlyOnTap) PlaySound();
        pointerTap?.Invoke();
        onPointerTap?.Invoke(release);
    }

    /// <summary>Does what a tap of a finger would do.</summary>
    public virtual void SimulateTap()
    {
        _pointerDownTime = Time.Now;
        _pressStart = null; // without a start, the press counts as one that hasn't moved and isn't covered, and so as a tap
        PointerUp(Transform.PositionXY, pointerID: -1, pointerIndex: -1, discarded: false);
    }

    public void EndInputCoolingDown() => _inputCoolingDown = false;

    /// <summary>Makes the touch area as large as the thing's pictures.</summary>
    public void CalculateColliders() => ColliderFitting.FitToPictures(clickableCollider, this);

    protected void PlaySound()
    {
        if (!IsEnabled) return;
        if (AudioController is null) AudioController = this.AllocateHere(clickSound);
        AudioController?.Play();
    }

    /// <summary>Whether the pressing finger has slid the room, or has tried to.</summary>
    /// <param name="finger">Where in the world the finger is now.</param>
    internal bool HasSlidRoom(Vector2 finger)
    {
        if (shouldIgnoreBackground || !HasMoved(finger, SLIDE_DISTANCE)) return false;
        if (HasMoved(finger, LONG_STROKE)) return true; // even if the room has not moved, because the view is at its end already
        return Vector2.Distance(CameraPosition, _pressStart!.Value.CameraPosition) >= SLIDE_DISTANCE;
    }

    /// <summary>Whether the pressing finger has moved to the left or right at all.</summary>
    /// <param name="finger">Where in the world the finger is now.</param>
    internal bool HasMovedAtAll(Vector2 finger) => HasMoved(finger, REST_DISTANCE);

    /// <summary>
    /// Whether the press that ends now is a tap. A quick press is one unless the finger has slid the room, and a long one only if
    /// <see cref="IsLongTap"/> says so. If the thing was taken away from the finger, where that has moved doesn't count: any quick press is
    /// a tap, and no long one. A press is never a tap if it ends where something covers the room.
    /// </summary>
    /// <param name="discarded">Whether the thing was taken away from the finger.</param>
    private bool IsTap(Vector2 finger, bool discarded)
    {
        if (IsCoveredAt(finger)) return false;
        bool isQuick = Time.Now - _pointerDownTime < TAP_BIAS;
        if (isQuick) return discarded || !HasSlidRoom(finger);
        return !discarded && IsLongTap(finger);
    }

    /// <summary>Whether something lies over the room at the finger. Another finger may have opened it during the press.</summary>
    private bool IsCoveredAt(Vector2 finger) => _pressStart is not null && Camera.Main is { } camera &&
        UserInterface.IsOver(camera.WorldToScreen(finger.WithZ(0)).XY());

    /// <summary>Whether a long press counts as a tap, because the finger has stayed in place. The game can switch this off.</summary>
    private bool IsLongTap(Vector2 finger) =>
        _pressStart is not null && !HasMoved(finger, SLIDE_DISTANCE) && ManagerRunner.Find<InputManager>() is { fingersMayLinger: true };

    /// <summary>
    /// Whether the pressing finger has moved to the left or right. Moves up and down don't count: they don't slide the room, and with them
    /// a finger pulls at a sail, a blind or a cord.
    /// </summary>
    private bool HasMoved(Vector2 finger, float distance)
    {
        if (_pressStart is not { } start) return false;
        float xOnScreen = finger.X - CameraPosition.X; // the room, and so the finger's place in the world, may have moved as well
        return MathF.Abs(xOnScreen - start.OnScreen.X) >= distance;
    }

    /// <param name="OnScreen">Where the finger came down, in units from the middle of the screen.</param>
    /// <param name="CameraPosition">Where the camera was in the world.</param>
    private readonly record struct PressStart(Vector2 OnScreen, Vector2 CameraPosition);
}
