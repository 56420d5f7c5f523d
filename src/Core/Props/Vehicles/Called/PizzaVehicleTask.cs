namespace Framework.Extensions;

/// <summary>Brings somebody with the pizza that was chosen on the phone, and fetches them back when it leaves.</summary>
[Saved]
public class PizzaVehicleTask : ShareableVehicleTask
{
    public Socket chairSocket = null!;
    public CharacterTag? characterTag;
    public GameObject[] pizzaBoxes = []; // templates, in the order of the phone's buttons

    private CharacterController? _character;
    private DraggableSocketHandler? _pizzaBoxHandler;

    protected internal override bool BringsSomethingNew => true;

    protected override CharacterTag? DriverTag => characterTag;

    private Vector2 DeliveredTo => new(gotoPositionX, Kerb.PAVEMENT_Y);

    protected override void Start()
    {
        base.Start();
        if (chairSocket == null || characterTag == null || pizzaBoxes.Length == 0 || phoneSystemManager == null)
        {
            Debug.LogWarning(
                $"{GetType().Name} requies phone system manager, a chair socket, a character tag & at least one pizza box!", this);
        }
    }

    public override void Execute(int gameId)
    {
        StopInView();
        HideUnusedPizzaBoxes();
        LoadPizzaDeliveringCharacter();
        AddPizzaToCharacter();
        AddCharacterToChairSocket();
        base.Execute(gameId);
    }

    public override void Tweener_ExecuteTaskComplete()
    {
        base.Tweener_ExecuteTaskComplete();
        LetOutInStreet(); // a save may have stopped it before it was there
    }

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
        WithinStreet(() => _character.OrNone()?.DiscardElementsFromHands(discardLeft: true, discardRight: true));
        HideNavigation();
        SetupForLeavingScene();
        vehicleState = State.Cancel; // it never goes on to another app
        GoToEndPosition(tweenCamera: false);
    }

    public override void DiscardSockets()
    {
        chairSocket.EnableAllElements();
        chairSocket.TryToRemoveAll(drop: true, supressErrors: true);
    }

    public void HideUnusedPizzaBoxes()
    {
        foreach (GameObject template in pizzaBoxes) template.OrNone()?.IsActiveSelf = false;
        _pizzaBoxHandler = null;
        if (phoneSystemManager?.PhoneUI.OrNone()?.LastPressedTaskButton is not PizzaSelectUIButton choice) return;

        GameObject box = Clone(pizzaBoxes[choice.index]);
        Scenes.Move(box, Street.SaveScene);
        box.Transform.PositionXY = DeliveredTo; // for a courier whose hand refuses it
        box.IsActiveSelf = true;
        _pizzaBoxHandler = box.GetComponent<DraggableSocketHandler>();
    }

    public void LoadPizzaDeliveringCharacter()
    {
        _character = Fetching.Find(Street, characterTag);
        if (_character == null) Debug.LogWarning($"{GetType().Name}Could not load character with tag {characterTag.OrNone()?.Name}", this);
    }

    /// <summary>What the left hand held stays where the car will stop.</summary>
    public void AddPizzaToCharacter()
    {
        if (_character == null || _pizzaBoxHandler == null) return;
        Fetching.BringInto(Street, _character, DeliveredTo);
        DiscardBabies(_character.GetRequiredComponent<SocketHandlerBase>());
        Socket hand = _character.socketData.handLeft!;
        hand.TryToRemoveAll(drop: true);
        hand.TryToReceive(_pizzaBoxHandler, setting: ReceivingSetting.DisableTweens);
    }

    public void AddCharacterToChairSocket()
    {
        if (_character == null) return;
        chairSocket.TryToRemoveAll(drop: true);
        TryToSeat(_character, chairSocket);
    }
}
