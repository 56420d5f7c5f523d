using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A barrel with a magic fish in it. A tap on the barrel lets the fish out, which swims through the air for a while and then returns. A tap
/// on the flying fish makes it puff up and turn into a diamond, which falls down and can be carried about. A tap on the diamond breaks it,
/// and soon the fish is back in the barrel.
/// </summary>
public class CorvelleFirstBarrelWithFish : Prop
{
    private const float FISH_SCALE = 0.2f;
    private const float PUFFED_UP_SCALE = 0.5f;
    private const float DIAMOND_SCALE = 1;

    private const float FISH_TOUCH_RADIUS = 0.9f; // units before scaling: within these, a finger touches the flying fish

    private const float PUFF_UP_SECONDS = 1;
    private const float SECONDS_UNTIL_NEXT_FISH = 3; // after the diamond broke

    public Clickable barrelClickable = null!;
    public Clickable fishClickable = null!; // for the flying fish; the diamond is tapped as a thing that can be carried
    public float durationMultiplier = 0.2f; // seconds in which the fish rises or sinks by one unit, when it leaves the barrel or returns
    public Transform fish = null!;
    public Socket fishSocket = null!; // the water in the barrel
    public float yEndPos; // how high the fish rises out of the barrel before it swims about, in units above the water
    public Sprite fishSprite = null!;
    public Sprite diamondSprite = null!;
    public ParticleSystemEntity? fishParticleEntity; // when the fish turns into the diamond
    public ParticleSystemEntity? dimanondParticleEntity; // when the diamond breaks
    public AudioClip? fishComesOutSound;
    public AudioClip? fishInflatesSound;
    public AudioClip? fishTransformsToDiamondSound;
    public AudioClip? diamondBrakesSound;

    private Shape _shape;
    private Tween? _puffingUp;
    private SmoothTransformMovement _tour = null!; // the fish's way through the air
    private SortingGroup _sorting = null!; // decides what the fish is drawn in front of
    private Draggable _fishDraggable = null!;
    private DraggableSocketHandler _fishHandler = null!;
    private SpriteRenderer _fishPicture = null!;
    private AudioController? _audio;
    private Routine? _moving; // the fish's way out of the barrel, or back into it

    /// <summary>What the toy is at present. Fingers can carry and tap it only as a diamond.</summary>
    private enum Shape { Fish, Diamond, BrokenDiamond }

    /// <summary>
    /// What a finger can tap while the toy is a fish: the barrel with the fish in it, or the fish that swims through the air. It is nothing
    /// while the fish leaves the barrel, sinks back or puffs up, and as long as the toy is a diamond.
    /// </summary>
    private enum Tappable { Nothing, Barrel, FlyingFish }

    protected override void Start()
    {
        _audio = fish.AllocateHere(fishComesOutSound);
        _tour = GetComponent<SmoothTransformMovement>()!;
        _tour.transformToMove = fish;
        _sorting = fishSocket.GetComponent<SortingGroup>()!;
        _fishDraggable = fish.GetComponent<Draggable>()!;
        _fishHandler = fish.GetComponent<DraggableSocketHandler>()!;
        _fishPicture = fish.GetComponentBelow<SpriteRenderer>(includeInactive: true)!;

        _tour.OnMovementEnded += ReturnToBarrel;
        WhenGone(() => _tour.OnMovementEnded -= ReturnToBarrel);
        WhenTapped(barrelClickable, LeaveBarrel);
        WhenTapped(fishClickable, PuffUp);
        WhenTapped(_fishDraggable, BreakDiamond);
        WhenReceived(fishSocket, _ => SettleInBarrel());
        BeforeSave(PutFishBackInBarrel);
        fishSocket.shouldRemoveSocketHandler += MayLeaveBarrel;

        if (fishClickable.clickableCollider is CircleCollider2D touchArea) touchArea.Radius = FISH_TOUCH_RADIUS;
        fishSocket.TakeBuiltInItems(); // so that the fish counts as being in the barrel already
        PutFishBackInBarrel();
    }

    /// <summary>Puts the fish back into the barrel at once, wherever it is and whatever shape it has.</summary>
    public void PutFishBackInBarrel()
    {
        if (fish == null) return;
        CancelCalls(nameof(PutFishBackInBarrel)); // one is pending after the diamond broke

        // A diamond may be falling, or gliding into a hand or another socket.
        _fishDraggable.EndFall();
        _fishHandler.FinishSnap();
        if (_fishHandler.CurrentSocket is { } holder && holder != fishSocket)
            holder.TryToRemove(_fishHandler, drop: false, supressWarnings: true);
        if (!fishSocket.HasElement(_fishHandler)) fishSocket.TryToReceive(_fishHandler, setting: ReceivingSetting.DisableTweens);
        SettleInBarrel(); // also if the fish was in the barrel already
    }

