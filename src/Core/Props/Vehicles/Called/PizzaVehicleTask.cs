namespace Framework.Extensions;

/// <summary>
/// A pizza delivery car. It brings a courier with the pizza that was chosen on the phone. When it leaves, it takes the courier along from
/// wherever the child has put them.
/// </summary>
[Saved]
public class PizzaVehicleTask : ShareableVehicleTask
{
    public Socket chairSocket = null!; // the courier's seat
    public CharacterTag? characterTag; // names the courier
    public GameObject[] pizzaBoxes = []; // templates, in the order of the phone's buttons

    private CharacterController? _courier;
    private DraggableSocketHandler? _pizzaBox; // the one that is delivered this time; null if no pizza was chosen

    protected internal override bool BringsSomethingNew => true;

    protected override CharacterTag? DriverTag => characterTag;

    /// <summary>The pavement beside the place where the car will stop.</summary>
    private Vector2 DeliverySpot => new(gotoPositionX, Kerb.PAVEMENT_Y);

    protected override void Start()
    {
        base.Start();
        if (chairSocket == null || characterTag == null || pizzaBoxes.Length == 0 || phoneSystemManager == null)
        {
            // The misspelt word is kept, so that this message can still be found in logs by its old text.
            Debug.LogWarning(
                $"{GetType().Name} requies phone system manager, a chair socket, a character tag & at least one pizza box!", this);
        }
    }

    /// <summary>Makes the car drive in with the courier and a new pizza.</summary>
    /// <param name="gameId">The game to which it drives when it leaves; 0 for none.</param>
    public override void Execute(int gameId)
    {
        // Each step needs the one before: the box appears where the car will stop, goes into the courier's hand, and then into the car.
        ChooseStopInView();
        HideUnusedPizzaBoxes();
        LoadPizzaDeliveringCharacter();
        AddPizzaToCharacter();
        AddCharacterToChairSocket();
        base.Execute(gameId);
    }

    /// <summary>Lets the courier get out when the car has arrived in the street.</summary>
    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        LetOutInStreet(); // not beyond its ends: if the room is saved, this is called while the car is still on its way in
    }

    /// <summary>
    /// Puts the courier back into the car, and drives off at once. Other vehicles first wait if the view still has to move back from the
    /// row of people.
    /// </summary>
    public override void StartLeaveTheSceneProcess()
    {
        HideCharacterMenu();
        LoadPizzaDeliveringCharacter();
        AddCharacterToChairSocket();
        LeaveScene();
    }

    /// <summary>Makes the car drive out. Whatever the courier holds stays in the street.</summary>
    public override void LeaveScene()
    {
        chairSocket.DisableAllElements(); // no finger can take the courier out any more
        RunWithinStreet(() => _courier.OrNone()?.DiscardElementsFromHands(discardLeft: true, discardRight: true));
        HideNavigation();
        SetupForLeavingScene();
        vehicleState = State.Cancel; // otherwise, GoToEndPosition could let it drive on to another game
        GoToEndPosition(tweenCamera: false);
    }

    /// <summary>Makes the courier get out.</summary>
    public override void DiscardSockets()
    {
        chairSocket.EnableAllElements();
        chairSocket.TryToRemoveAll(drop: true, supressWarnings: true);
    }

    /// <summary>Hides the templates, and makes the pizza box that is delivered this time.</summary>
    public void HideUnusedPizzaBoxes()
    {
        foreach (GameObject template in pizzaBoxes) template.OrNone()?.IsActiveSelf = false;
        _pizzaBox = MakeChosenPizzaBox();
    }

    /// <summary>Finds the courier, wherever they are, without moving them yet.</summary>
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

    /// <summary>Copies the template of the pizza that was chosen on the phone. Returns null if none was chosen.</summary>
    private DraggableSocketHandler? MakeChosenPizzaBox()
    {
        if (phoneSystemManager?.PhoneUI.OrNone()?.LastPressedTaskButton is not PizzaSelectUIButton choice) return null;
        GameObject box = Clone(pizzaBoxes[choice.index]);
        Scenes.Move(box, Street.SaveScene);
        box.Transform.PositionXY = DeliverySpot; // the box stays there if the courier's hand doesn't take it
        box.IsActiveSelf = true;
        return box.GetComponent<DraggableSocketHandler>();
    }
}
