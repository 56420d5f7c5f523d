using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A machine for cotton candy. A bag of sugar that is held over its bowl pours sugar into it. While the machine runs, candy grows from that
/// sugar on the stick that goes round the bowl.
/// </summary>
[Saved]
public class CottonCandyMachine : Prop
{
    /// <summary>The word that a bag of sugar carries.</summary>
    public const string SUGAR_BAG = "candybag";

    /// <summary>The sorting order that the bowl must have: the stick passes just behind it, and then just in front of it.</summary>
    public const int BOWL_ORDER = 102;

    private const float GROWTH_SECONDS = 2;
    private const float GROWN_SCALE = 0.9f; // candy larger than this counts as grown; its full size is 1

    public Clickable buttonClickable = null!;
    public bool isOn;
    public ActionBaseAnimator emptyRotationAnimation = null!; // turns the bowl
    public Zone sugarZone = null!; // where a bag pours; the picture of the sugar in the bowl is a child of the zone
    public ParticleSystemEntity? psEntity; // threads of sugar, which fly about while candy grows
    public Socket candySocket = null!; // takes the stick
    public Vector2 defaultSocketPos; // not used, but part of the save format
    public AudioClip? pourSugar;
    public AudioClip? cottonCandyMachineMotor;
    public AudioClip? cottonCandyReady;

    // The way of the sugar, in this order. The bowl counts as full until the grown candy is taken away.
    private bool _hasSugar; // a bag has filled the bowl
    private Tween? _growth; // makes candy grow on the stick; null at all other times
    private bool _isCandyGrown; // the stick in the machine has grown candy

    private SortingGroup? _stickSorting;
    private ActionTransformCurves? _stickTurn; // moves the stick round the bowl
    private AudioController? _motorSound;
    private Draggable? _lastOverBowl; // the thing that came over the bowl last: a bag of sugar, or anything else
    private Action? _stopAwaitingTilt; // ends the waiting for a bag to be tilted; null if no bag is tilting

    private GameObject? SugarInBowl => sugarZone.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.GameObject;

    private Draggable? Stick => candySocket.Elements.FirstOrDefault().OrNone()?.GetComponent<Draggable>();

    protected override void Start()
    {
        _stickSorting = candySocket.GetComponent<SortingGroup>();
        _stickTurn = candySocket.GetComponent<ActionTransformCurves>();
        WhenTapped(buttonClickable, HandleMachine);
        WhenEntered(sugarZone, SugarZone_OnEntered);
        WhenLeft(sugarZone, SugarZone_OnLeft);
        WhenReceived(candySocket, _ => ReceiveStick());
        WhenRemoved(candySocket, _ => LoseStick());
        WhenExecuted(_stickTurn?.curves, StickTurn_OnFarEnd);
        WhenReverted(_stickTurn?.curves, StickTurn_OnBackAtStart);
        _motorSound = this.AllocateLoop(cottonCandyMachineMotor);
        BeforeSave(ComeToRest);

        _hasSugar = SugarInBowl?.IsActiveSelf == true;
        if (Stick is not { } stick) return;
        _isCandyGrown = IsGrown(stick);
        bool wasSavedWhileGrowing = isOn || !stick.draggableCollider.IsEnabled;
        if (wasSavedWhileGrowing) FinishGrowing(stick);
    }

    /// <summary>Switches the machine on if it is off, and off if it is on.</summary>
    public void HandleMachine()
    {
        Debug.Log("handle machine");
        isOn = !isOn;
        if (isOn) StartMachine();
        else StopMachine();
    }

    /// <summary>Takes the stick back to where its way round the bowl begins.</summary>
    public void StopRotation() => _stickTurn?.Revert();

    private static bool IsSugarBag(Draggable item) => item.GetComponent<DataHolderString>()?.ValueExists(SUGAR_BAG) == true;

    /// <summary>Whether there is sugar in a bag. The last picture of a bag shows it empty.</summary>
    private static bool IsFull(Draggable bag) =>
        bag.GetComponent<ActionBaseAnimator>() is { } pictures && pictures.currentIndex < pictures.AnimationStatesCount - 1;

    private static Transform? CandyOn(Draggable stick) => stick.GetComponent<ActionBaseAnimator>()?.target.OrNone();

