namespace Framework.Extensions;

/// <summary>
/// A pizza delivery car. It brings a courier with the pizza that was chosen on the phone. When it leaves, it takes the courier along from
/// wherever the child has put them.
/// </summary>
[Saved]
public class PizzaVehicleTask : ShareableVehicleTask
{
    public Socket chairSocket = null!;
    public CharacterTag? characterTag; // names the courier
    public GameObject[] pizzaBoxes = []; // templates, in the order of the phone's buttons

    private CharacterController? _courier;
    private DraggableSocketHandler? _pizzaBox; // the one that is delivered this time

    protected internal override bool BringsSomethingNew => true;

    protected override CharacterTag? DriverTag => characterTag;

    private Vector2 DeliverySpot => new(gotoPositionX, Kerb.PAVEMENT_Y);

    protected override void Start()
    {
        base.Start();
        if (chairSocket == null || characterTag == null || pizzaBoxes.Length == 0 || phoneSystemManager == null)
        {
            Debug.LogWarning(
                $"{GetType().Name} requies phone system manager, a chair socket, a character tag & at least one pizza box!", this);
        }
    }

    /// <summary>Lets the car drive in with the courier and a new pizza.</summary>
    public override void Execute(int gameId)
    {
        ChooseStopInView();
        HideUnusedPizzaBoxes();
        LoadPizzaDeliveringCharacter();
        AddPizzaToCharacter();
        AddCharacterToChairSocket();
        base.Execute(gameId);
    }

    /// <summary>The car has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        LetOutInStreet(); // within the street, because a save can end the drive before the car is there
    }

    /// <summary>Puts the courier back into the car, and drives off.</summary>
    public override void StartLeaveTheSceneProcess()
    {
        HideCharacterMenu();
        LoadPizzaDeliveringCharacter();
        AddCharacterToChairSocket();
        LeaveScene();
    }

    public override void LeaveScene()
    {
        chairSocket.DisableAllElements();
        RunWithinStreet(() => _courier.OrNone()?.DiscardElementsFromHands(discardLeft: true, discardRight: true));
        HideNavigation();
        SetupForLeavingScene();
        vehicleState = State.Cancel; // otherwise, it could drive on to another game
        GoToEndPosition(tweenCamera: false);
    }

    public override void DiscardSockets()
    {
        chairSocket.EnableAllElements();
        chairSocket.TryToRemoveAll(drop: true, suppressWarnings: true);
    }

    /// <summary>Makes a copy of the pizza box that was chosen on the phone. The templates stay hidden.</summary>
    public void HideUnusedPizzaBoxes()
    {
        foreach (GameObject template in pizzaBoxes) template.OrNone()?.IsActiveSelf = false;
        _pizzaBox = null;
        if (phoneSystemManager?.PhoneUI.OrNone()?.LastPressedTaskButton is not PizzaSelectUIButton choice) return;

        GameObject box = Clone(pizzaBoxes[choice.index]);
        Scenes.Move(box, Street.SaveScene);
        box.Transform.PositionXY = DeliverySpot; // the box stays there if the courier's hand doesn't take it
        box.IsActiveSelf = true;
        _pizzaBox = box.GetComponent<DraggableSocketHandler>();
    }

    /// <summary>Finds the courier.</summary>
    public void LoadPizzaDeliveringCharacter()
    {
        _courier = Fetching.Find(Street, characterTag);
        if (_courier == null) Debug.LogWarning($"{GetType().Name}Could not load character with tag {characterTag.OrNone()?.Name}", this);
    }

    /// <summary>Puts the pizza box into the courier's left hand. What they held there is left where the car will stop.</summary>
    public void AddPizzaToCharacter()
    {
        if (_courier == null || _pizzaBox == null) return;
        Fetching.BringInto(Street, _courier, DeliverySpot);
        DiscardBabies(_courier.GetRequiredComponent<SocketHandlerBase>());
        Socket hand = _courier.socketData.handLeft!;
        hand.TryToRemoveAll(drop: true);
        hand.TryToReceive(_pizzaBox, setting: ReceivingSetting.DisableTweens);
    }

    /// <summary>Puts the courier into the car.</summary>
    public void AddCharacterToChairSocket()
    {
        if (_courier == null) return;
        chairSocket.TryToRemoveAll(drop: true);
        TryToSeat(_courier, chairSocket);
    }
}
