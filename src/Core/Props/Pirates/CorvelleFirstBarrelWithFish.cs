using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A barrel whose fish comes out at a tap, and swims about in the air. Tapped, the fish puffs up and drops as a
/// diamond, to be carried about. Tapped again, that breaks, and soon the fish is back in its barrel.
/// </summary>
public class CorvelleFirstBarrelWithFish : Prop
{
    // Scales of the fish.
    private const float SMALL = 0.2f;
    private const float PUFFED_UP = 0.5f;
    // How far around it a finger finds it.
    private const float FISH_REACH = 0.9f;
    private const float DIAMOND_REACH = 0.32f;
    private const float PUFFS_UP_IN = 1; // seconds
    private const float COMES_BACK_IN = 3; // seconds

    public Clickable barrelClickable = null!;
    public Clickable fishClickable = null!;
    public float durationMultiplier = 0.2f; // seconds a unit, up or down
    public Transform fish = null!;
    public Socket fishSocket = null!;
    public float yEndPos; // the fish's local height when it is out
    public Sprite fishSprite = null!;
    public Sprite diamondSprite = null!;
    public ParticleSystemEntity? fishParticleEntity;
    public ParticleSystemEntity? dimanondParticleEntity;
    public AudioClip? fishComesOutSound;
    public AudioClip? fishInflatesSound;
    public AudioClip? fishTransformsToDiamondSound;
    public AudioClip? diamondBrakesSound;

    private bool isDiamond;
    private Tween? tweener;
    private SmoothTransformMovement smoothMovement = null!;
    private SortingGroup fishSocketSortingGroup = null!;
    private Draggable fishDraggable = null!;
    private DraggableSocketHandler _fishHandler = null!;
    private SpriteRenderer fishSr = null!;
    private AudioController? ac;
    private Routine? _moving;

    protected override void Start()
    {
        ac = fish.AllocateHere(fishComesOutSound);
        smoothMovement = GetComponent<SmoothTransformMovement>()!;
        smoothMovement.transformToMove = fish;
        fishSocketSortingGroup = fishSocket.GetComponent<SortingGroup>()!;
        fishDraggable = fish.GetComponent<Draggable>()!;
        _fishHandler = fish.GetComponent<DraggableSocketHandler>()!;
        fishSr = fish.GetComponentBelow<SpriteRenderer>(includeInactive: true)!;

        smoothMovement.OnMovementEnded += SmoothMovement_OnMovementEnded;
        WhenGone(() => smoothMovement.OnMovementEnded -= SmoothMovement_OnMovementEnded);
        WhenTapped(barrelClickable, BarrelClickable_onPointerTap);
        WhenTapped(fishClickable, FishClickable_onPointerTap);
        WhenTapped(fishDraggable, FishClickable_onPointerTap); // as a diamond, which a finger can carry off as well
        WhenReceived(fishSocket, _ => FishSocket_onReceivedHandlerBase());
        BeforeSave(PutFishBackInBarrel);
        fishSocket.shouldRemoveSocketHandler += MayLeave;

        fishSocket.ListWhatItWasBuiltWith();
        PutFishBackInBarrel();
    }

    public void PutFishBackInBarrel()
    {
        if (fish == null) return;
        CancelCalls(nameof(PutFishBackInBarrel));
        fishDraggable.EndFall();
        _fishHandler.FinishSnap();
        if (_fishHandler.CurrentSocket is { } holder && holder != fishSocket)
            holder.TryToRemove(_fishHandler, drop: false, supressWarnings: true);
        if (!fishSocket.HasElement(_fishHandler)) fishSocket.TryToReceive(_fishHandler, setting: ReceivingSetting.DisableTweens);
        FishSocket_onReceivedHandlerBase();
    }

    // A door that a finger carries the diamond through sends it on after the save: by then it is the fish again, and stays.
    private bool MayLeave(SocketHandlerBase item) => item != _fishHandler || isDiamond;

