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
    public bool canInsertCoin = true; // false from when a coin is paid until the snack is in the tray

    // The purchase that is under way, or the last one. After a load, these don't matter, because a purchase is finished before a save.
    public int machineItemIndex; // the index of the chosen row
    public Transform? boughtItem;
    public Vector2 itemDefaultPosition; // where the bought snack stood, in the world

    public Transform? coinTransform;
    public bool isAnimating; // nothing reads this, but it is saved

    private Tween? _coinTween;
    private Tween? _snackTween;
    private AudioController? _dropSound;
    private Work _purchase = null!;

    private MachineItems ChosenRow => machineItems[machineItemIndex];

    private bool IsPaid => !canInsertCoin;

    protected override void Start()
    {
        // One player is enough for all rows. It gets the sound of the chosen one later.
        _dropSound = this.AllocateHere(machineItems.Find(row => row.dropSound != null)?.dropSound);

        // These are called in this order before a save. A purchase that ends plans a refill, which can then be made.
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
        SetPaid(IsPaid); // shows what was saved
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
        SetPaid(true);
        SetButtonsOn(true);
    }

    private void ChooseRow(MachineItems row)
    {
        if (_purchase.IsOn) return;
        machineItemIndex = machineItems.IndexOf(row);
        if (row.items.Count == 0) deniedAudioControl.OrNone()?.Execute();
        else if (IsPaid) _purchase.Begin();
    }

    private IEnumerator IE_GiveSnack()
    {
        isAnimating = true;
        SetButtonsOn(false);
        Transform snack = ChosenRow.items[0];
        boughtItem = snack;
        ChosenRow.items.RemoveAt(0);
        itemDefaultPosition = snack.PositionXY;
        ChangeRowOrder(1); // until the snack has fallen in front of the rows below

        pushItemAudioControl.OrNone()?.Execute();
        _snackTween = snack.TweenX(itemFallEndPosition.X, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        _snackTween.Kill(complete: true);

        if (ChosenRow.dropSound != null) _dropSound?.Play(ChosenRow.dropSound);
        _snackTween = snack.TweenY(itemFallEndPosition.Y, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        _snackTween.Kill(complete: true);

        PutSnackIntoTray();
        SetPaid(false);
        ChangeRowOrder(-1);
        PlanRefill(machineItemIndex, itemDefaultPosition);
        isAnimating = false;
    }

    private void PutSnackIntoTray()
    {
        SocketHandlerBase? snack = boughtItem.OrNone()?.GetComponent<SocketHandlerBase>();
        if (!ChosenRow.socket.TryToRemove(snack, drop: false, supressWarnings: true)) return;
        bool isInTray = endSocket.TryToReceive(snack, setting: ReceivingSetting.DisableTweens);
        if (!isInTray) snack!.DropInFront(endSocket.zone);
    }

    /// <summary>Notes and shows whether a coin is paid. The slot takes none meanwhile.</summary>
    private void SetPaid(bool isPaid)
    {
        canInsertCoin = !isPaid;
        SetCoinSlotOpen(!isPaid);
        foreach (GameObject light in gameObjectsToEnableWhenOn) light.OrNone()?.IsActiveSelf = isPaid;
    }

    private void SetCoinSlotOpen(bool isOpen) => coinSocket.OrNone()?.zone.OrNone()?.zoneCollider.IsEnabled = isOpen;

    /// <summary>Switches all buttons on or off. They are on from when a coin is paid until a snack is chosen.</summary>
    private void SetButtonsOn(bool areOn)
    {
        foreach (MachineItems row in machineItems) row.buttonClickable.OrNone()?.clickableCollider.IsEnabled = areOn;
    }

    /// <summary>Changes how far in front the chosen row is drawn.</summary>
    private void ChangeRowOrder(int change) => ChosenRow.socket.GetComponent<SortingGroup>()?.SortingOrder += change;

    private void CenterSnackInTray()
    {
        if (endSocket.Elements is [{ } snack, ..]) snack.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>A row of equal snacks, and its button.</summary>
    [Saved]
    public class MachineItems
    {
        public string itemName = ""; // nothing reads this, but it is saved
        public Clickable? buttonClickable;
        public List<Transform> items = []; // the first one is given first
        public GameObject itemPrefab = null!; // the template of new snacks
        public Socket socket = null!; // holds the snacks
        public AudioClip? dropSound;
    }
}
