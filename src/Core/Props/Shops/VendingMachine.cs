using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A snack machine. A coin in its slot switches on the buttons, one for each row of snacks. A button gives the first snack of its row: the
/// snack is pushed to the front and falls into the tray. After a while, a new one stands in its place.
/// </summary>
[Saved]
public partial class VendingMachine : Prop
{
    public List<MachineItems> machineItems = []; // the rows
    public Socket endSocket = null!; // the tray
    public Socket? coinSocket; // the coin slot
    public GameObject[] gameObjectsToEnableWhenOn = []; // lights that are shown while a coin is paid
    public Vector2 itemFallEndPosition; // in the world: the x to which a snack is pushed, and the y to which it falls
    public float itemsAnimationDuration; // seconds of the push, and of the fall
    public Vector2 coinEndPosition; // where the coin vanishes, in the world
    public float coinAnimationDuration; // seconds
    public ActionAudioControl? pushItemAudioControl;
    public ActionAudioControl? deniedAudioControl; // sounds when a row is empty
    public bool canInsertCoin = true; // false while a coin is paid and no snack is chosen yet
    public int machineItemIndex; // the row that was chosen last
    public Transform? boughtItem;
    public Vector2 itemDefaultPosition; // where the bought snack stood, in the world
    public Transform? coinTransform;
    public bool isAnimating; // only the save format asks for it

    private Tween? _coinTween;
    private Tween? _snackTween;
    private AudioController? _dropSound;
    private Work _purchase = null!;

    private MachineItems ChosenRow => machineItems[machineItemIndex];

    protected override void Start()
    {
        _dropSound = this.AllocateHere(machineItems.Find(row => row.dropSound != null)?.dropSound);

        // Before a save, the purchase ends first, because that plans the last refill.
        _purchase = new Work(this, IE_GiveSnack);
        BeforeSave(MakeRefills);
        BeforeSave(ComeToRest);
        WhenLoaded(CenterSnackInTray);

        WhenReceived(coinSocket, CoinSocket_OnReceived);
        foreach (MachineItems row in machineItems)
        {
            row.socket.DisableAllElements();
            WhenTapped(row.buttonClickable, () => ChooseRow(row));
        }
        isAnimating = false;
        ShowPaid(!canInsertCoin);
        TakeCoin(); // the room may have been saved with a coin in the slot
    }

    private void ComeToRest()
    {
        _coinTween?.Kill(complete: true);

        // A sound that is saved while it plays would start again after a load.
        pushItemAudioControl.OrNone()?.Revert();
        deniedAudioControl.OrNone()?.Revert();
    }

    private void CoinSocket_OnReceived(SocketHandlerBase coin)
    {
        SetCoinSlotOpen(false);
        coinTransform = coin.Transform;
        coin.GetComponent<Draggable>()?.draggableCollider.IsEnabled = false;
        _coinTween = coinTransform.TweenPosition(coinEndPosition.WithZ(0), coinAnimationDuration).WhenComplete(TakeCoin);
    }

    /// <summary>Swallows the coin in the slot, if there is one, and switches the buttons on.</summary>
    private void TakeCoin()
    {
        if (coinSocket.OrNone()?.Elements is not [{ } coin, ..]) return;
        coin.GetComponent<Draggable>()?.DestroyMe(forever: true);
        DestroyNow(coin.GameObject); // at once, or a save in this frame would include the coin
        ShowPaid(true);
        SetButtonsOn(true);
    }

    private void ChooseRow(MachineItems row)
    {
        if (_purchase.IsOn) return;
        machineItemIndex = machineItems.IndexOf(row);
        if (row.items.Count == 0) deniedAudioControl.OrNone()?.Execute();
        else if (!canInsertCoin) _purchase.Begin();
    }

    private IEnumerator IE_GiveSnack()
    {
        isAnimating = true;
        SetButtonsOn(false);
        Transform snack = ChosenRow.items[0];
        boughtItem = snack;
        ChosenRow.items.RemoveAt(0);
        itemDefaultPosition = snack.PositionXY;
        ChangeRowOrder(1); // the snack falls in front of the rows below

        pushItemAudioControl.OrNone()?.Execute();
        _snackTween = snack.TweenX(itemFallEndPosition.X, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        _snackTween.Kill(complete: true);

        if (ChosenRow.dropSound != null) _dropSound?.Play(ChosenRow.dropSound);
        _snackTween = snack.TweenY(itemFallEndPosition.Y, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        _snackTween.Kill(complete: true);

        PutSnackIntoTray();
        ShowPaid(false);
        ChangeRowOrder(-1);
        PlanRefill();
        isAnimating = false;
    }

    private void PutSnackIntoTray()
    {
        SocketHandlerBase? snack = boughtItem.OrNone()?.GetComponent<SocketHandlerBase>();
        if (!ChosenRow.socket.TryToRemove(snack, drop: false, supressWarnings: true)) return;
        bool isInTray = endSocket.TryToReceive(snack, setting: ReceivingSetting.DisableTweens);
        if (!isInTray) snack!.DropInFront(endSocket.zone);
    }

    private void ShowPaid(bool isPaid)
    {
        canInsertCoin = !isPaid;
        SetCoinSlotOpen(!isPaid);
        foreach (GameObject light in gameObjectsToEnableWhenOn) light.OrNone()?.IsActiveSelf = isPaid;
    }

    private void SetCoinSlotOpen(bool isOpen) => coinSocket.OrNone()?.zone.OrNone()?.zoneCollider.IsEnabled = isOpen;

    private void SetButtonsOn(bool areOn)
    {
        foreach (MachineItems row in machineItems) row.buttonClickable.OrNone()?.clickableCollider.IsEnabled = areOn;
    }

    private void ChangeRowOrder(int change) => ChosenRow.socket.GetComponent<SortingGroup>()?.SortingOrder += change;

    private void CenterSnackInTray()
    {
        if (endSocket.Elements is [{ } snack, ..]) snack.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>A row of equal snacks, and its button.</summary>
    [Saved]
    public class MachineItems
    {
        public string itemName = ""; // only the save format asks for it
        public Clickable? buttonClickable;
        public List<Transform> items = []; // the first one is given first
        public GameObject itemPrefab = null!; // the template of new snacks
        public Socket socket = null!; // holds the snacks
        public AudioClip? dropSound;
    }
}
