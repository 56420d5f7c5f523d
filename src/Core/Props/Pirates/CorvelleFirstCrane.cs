namespace Framework.Custom;

/// <summary>
/// A crane over the sea. The first touch lowers its claw into the water. The next one lifts it with a treasure chest, which drops onto the
/// deck and can then be carried off. If the room has its chest already, the claw comes up empty.
/// </summary>
public class CorvelleFirstCrane : Prop
{
    // The values of "state".
    private const int CLAW_UP = 0;
    private const int CLAW_IN_SEA = 1;
    private const int DELIVERED = 2; // from when the claw begins to lift the chest; the crane does nothing more until the next visit

    // Local heights, in units.
    private const float CLAW_UP_Y = 0;
    private const float CLAW_IN_SEA_Y = -3.3f;
    private const float CHEST_IN_CLAW_Y = -1.48f;
    private const float CHEST_ON_DECK_Y = -4.6f;

    private const float CLAW_SECONDS = 1; // for the way down or up

    // The picture of the chest would drop for so long, with all bounces. At the first one, the real chest takes its place.
    private const float DROP_SECONDS = 1.5f;
    private const float SECONDS_TO_FIRST_BOUNCE = 0.5f;

    public Transform claw = null!;
    public SpriteRenderer hangingChest = null!; // a picture of the chest; its first child is the real one, until that is carried off
    public int state; // what the crane does or has done: see the constants above
    public Ease easeType; // of the chest's drop
    public Sprite? onGroundChest; // nothing reads this
    public AudioClip? craneSound;
    public AudioClip? chestDroppedSound;

    private AudioController? _craneAudio;
    private AudioController? _chestAudio;
    private GameObject? _chest; // null if the chest was carried off before this visit
    private SortingGroup _sorting = null!;
    private Collider2D _touchArea = null!;
    private Tween? _clawMovement;
    private Tween? _chestDrop;

    protected override void Start()
    {
        _craneAudio = this.AllocateHere(craneSound);
        _chestAudio = this.AllocateHere(chestDroppedSound);
        _sorting = GameObject.GetRequiredComponent<SortingGroup>();
        Clickable button = GameObject.GetRequiredComponent<Clickable>();
        _touchArea = button.clickableCollider;
        _chest = hangingChest.Transform.ChildCount > 0 ? hangingChest.Transform.GetChild(0).GameObject : null;
        if (_chest is { IsActiveSelf: true }) state = DELIVERED; // the chest still stands where it was dropped
        WhenPressed(button, MoveClaw);
        BeforeSave(ComeToRest);
        ShowState();
    }

    /// <summary>Lets a finger lift the claw, which has reached the sea.</summary>
    public void ActivateCollider() => _touchArea.IsEnabled = true;

    /// <summary>Puts the real chest in the place of the picture that has dropped onto the deck.</summary>
    public void DisableHangingChest()
    {
        _chestAudio.OrNone()?.Play();
        ShowState();
        _chest.OrNone()?.GetComponent<Draggable>()?.BeginFall();
    }

    private void MoveClaw()
    {
        if (state == CLAW_UP) LowerClaw();
        else if (state == CLAW_IN_SEA) LiftClaw();
    }

    private void LowerClaw()
    {
        _craneAudio.OrNone()?.Play();
        _touchArea.IsEnabled = false;
        _sorting.SortingLayerId = SortingLayers.DEFAULT; // the claw goes down behind the rail
        MoveClawTo(CLAW_IN_SEA_Y);
        state = CLAW_IN_SEA;
        CallLater(nameof(ActivateCollider), CLAW_SECONDS);
    }

    private void LiftClaw()
    {
        _craneAudio.OrNone()?.Play();
        _touchArea.IsEnabled = false;
        hangingChest.IsEnabled = _chest is not null;
        state = _chest is null ? CLAW_UP : DELIVERED;
        MoveClawTo(CLAW_UP_Y).WhenComplete(DropChest);
    }

    private Tween MoveClawTo(float y)
    {
        _clawMovement = claw.TweenLocalY(y, CLAW_SECONDS).Eased(Ease.InQuint);
        return _clawMovement;
    }

    /// <summary>Drops the chest onto the deck. If the claw came up empty, the crane is ready for the next touch.</summary>
    private void DropChest()
    {
        _sorting.SortingLayerId = SortingLayers.INTERACTIVE;
        if (_chest is null)
        {
            ShowState();
            return;
        }
        _chestDrop = hangingChest.Transform.TweenLocalY(CHEST_ON_DECK_Y, DROP_SECONDS).Eased(easeType);
        CallLater(nameof(DisableHangingChest), SECONDS_TO_FIRST_BOUNCE);
    }

    /// <summary>Lifts the claw out of the sea, or ends the drop of the chest, at once.</summary>
    private void ComeToRest()
    {
        CancelCalls();
        if (state == CLAW_IN_SEA) state = CLAW_UP;
        ShowState();
    }

    /// <summary>Ends all movements, and puts claw and chest where they belong in the present state.</summary>
    private void ShowState()
    {
        _clawMovement?.Kill();
        _chestDrop?.Kill();
        bool isDelivered = state == DELIVERED;
        bool isClawInSea = state == CLAW_IN_SEA;
        hangingChest.IsEnabled = false;
        hangingChest.Transform.LocalXY = new Vector2(0, isDelivered ? CHEST_ON_DECK_Y : CHEST_IN_CLAW_Y);
        claw.LocalXY = new Vector2(0, isClawInSea ? CLAW_IN_SEA_Y : CLAW_UP_Y);
        _sorting.SortingLayerId = isClawInSea ? SortingLayers.DEFAULT : SortingLayers.INTERACTIVE;
        _touchArea.IsEnabled = !isDelivered;

        // A chest that was carried off is left alone. If it is switched off, somebody may have thrown it into a bin.
        bool isRealChestHere = _chest.OrNone()?.Transform.Parent == hangingChest.Transform;
        if (isDelivered && isRealChestHere) _chest!.IsActiveSelf = true;
    }
}
