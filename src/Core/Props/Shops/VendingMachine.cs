using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A snack machine. A coin wakes its buttons, and each gives the first snack of its row: that is pushed forward and falls into
/// the tray. A while later there is another in its place.
/// </summary>
[Saved]
public partial class VendingMachine : Prop
{
    public List<MachineItems> machineItems = []; // the rows
    public Socket endSocket = null!; // the tray
    public Socket? coinSocket;
    public GameObject[] gameObjectsToEnableWhenOn = []; // shown while somebody has paid
    public Vector2 itemFallEndPosition; // x: as far as a snack is pushed; y: as far as it falls
    public float itemsAnimationDuration; // seconds of the push, and of the fall
    public Vector2 coinEndPosition;
    public float coinAnimationDuration; // seconds
    public ActionAudioControl? pushItemAudioControl;
    public ActionAudioControl? deniedAudioControl; // of an empty row
    public bool canInsertCoin = true; // nobody has paid
    public int machineItemIndex; // the row that was chosen last
    public Transform? boughtItem;
    public Vector2 itemDefaultPosition; // where that one stood
    public Transform? coinTransform;
    public bool isAnimating; // only the save format asks for it

    private Tween? coinTween;
    private Tween? itemTween;
    private AudioController? audioController;
    private Work _purchase = null!;

    private MachineItems Row => machineItems[machineItemIndex];

    protected override void Start()
    {
        audioController = this.AllocateHere(machineItems.Find(row => row.dropSound != null)?.dropSound);
        _purchase = new Work(this, IE_GiveItem); // what is on its way is in the tray before the refills are made
        BeforeSave(MakeRefills);
        BeforeSave(ComeToRest);
        WhenLoaded(CenterInTray);

        WhenReceived(coinSocket, CoinSocket_OnReceived);
        foreach (MachineItems row in machineItems)
        {
            row.socket.DisableAllElements();
            WhenTapped(row.buttonClickable, () => Choose(row));
        }
        isAnimating = false;
        ShowPaid(!canInsertCoin);
        TakeCoin(); // it was saved on its way in
    }

    private void ComeToRest()
    {
        coinTween?.Kill(complete: true);
        pushItemAudioControl.OrNone()?.Revert(); // or it would sound again after a load
        deniedAudioControl.OrNone()?.Revert();
    }

    private void CoinSocket_OnReceived(SocketHandlerBase coin)
    {
        SetCoinSlotOpen(false);
        coinTransform = coin.Transform;
        coin.GetComponent<Draggable>()?.draggableCollider.IsEnabled = false;
        coinTween = coinTransform.TweenPosition(coinEndPosition.WithZ(0), coinAnimationDuration).WhenComplete(TakeCoin);
    }

    private void TakeCoin()
    {
        if (coinSocket.OrNone()?.Elements is not [{ } coin, ..]) return;
        coin.GetComponent<Draggable>()?.DestroyMe(forever: true);
        DestroyNow(coin.GameObject); // or a save in this frame would find it
        ShowPaid(true);
        SetButtonsAwake(true);
    }

    private void Choose(MachineItems row)
    {
        if (_purchase.IsOn) return;
        machineItemIndex = machineItems.IndexOf(row);
        if (row.items.Count == 0) deniedAudioControl.OrNone()?.Execute();
        else if (!canInsertCoin) _purchase.Begin();
    }

    private IEnumerator IE_GiveItem()
    {
        isAnimating = true;
        SetButtonsAwake(false);
        Transform item = boughtItem = Row.items[0];
        Row.items.RemoveAt(0);
        itemDefaultPosition = item.PositionXY;
        ChangeRowOrder(1);

        pushItemAudioControl.OrNone()?.Execute();
        itemTween = item.TweenX(itemFallEndPosition.X, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        itemTween.Kill(complete: true);

        if (Row.dropSound != null) audioController?.Play(Row.dropSound);
        itemTween = item.TweenY(itemFallEndPosition.Y, itemsAnimationDuration);
        yield return Wait.Seconds(itemsAnimationDuration);
        itemTween.Kill(complete: true);
        MoveYAnimationCompleted();
    }

    private void MoveYAnimationCompleted()
    {
        SocketHandlerBase? item = boughtItem.OrNone()?.GetComponent<SocketHandlerBase>();
        if (Row.socket.TryToRemove(item, drop: false, supressWarnings: true) &&
            !endSocket.TryToReceive(item, setting: ReceivingSetting.DisableTweens)) item!.DropInFront(endSocket.zone);
        RevertMachine();
        isAnimating = false;
    }

    private void RevertMachine()
    {
        ShowPaid(false);
        ChangeRowOrder(-1);
        PlanRefill();
    }

    private void ShowPaid(bool hasPaid)
    {
        canInsertCoin = !hasPaid;
        SetCoinSlotOpen(!hasPaid);
        foreach (GameObject light in gameObjectsToEnableWhenOn) light.OrNone()?.IsActiveSelf = hasPaid;
    }

    private void SetCoinSlotOpen(bool isOpen) => coinSocket.OrNone()?.zone.OrNone()?.zoneCollider.IsEnabled = isOpen;

    private void SetButtonsAwake(bool areAwake)
    {
        foreach (MachineItems row in machineItems) row.buttonClickable.OrNone()?.clickableCollider.IsEnabled = areAwake;
    }

    private void ChangeRowOrder(int by) => Row.socket.GetComponent<SortingGroup>()?.SortingOrder += by;

    private void CenterInTray()
    {
        if (endSocket.Elements is [{ } item, ..]) item.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>A row of like snacks, and its button.</summary>
    [Saved]
    public class MachineItems
    {
        public string itemName = ""; // only the save format asks for it
        public Clickable? buttonClickable;
        public List<Transform> items = []; // from the first to go
        public GameObject itemPrefab = null!;
        public Socket socket = null!;
        public AudioClip? dropSound;
    }
}
