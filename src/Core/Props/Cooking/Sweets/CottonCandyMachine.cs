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
    public ActionBaseAnimator emptyRotationAnimation = null!;
    public Zone sugarZone = null!; // where a bag pours; the picture of the sugar in the bowl is a child of the zone
    public ParticleSystemEntity? psEntity; // flies about while candy grows
    public Socket candySocket = null!; // takes the stick
    public Vector2 defaultSocketPos; // only the save format asks for it
    public AudioClip? pourSugar;
    public AudioClip? cottonCandyMachineMotor;
    public AudioClip? cottonCandyReady;

    private bool hasSugar; // there is sugar in the bowl
    private bool isGrownCandy; // the candy on the stick in the machine is grown
    private SortingGroup? socketSortingGroup;
    private ActionTransformCurves? stickRotationActionTransformCurves;
    private AudioController? cottonCandyMachineMotorAC;
    private Draggable? candyBagDraggable; // the bag that was held over the bowl last
    private Action? _stopAwaitingTilt; // ends the waiting for the bag to be tilted
    private Tween? _growth; // null while no candy grows

    private GameObject? SugarInBowl => sugarZone.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.GameObject;

    private Draggable? Stick => candySocket.Elements.FirstOrDefault().OrNone()?.GetComponent<Draggable>();

    protected override void Start()
    {
        socketSortingGroup = candySocket.GetComponent<SortingGroup>();
        stickRotationActionTransformCurves = candySocket.GetComponent<ActionTransformCurves>();
        WhenTapped(buttonClickable, HandleMachine);
        WhenEntered(sugarZone, SugarZone_OnDraggableEnter);
        WhenLeft(sugarZone, SugarZone_OnDraggableExit);
        WhenReceived(candySocket, _ => CandySocket_OnReceived());
        WhenRemoved(candySocket, _ => CandySocket_OnRemoved());
        WhenExecuted(stickRotationActionTransformCurves?.curves, Turn_OnExecuteEnd);
        WhenReverted(stickRotationActionTransformCurves?.curves, Turn_OnRevertEnd);
        cottonCandyMachineMotorAC = this.AllocateLoop(cottonCandyMachineMotor);
        BeforeSave(ComeToRest);

        hasSugar = SugarInBowl?.IsActiveSelf == true;
        if (Stick is not { } stick) return;
        isGrownCandy = IsGrown(stick);
        bool wasSavedWhileGrowing = isOn || !stick.draggableCollider.IsEnabled;
        if (wasSavedWhileGrowing) FinishGrowing(stick);
    }

    /// <summary>Switches the machine on or off.</summary>
    public void HandleMachine()
    {
        Debug.Log("handle machine");
        isOn = !isOn;
        if (isOn) StartMachine();
        else StopMachine();
    }

    public void StopRotation() => stickRotationActionTransformCurves?.Revert();

    private static bool IsSugarBag(Draggable item) => item.GetComponent<DataHolderString>()?.ValueExists(SUGAR_BAG) == true;

    /// <summary>Whether there is sugar in a bag. The last picture of a bag shows it empty.</summary>
    private static bool HasSugar(Draggable bag) =>
        bag.GetComponent<ActionBaseAnimator>() is { } pictures && pictures.currentIndex < pictures.AnimationStatesCount - 1;

    private static Transform? CandyOn(Draggable stick) => stick.GetComponent<ActionBaseAnimator>()?.target.OrNone();

    private static bool IsGrown(Draggable stick) => CandyOn(stick) is { LocalScale.X: > GROWN_SCALE };

    private void StartMachine()
    {
        cottonCandyMachineMotorAC?.Play();
        emptyRotationAnimation.Execute();
        if (candySocket.Count > 0) BeginTurning();
    }

    private void StopMachine()
    {
        cottonCandyMachineMotorAC?.Stop();
        psEntity.OrNone()?.Stop();
        emptyRotationAnimation.Pause();
        emptyRotationAnimation.ResetAnimation(updateVisualState: true);
        StopRotation();
    }

    private void SugarZone_OnDraggableEnter(Draggable item)
    {
        if (hasSugar) return;
        candyBagDraggable = item;
        if (!IsSugarBag(item) || !HasSugar(item) || item.GetComponent<ActionTransformCurves>() is not { } tilt) return;
        _stopAwaitingTilt?.Invoke();
        _stopAwaitingTilt = WhenExecuted(tilt.curves, Bag_OnTilted);
        tilt.Execute();
    }

    private void SugarZone_OnDraggableExit(Draggable item)
    {
        if (item == candyBagDraggable) StopAwaitingTilt();
        if (IsSugarBag(item)) item.GetComponent<ActionTransformCurves>()?.Revert(); // the bag stands up again
    }

    private void Bag_OnTilted()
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
        hasSugar = isThere;
        SugarInBowl?.IsActiveSelf = isThere;
    }

    private void BeginTurning()
    {
        if (hasSugar) Grow();
        stickRotationActionTransformCurves?.Execute();
    }

    // The stick has gone round the front of the bowl. The same movement now runs backwards by itself, and takes it round the back.
    private void Turn_OnExecuteEnd() => socketSortingGroup?.SortingOrder = BOWL_ORDER - 1;

    // The stick is where it began, and goes round again.
    private void Turn_OnRevertEnd()
    {
        socketSortingGroup?.SortingOrder = BOWL_ORDER + 1;
        if (isOn) stickRotationActionTransformCurves?.Execute();
    }

    /// <summary>Lets candy grow on the stick. The threads of sugar fly about also if there is no stick.</summary>
    private void Grow()
    {
        if (_growth is not null || isGrownCandy) return;
        psEntity.OrNone()?.Play();
        if (Stick is not { } stick || CandyOn(stick) is not { } candy) return;
        stick.draggableCollider.IsEnabled = false;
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
        isGrownCandy = true;
    }

    private void CandySocket_OnReceived()
    {
        if (Stick is { } stick && IsGrown(stick)) candySocket.TryToRemoveAll(drop: true); // only empty sticks can stay
        if (isOn) BeginTurning();
    }

    private void CandySocket_OnRemoved()
    {
        if (!isGrownCandy) return; // an empty stick leaves the sugar in the bowl
        isGrownCandy = false;
        SetSugar(false);
    }

    // After a load only the pictures would move on, so a save finds the machine off and the candy grown.
    private void ComeToRest()
    {
        if (_growth is not null && Stick is { } stick) FinishGrowing(stick);
        if (isOn) HandleMachine();
    }
}
