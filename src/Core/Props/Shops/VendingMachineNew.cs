using System.Globalization;

namespace Framework.Custom;

/// <summary>
/// A machine that counts the money put into it, and sells its products for that. Now and then it gives a note back, as such
/// machines do.
/// </summary>
[Saved]
public partial class VendingMachineNew : Prop
{
    private const int maxCredit = 200; // from there on it counts no more money
    private const float respawnTime = 30; // seconds from sold out to full again
    private const int FULL = 5;

    public VendingItem[] items = [];
    public float itemFallSpeed = 3; // units a second
    public Ease dropItemEase = Ease.InFlash;
    public AudioClip? workingSound;
    public int moneyValue = 10;
    public Socket? moneySocket; // slides to its parent's pivot with the money, and back out
    public Socket itemSocket = null!; // what was bought falls into it
    public float socketMoveDuration = 0.5f; // seconds
    public float rotateSocketElement; // how money lies in the slot, in degrees
    public Ease socketTransformExecuteEase = Ease.Linear;
    public Ease socketTransformRevertEase = Ease.InBounce;
    public float returnCashChance = 10; // percent
    public int machineCredit;

    private AudioSource? audioSource;
    private GameObject? spawnedItem;
    private Tween? _fall;

    public string MachineCredit => machineCredit.ToString(CultureInfo.InvariantCulture);

    public float ReturnChance { set => returnCashChance = value; }

    protected override void Start()
    {
        audioSource = GetComponent<AudioSource>();
        BeforeSave(ComeToRest);
        WhenLoaded(RefillAtOnce);
        WhenReceived(moneySocket, MoneySocket_OnReceived);
        WhenRemoved(moneySocket, _ => currentCash = null);
        foreach (VendingItem item in items) WhenTapped(item.clickable, Clickable_OnPointerTap);
        SetButtonsAwake(true);
    }

    public void AddCredit(int value)
    {
        if (machineCredit < maxCredit) machineCredit += value;
    }

    public void RemoveCredit(int value) => machineCredit -= value;

    // The button that was just released is known by its cooling down.
    private void Clickable_OnPointerTap()
    {
        VendingItem? chosen = Array.Find(items, item => item.clickable.IsCallPending(nameof(Clickable.EndInputCoolingDown)));
        if (chosen is null || !CanBuy(chosen)) return;
        SetButtonsAwake(false);
        SpawnItem(chosen);
        PlaySound(workingSound);
        RemoveCredit(chosen.cost);
        chosen.amount--;
        if (chosen.amount < 1)
        {
            chosen.onOutOfItems.Invoke();
            chosen.refill = true;
            StartRoutine(IE_RefillLater(chosen));
        }
        AnnounceItems();
    }

    private void SpawnItem(VendingItem item)
    {
        Transform sample = item.itemSample.Transform;
        Transform tray = itemSocket.Transform;
        spawnedItem = Clone(item.itemSample, sample.Position, Quaternion.Identity, tray);
        spawnedItem.GetComponent<Draggable>()?.destroyForever = true;
        spawnedItem.GetComponent<SocketHandlerBase>()?.CurrentSocket = null; // the sample may sit in one
        float seconds = Vector2.Distance(sample.PositionXY, tray.PositionXY) / itemFallSpeed;
        _fall = spawnedItem.Transform.TweenPosition(new Vector3(sample.X, tray.Y, 0), seconds).Eased(dropItemEase)
            .WhenComplete(() => AddSpawnedItemToItemSocket(item));
    }

    private void AddSpawnedItemToItemSocket(VendingItem item)
    {
        SetButtonsAwake(true);
        PlaySound(item.dropSound);
        SocketHandlerBase? bought = spawnedItem.OrNone()?.GetComponent<SocketHandlerBase>();
        bought?.GetComponent<Rigidbody2D>()?.IsSimulated = true; // the sample's may be off, so that nobody takes it
        if (!itemSocket.TryToReceive(bought)) bought?.DropInFront(itemSocket.zone);
    }

    private IEnumerator IE_RefillLater(VendingItem item)
    {
        yield return Wait.Seconds(respawnTime);
        Refill(item);
    }

    private void RefillAtOnce()
    {
        foreach (VendingItem item in items)
        {
            if (item.refill) Refill(item);
        }
    }

    private void Refill(VendingItem item)
    {
        item.amount = FULL;
        item.refill = false;
        item.onItemRefill.Invoke();
        AnnounceItems();
    }

    private void AnnounceItems()
    {
        foreach (VendingItem item in items) (CanBuy(item) ? item.onCanBuyItem : item.onCantBuyItem).Invoke();
    }

    private void ComeToRest()
    {
        _fall?.Kill(complete: true);
        StopSlot();
    }

    private void SetButtonsAwake(bool areAwake)
    {
        foreach (VendingItem item in items) item.clickable.IsEnabled = areAwake;
    }

    private void PlaySound(AudioClip? sound)
    {
        audioSource?.Clip = sound;
        audioSource?.Play();
    }

    private bool CanBuy(VendingItem item) => item.amount > 0 && machineCredit >= item.cost;
}
