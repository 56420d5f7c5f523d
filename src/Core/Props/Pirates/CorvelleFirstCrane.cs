namespace Framework.Custom;

/// <summary>A crane over the sea: one touch lowers its claw, the next lifts it with a chest, which drops and can be carried off.</summary>
public class CorvelleFirstCrane : Prop
{
    private const int UP = 0;
    private const int DOWN = 1;
    private const int DELIVERED = 2;
    // Local heights of claw and chest.
    private const float IN_THE_SEA = -3.3f;
    private const float HANGS_AT = -1.48f;
    private const float ON_DECK = -4.6f;
    private const float WAY_SECONDS = 1;
    private const float DROP_SECONDS = 1.5f;
    private const float LANDS_AFTER = 0.5f;

    public Transform claw = null!;
    public SpriteRenderer hangingChest = null!; // its first child is the real one, until that is carried off
    public int state;
    public Ease easeType; // of the drop
    public Sprite? onGroundChest; // not read
    public AudioClip? craneSound;
    public AudioClip? chestDroppedSound;

    private AudioController? craneAc;
    private AudioController? chestAC;
    private GameObject? realChest;
    private Clickable clickable = null!;
    private SortingGroup sg = null!;
    private Collider2D craneCollider = null!;
    private Tween? _clawWay;
    private Tween? _drop;

    protected override void Start()
    {
        craneAc = this.AllocateHere(craneSound);
        chestAC = this.AllocateHere(chestDroppedSound);
        sg = GameObject.GetRequiredComponent<SortingGroup>();
        clickable = GameObject.GetRequiredComponent<Clickable>();
        craneCollider = clickable.clickableCollider;
        realChest = hangingChest.Transform.ChildCount > 0 ? hangingChest.Transform.GetChild(0).GameObject : null;
        if (realChest is { IsActiveSelf: true }) state = DELIVERED; // it still stands where it was dropped
        WhenPressed(clickable, Clickable_onPointerDown);
        BeforeSave(ComeToRest);
        Show(state);
    }

    private void Clickable_onPointerDown()
    {
        if (state == UP) GoDown();
        else if (state == DOWN) GoUp();
    }

    private void GoDown()
    {
        craneAc.OrNone()?.Play();
        craneCollider.IsEnabled = false;
        sg.SortingLayerId = SortingLayers.DEFAULT; // the claw dips behind the rail
        MoveClaw(IN_THE_SEA);
        state = DOWN;
        CallLater(nameof(ActivateCollider), WAY_SECONDS);
    }

    private void GoUp()
    {
        craneAc.OrNone()?.Play();
        craneCollider.IsEnabled = false;
        hangingChest.IsEnabled = realChest is not null;
        state = DELIVERED;
        MoveClaw(0).WhenComplete(MoveUpEnded);
    }

    public void ActivateCollider() => craneCollider.IsEnabled = true;

    public void DisableHangingChest()
    {
        chestAC.OrNone()?.Play();
        Show(DELIVERED);
        realChest.OrNone()?.GetComponent<Draggable>()?.BeginFall();
    }

    private Tween MoveClaw(float height) => _clawWay = claw.TweenLocalY(height, WAY_SECONDS).Eased(Ease.InQuint);

    private void MoveUpEnded()
    {
        sg.SortingLayerId = SortingLayers.INTERACTIVE;
        if (realChest is null)
        {
            Show(state = UP); // the only chest was brought up before
            return;
        }
        _drop = hangingChest.Transform.TweenLocalY(ON_DECK, DROP_SECONDS).Eased(easeType);
        CallLater(nameof(DisableHangingChest), LANDS_AFTER);
    }

    private void ComeToRest()
    {
        CancelCalls();
        if (state == DOWN || realChest is null) state = UP;
        Show(state);
    }

    private void Show(int shown)
    {
        _clawWay?.Kill();
        _drop?.Kill();
        bool isDelivered = shown == DELIVERED;
        hangingChest.IsEnabled = false;
        hangingChest.Transform.LocalXY = new Vector2(0, isDelivered ? ON_DECK : HANGS_AT);
        claw.LocalXY = new Vector2(0, shown == DOWN ? IN_THE_SEA : 0);
        sg.SortingLayerId = shown == DOWN ? SortingLayers.DEFAULT : SortingLayers.INTERACTIVE;
        craneCollider.IsEnabled = !isDelivered;
        if (isDelivered && realChest.OrNone() is { } chest && chest.Transform.Parent == hangingChest.Transform)
            chest.IsActiveSelf = true;
    }
}