    private static bool IsGrown(Draggable stick) => CandyOn(stick) is { LocalScale.X: > GROWN_SCALE };

    private void StartMachine()
    {
        _motorSound?.Play();
        emptyRotationAnimation.Execute();
        if (candySocket.Count > 0) BeginTurning();
    }

    private void StopMachine()
    {
        _motorSound?.Stop();
        psEntity.OrNone()?.Stop();
        emptyRotationAnimation.Pause();
        emptyRotationAnimation.ResetAnimation(updateVisualState: true);
        StopRotation();
    }

    private void SugarZone_OnEntered(Draggable item)
    {
        if (_hasSugar) return;
        _lastOverBowl = item;
        if (!IsSugarBag(item) || !IsFull(item) || item.GetComponent<ActionTransformCurves>() is not { } tilt) return;
        _stopAwaitingTilt?.Invoke();
        _stopAwaitingTilt = WhenExecuted(tilt.curves, PourSugar);
        tilt.Execute();
    }

    private void SugarZone_OnLeft(Draggable item)
    {
        if (item == _lastOverBowl) StopAwaitingTilt();
        if (IsSugarBag(item)) item.GetComponent<ActionTransformCurves>()?.Revert(); // the bag stands up again
    }

    /// <summary>Fills the bowl, now that the bag is tilted.</summary>
    private void PourSugar()
    {
        StopAwaitingTilt();
        SetSugar(true);
        if (isOn) Grow();
        this.PlayHere(pourSugar);
    }

    private void StopAwaitingTilt()
    {
        _stopAwaitingTilt?.Invoke();
        _stopAwaitingTilt = null;
    }

    private void SetSugar(bool isThere)
    {
        _hasSugar = isThere;
        SugarInBowl?.IsActiveSelf = isThere;
    }

    /// <summary>Sends the stick round the bowl. If there is sugar, candy grows on it.</summary>
    private void BeginTurning()
    {
        if (_hasSugar) Grow();
        _stickTurn?.Execute();
    }

    // The stick has gone past the front of the bowl. _stickTurn now takes it back by itself, and this time the stick is behind the bowl.
    private void StickTurn_OnFarEnd() => _stickSorting?.SortingOrder = BOWL_ORDER - 1;

    // The stick is where it began. It goes past the front again.
    private void StickTurn_OnBackAtStart()
    {
        _stickSorting?.SortingOrder = BOWL_ORDER + 1;
        if (isOn) _stickTurn?.Execute();
    }

    /// <summary>
    /// Lets threads of sugar fly about until candy has grown or the machine stops. If there is a stick, candy begins to grow on it.
    /// </summary>
    private void Grow()
    {
        if (_growth is not null || _isCandyGrown) return;
        psEntity.OrNone()?.Play();
        if (Stick is not { } stick || CandyOn(stick) is not { } candy) return;
        stick.draggableCollider.IsEnabled = false; // nobody takes the stick until the candy is grown
        _growth = candy.TweenScale(Vector3.One, GROWTH_SECONDS).WhenComplete(() =>
        {
            FinishGrowing(stick);
            this.PlayHere(cottonCandyReady);
        });
    }

    private void FinishGrowing(Draggable stick)
    {
        _growth?.Kill();
        _growth = null;
        stick.draggableCollider.IsEnabled = true;
        CandyOn(stick)?.LocalScale = Vector3.One;
        stick.GetComponent<FoodItem>()?.IsEnabled = true;
        psEntity.OrNone()?.Stop();
        _isCandyGrown = true;
    }

    private void ReceiveStick()
    {
        bool hasCandyAlready = Stick is { } stick && IsGrown(stick);
        if (hasCandyAlready) candySocket.TryToRemoveAll(drop: true);
        if (isOn) BeginTurning();
    }

    private void LoseStick()
    {
        if (!_isCandyGrown) return; // an empty stick leaves the sugar in the bowl
        _isCandyGrown = false;
        SetSugar(false);
    }

    // After a load the bowl would turn, but the candy wouldn't go on growing. So the candy is finished, and the machine goes off.
    private void ComeToRest()
    {
        if (_growth is not null && Stick is { } stick) FinishGrowing(stick);
        if (isOn) HandleMachine(); // switches it off
    }
}
