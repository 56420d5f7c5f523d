namespace Framework.Core;

/// <summary>Makes a thing answer a finger: pressed, held, let go, and tapped if that was quick.</summary>
[Saved]
public class Clickable : Behaviour, IInput, IBlocker
{
    public const float TAP_BIAS = 0.15f; // seconds

    // Units on the screen: less is a trembling finger; more is never a tap.
    private const float SLIDE = 0.5f;
    private const float STROKE = 1.5f;
    private const float STIR = 0.05f; // less is a finger that rests

    public Collider2D clickableCollider = null!;
    public SortingGroup? sortingGroup;
    public bool shouldIgnoreBackground = true; // off: a finger that moves on it slides the room
    public float inputCoolDown = 0.2f; // deaf for so long after each release
    public AudioClip? clickSound;
    public bool playSoundOnlyOnTap;
    public bool lockAudioController; // only the save format asks for it: it always has a controller of its own
    public FrameworkEvent pointerDown = new();
    public FrameworkEvent pointerUp = new();
    public FrameworkEvent pointerHold = new();
    public FrameworkEvent pointerTap = new();

    public Interogation<IBlocker[]> canBeBlocked = new();
    public Interogation<IBlocker> shouldBlockInputBehind = new();

    protected float _pointerDownTime = float.NegativeInfinity;
    protected bool _inputCoolingDown;

    private Vector2 _finger; // where it was last
    private (Vector2 OnScreen, Vector2 View)? _cameDownAt; // none once that press is over, or was answered as a tap at once

    public delegate void DownInputDelegate(DownInputData inputData);

    public delegate void UpInputDelegate(UpInputData inputData);

    public delegate void HoldInputDelegate(HoldInputData inputData);

    public event DownInputDelegate? onPointerDown;

    public event UpInputDelegate? onPointerUp;
    public event UpInputDelegate? onPointerTap;

    public event HoldInputDelegate? onPointerHold;

    public AudioController? AudioController { get => field.OrNone(); set; }

    /// <summary>Whether the finger that is on it has gone on from where it came down: it takes the thing along, if that is loose.</summary>
    public bool IsPulled => _cameDownAt is { } start && Vector2.Distance(_finger - View, start.OnScreen) >= SLIDE;

    private bool IsListening => IsEnabled && !_inputCoolingDown;

    private static Vector2 View => Camera.Main?.Transform.PositionXY ?? default;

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

    /// <summary>Switched off it still catches the finger; to let that through, switch off its collider.</summary>
    public virtual bool IsValidBlocker() => true;

    public virtual void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _finger = worldPosition;
        if (!IsListening) return;
        _pointerDownTime = Time.Now;
        _cameDownAt = (worldPosition - View, View);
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

    /// <summary>A quick press is a tap, even if the finger was taken away, unless that slid the room; so is a pull, up or down.</summary>
    public virtual void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (!IsListening) return;
        if (discarded) worldPosition = _finger; // whoever takes a finger away does not say from where
        _inputCoolingDown = true;
        CallLater(nameof(EndInputCoolingDown), inputCoolDown);

        bool isQuick = Time.Now - _pointerDownTime < TAP_BIAS;
        bool isTap = isQuick ? discarded || !HasSlidRoom(worldPosition) : !discarded && HasLingered(worldPosition);
        isTap &= !IsCoveredAt(worldPosition);
        _cameDownAt = null;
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
        _cameDownAt = null;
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

    /// <summary>
    /// Whether the finger that pressed it slides the room by now: then it does nothing else. At its end a room stays, but a long
    /// stroke was meant to slide it.
    /// </summary>
    internal bool HasSlidRoom(Vector2 finger) => !shouldIgnoreBackground && HasMoved(finger) &&
        (HasMoved(finger, STROKE) || Vector2.Distance(View, _cameDownAt!.Value.View) >= SLIDE);

    /// <summary>Whether the finger that pressed it no longer is quite where it came down.</summary>
    internal bool HasStirred(Vector2 finger) => HasMoved(finger, STIR);

    // One hand was still on it as the other opened something over the room.
    private bool IsCoveredAt(Vector2 finger) => _cameDownAt is not null && Camera.Main is { } camera &&
        UserInterface.IsOver(camera.WorldToScreen(finger.WithZ(0)).XY());

    private bool HasLingered(Vector2 finger) =>
        _cameDownAt is not null && !HasMoved(finger) && ManagerRunner.Find<InputManager>() is { fingersMayLinger: true };

    // On the screen: the room slides along with a finger, which so stays over the same point of it. Only sideways, for so it slides:
    // up and down, a finger pulls at a sail, a blind or a cord.
    private bool HasMoved(Vector2 finger, float way = SLIDE) =>
        _cameDownAt is { } start && MathF.Abs(finger.X - View.X - start.OnScreen.X) >= way;
}