    /// <summary>
    /// Tells the barrel's socket whether an item may leave it. The fish may leave only as a diamond. If a finger carries the diamond
    /// through a door, the save turns it back into the fish before the door sends it to the next room, and so the fish stays here.
    /// </summary>
    private bool MayLeaveBarrel(SocketHandlerBase item) => item != _fishHandler || _shape != Shape.Fish;

    /// <summary>Gives whatever is in the barrel the shape of the fish again, and ends all that it was doing.</summary>
    private void SettleInBarrel()
    {
        StopRoutine(_moving);
        _tour.StopMovement();
        _puffingUp?.Kill();
        _fishDraggable.StopScaleTweens(); // a diamond that was just let go still grows to its full size
        fish.LocalPosition = Vector3.Zero;
        fish.LocalAngle = 0;
        SetFishScale(FISH_SCALE);
        _sorting.SetInteractiveSortingLayer();
        Become(Shape.Fish);
        SetTappable(Tappable.Barrel);
    }

    private void LeaveBarrel()
    {
        if (fish == null) return;
        Play(fishComesOutSound);
        SetTappable(Tappable.Nothing);
        Restart(ref _moving, IE_JumpOut());
    }

    private IEnumerator IE_JumpOut()
    {
        yield return MoveFishToHeight(yEndPos);
        SetTappable(Tappable.FlyingFish);
        _tour.StartMovement();
        _sorting.SetDraggableSortingLayer(); // in front of people and furniture
    }

    private void ReturnToBarrel()
    {
        SetTappable(Tappable.Nothing);
        _sorting.SetInteractiveSortingLayer(); // behind the front of the barrel
        Restart(ref _moving, IE_SinkIntoBarrel());
    }

    private IEnumerator IE_SinkIntoBarrel()
    {
        yield return MoveFishToHeight(0);
        SetTappable(Tappable.Barrel);
    }

    /// <param name="height">Units above the water.</param>
    private IEnumerator MoveFishToHeight(float height)
    {
        Vector3 begin = new(0, fish.LocalY, 0);
        Vector3 end = new(0, height, 0);
        float seconds = Vector3.Distance(begin, end) * durationMultiplier;
        return Progress.Over(seconds, share => fish.LocalPosition = Vector3.Lerp(begin, end, share));
    }

    private void PuffUp()
    {
        SetTappable(Tappable.Nothing);
        Play(fishInflatesSound);
        _tour.StopMovement();
        _puffingUp = fish.TweenScale(new Vector3(PUFFED_UP_SCALE, PUFFED_UP_SCALE, 1), PUFF_UP_SECONDS).WhenComplete(TurnIntoDiamond);
    }

    private void TurnIntoDiamond()
    {
        Play(fishTransformsToDiamondSound);
        _sorting.SetInteractiveSortingLayer();
        fishParticleEntity.OrNone()?.Play();
        Become(Shape.Diamond); // before the barrel lets go of it: see MayLeaveBarrel
        fishSocket.TryToRemove(_fishHandler, drop: false);
        _fishDraggable.SetNullParent();
        SetFishScale(DIAMOND_SCALE);
        _fishDraggable.BeginFall();
    }

    private void BreakDiamond()
    {
        Play(diamondBrakesSound);
        _fishHandler.DiscardFromCurrentSocket(drop: false); // somebody may hold the diamond
        _fishDraggable.SetNullParent();
        _fishDraggable.EndFall();
        _fishDraggable.Rest();
        dimanondParticleEntity.OrNone()?.Play();
        Become(Shape.BrokenDiamond);
        CallLater(nameof(PutFishBackInBarrel), SECONDS_UNTIL_NEXT_FISH);
    }

    private void Become(Shape shape)
    {
        _shape = shape;
        _fishDraggable.draggableCollider.IsEnabled = shape == Shape.Diamond; // a finger can carry and break only the whole diamond
        _fishPicture.IsEnabled = shape != Shape.BrokenDiamond;
        if (shape == Shape.BrokenDiamond) return;

        _fishPicture.Sprite = shape == Shape.Fish ? fishSprite : diamondSprite;
        _fishPicture.FlipX = false;
    }

    private void SetFishScale(float scale) => fish.LocalScale = new Vector3(scale, scale, 1);

    private void SetTappable(Tappable tappable)
    {
        barrelClickable.clickableCollider.IsEnabled = tappable == Tappable.Barrel;
        fishClickable.clickableCollider.IsEnabled = tappable == Tappable.FlyingFish;
    }

    private void Play(AudioClip? clip)
    {
        if (clip != null) _audio.OrNone()?.Play(clip);
    }
}
