using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A bowl that turns: with sugar in it, candy grows on the stick that goes round it. A sugar bag held over it pours.
/// </summary>
[Saved]
public class CottonCandyMachine : Prop
{
    /// <summary>The word that a bag of sugar carries.</summary>
    public const string SUGAR_BAG = "candybag";

    /// <summary>Where the bowl is to be drawn: the stick passes right behind and right before it.</summary>
    public const int BOWL_ORDER = 102;

    private const float GROWS_IN = 2; // seconds
    private const float GROWN = 0.9f; // of its full size

    public Clickable buttonClickable = null!;
    public bool isOn;
    public ActionBaseAnimator emptyRotationAnimation = null!;
    public Zone sugarZone = null!; // the picture below it shows while there is sugar
    public ParticleSystemEntity? psEntity;
    public Socket candySocket = null!;
    public Vector2 defaultSocketPos; // only the save format asks for it
    public AudioClip? pourSugar;
    public AudioClip? cottonCandyMachineMotor;
    public AudioClip? cottonCandyReady;

    private bool hasSugar;
    private bool isGrownCandy;
    private SortingGroup? socketSortingGroup;
    private ActionTransformCurves? stickRotationActionTransformCurves;
    private AudioController? cottonCandyMachineMotorAC;
    private Draggable? candyBagDraggable;
    private Action? _stopAwaitingTilt;
    private Tween? _growth;

    private GameObject? Heap => sugarZone.GetComponentBelow<SpriteRenderer>(includeInactive: true)?.GameObject;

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

        hasSugar = Heap?.IsActiveSelf == true;
        if (Stick is not { } stick) return;
        isGrownCandy = IsGrown(stick);
        if (isOn || !stick.draggableCollider.IsEnabled) FinishGrowing(stick); // saved while its candy grew
    }

    public void HandleMachine()
    {
        Debug.Log("handle machine");
        isOn = !isOn;
        if (isOn)
        {
            cottonCandyMachineMotorAC?.Play();
            emptyRotationAnimation.Execute();
            if (candySocket.Count > 0) BeginTurning();
        }
        else
        {
            cottonCandyMachineMotorAC?.Stop();
            psEntity.OrNone()?.Stop();
            emptyRotationAnimation.Pause();
            emptyRotationAnimation.ResetAnimation(updateVisualState: true);
            StopRotation();
        }
    }

    public void StopRotation() => stickRotationActionTransformCurves?.Revert();

    private static bool IsFullSugarBag(Draggable item) =>
        item.GetComponent<DataHolderString>()?.ValueExists(SUGAR_BAG) == true &&
        item.GetComponent<ActionBaseAnimator>() is { } bag && bag.currentIndex < bag.AnimationStatesCount - 1;

    private static Transform? CandyOn(Draggable stick) => stick.GetComponent<ActionBaseAnimator>()?.target.OrNone();

    private static bool IsGrown(Draggable stick) => CandyOn(stick) is { LocalScale.X: > GROWN };

    private void SugarZone_OnDraggableEnter(Draggable item)
    {
        if (hasSugar) return;
        candyBagDraggable = item;
        if (!IsFullSugarBag(item) || item.GetComponent<ActionTransformCurves>() is not { } tilt) return;
        _stopAwaitingTilt?.Invoke();
        _stopAwaitingTilt = WhenExecuted(tilt.curves, Bag_OnTilted);
        tilt.Execute();
    }

    private void SugarZone_OnDraggableExit(Draggable item)
    {
        if (item == candyBagDraggable) StopAwaitingTilt();
        if (item.GetComponent<DataHolderString>()?.ValueExists(SUGAR_BAG) == true) item.GetComponent<ActionTransformCurves>()?.Revert();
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
        Heap?.IsActiveSelf = isThere;
    }

    private void BeginTurning()
    {
        if (hasSugar) Grow();
        stickRotationActionTransformCurves?.Execute();
    }

    // It comes back behind the bowl, for its turn reverts itself.
    private void Turn_OnExecuteEnd() => socketSortingGroup?.SortingOrder = BOWL_ORDER - 1;

    private void Turn_OnRevertEnd()
    {
        socketSortingGroup?.SortingOrder = BOWL_ORDER + 1;
        if (isOn) stickRotationActionTransformCurves?.Execute();
    }

    private void Grow()
    {
        if (_growth is not null || isGrownCandy) return;
        psEntity.OrNone()?.Play();
        if (Stick is not { } stick || CandyOn(stick) is not { } candy) return;
        stick.draggableCollider.IsEnabled = false;
        _growth = candy.TweenScale(Vector3.One, GROWS_IN).WhenComplete(() =>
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
        if (Stick is { } stick && IsGrown(stick)) candySocket.TryToRemoveAll(drop: true);
        if (isOn) BeginTurning();
    }

    private void CandySocket_OnRemoved()
    {
        if (!isGrownCandy) return;
        isGrownCandy = false;
        SetSugar(false);
    }

    // Nothing of it would go on after a load but the pictures.
    private void ComeToRest()
    {
        if (_growth is not null && Stick is { } stick) FinishGrowing(stick);
        if (isOn) HandleMachine();
    }
}