    private void FishSocket_onReceivedHandlerBase()
    {
        StopRoutine(_moving);
        smoothMovement.StopMovement();
        tweener?.Kill();
        fishDraggable.StopScaleTweens(); // to full size, from being let go just now
        fish.LocalPosition = Vector3.Zero;
        fish.LocalAngle = 0;
        SetFishScale(SMALL);
        fishSocketSortingGroup.SetInteractiveSortingLayer();
        Become(fishSprite, isDiamond: false);
        TakeTouches(barrel: true, theFish: false);
    }

    private void BarrelClickable_onPointerTap()
    {
        if (fish == null) return;
        Play(fishComesOutSound);
        TakeTouches(barrel: false, theFish: false);
        Restart(ref _moving, MoveUp(up: true));
    }

    private void SmoothMovement_OnMovementEnded()
    {
        TakeTouches(barrel: false, theFish: false);
        fishSocketSortingGroup.SetInteractiveSortingLayer();
        Restart(ref _moving, MoveUp(up: false));
    }

    private IEnumerator MoveUp(bool up)
    {
        Vector3 begin = new(0, fish.LocalY, 0);
        Vector3 end = new(0, up ? yEndPos : 0, 0);
        yield return Progress.Over(Vector3.Distance(begin, end) * durationMultiplier, way =>
            fish.LocalPosition = Vector3.Lerp(begin, end, way));
        TakeTouches(barrel: !up, theFish: up);
        if (!up) yield break;
        smoothMovement.StartMovement();
        fishSocketSortingGroup.SetDraggableSortingLayer();
    }

    private void FishClickable_onPointerTap()
    {
        TakeTouches(barrel: false, theFish: false);
        if (isDiamond) BreakDiamond();
        else PuffUp();
    }

    private void PuffUp()
    {
        Play(fishInflatesSound);
        smoothMovement.StopMovement();
        tweener = fish.TweenScale(new Vector3(PUFFED_UP, PUFFED_UP, 1), PUFFS_UP_IN).WhenComplete(HandleScaleTweenComple);
    }

    private void HandleScaleTweenComple()
    {
        Play(fishTransformsToDiamondSound);
        fishSocketSortingGroup.SetInteractiveSortingLayer();
        fishParticleEntity.OrNone()?.Play();
        Become(diamondSprite, isDiamond: true);
        fishSocket.TryToRemove(_fishHandler, drop: false);
        fishDraggable.SetNullParent();
        SetFishScale(1);
        fishDraggable.BeginFall();
    }

    private void BreakDiamond()
    {
        Play(diamondBrakesSound);
        _fishHandler.DiscardFromCurrentSocket(drop: false); // out of somebody's hand
        fishDraggable.SetNullParent();
        fishDraggable.EndFall();
        fishDraggable.Rest();
        dimanondParticleEntity.OrNone()?.Play();
        fishSr.IsEnabled = false;
        fishDraggable.draggableCollider.IsEnabled = false;
        CallLater(nameof(PutFishBackInBarrel), COMES_BACK_IN);
    }

    // Only the diamond can be carried.
    private void Become(Sprite look, bool isDiamond)
    {
        this.isDiamond = fishDraggable.draggableCollider.IsEnabled = isDiamond;
        fishSr.Sprite = look;
        fishSr.FlipX = false;
        fishSr.IsEnabled = true;
        (fishClickable.clickableCollider as CircleCollider2D)?.Radius = isDiamond ? DIAMOND_REACH : FISH_REACH;
    }

    private void SetFishScale(float scale) => fish.LocalScale = new Vector3(scale, scale, 1);

    private void TakeTouches(bool barrel, bool theFish)
    {
        barrelClickable.clickableCollider.IsEnabled = barrel;
        fishClickable.clickableCollider.IsEnabled = theFish;
    }

    private void Play(AudioClip? clip)
    {
        if (clip != null) ac.OrNone()?.Play(clip);
    }
}
