using System.Globalization;

namespace Framework.Custom;

/// <summary>
/// A vending machine that counts the money put into it, unlike <see cref="VendingMachine"/>. Each product has a price and a button, and the
/// child can buy as many as the credit pays for. Now and then the machine refuses a banknote and slides it out again: the file Money has
/// that part.
/// </summary>
[Saved]
public partial class VendingMachineNew : Prop
{
    private const int MAX_CREDIT = 200; // a machine with as much credit or more swallows further money for nothing
    private const float REFILL_DELAY = 30; // seconds from a sold-out product to a full stock
    internal const int FULL_STOCK = 5; // of each product

    public VendingItem[] items = []; // the products
    public float itemFallSpeed = 3; // units a second
    public Ease dropItemEase = Ease.InFlash;
    public AudioClip? workingSound;
    public int moneyValue = 10; // what each banknote or coin is worth, whatever is printed on it
    public Socket? moneySocket; // the slot: slides to its parent's pivot with the money in it, and back out
    public Socket itemSocket = null!; // the tray, into which bought products fall
    public float socketMoveDuration = 0.5f; // seconds
    public float rotateSocketElement; // the angle of money in the slot, in degrees
    public Ease socketTransformExecuteEase = Ease.Linear; // for money that slides in
    public Ease socketTransformRevertEase = Ease.InBounce; // for money that slides out again
    public float returnCashChance = 10; // how likely it is that money is refused, in percent
    public int machineCredit; // the money that the child can still spend

    private AudioSource? _audioSource;
    private Tween? _fall; // of the product that was bought last; there is never a second one, because the buttons are off meanwhile

    /// <summary>The credit as a text for the machine's display.</summary>
    public string MachineCredit => machineCredit.ToString(CultureInfo.InvariantCulture);

    /// <summary>Sets <see cref="returnCashChance"/>, in percent.</summary>
    public float ReturnChance { set => returnCashChance = value; }

    protected override void Start()
    {
        _audioSource = GetComponent<AudioSource>();
        BeforeSave(ComeToRest);
        WhenLoaded(RefillAtOnce);
        WhenReceived(moneySocket, MoneySocket_OnReceived);
        WhenRemoved(moneySocket, _ => _money = null);
        foreach (VendingItem item in items) WhenTapped(item.clickable, Clickable_OnPointerTap);
        SetButtonsOn(true);
    }

    public void AddCredit(int value)
    {
        if (machineCredit < MAX_CREDIT) machineCredit += value;
    }

    public void RemoveCredit(int value) => machineCredit -= value;

    private void Clickable_OnPointerTap()
    {
        if (FindTapped() is { } item && CanBuy(item)) Sell(item);
    }

    /// <summary>
    /// Finds the product whose button was tapped: a button takes no touches for a moment after a tap. If two buttons were tapped in such a
    /// moment, the first one in the list counts.
    /// </summary>
    private VendingItem? FindTapped() =>
        Array.Find(items, item => item.clickable.IsCallPending(nameof(Clickable.EndInputCoolingDown)));

    private void Sell(VendingItem item)
    {
        SetButtonsOn(false);
        DropCopy(item);
        PlaySound(workingSound);
        RemoveCredit(item.cost);
        item.amount--;
        if (item.amount < 1)
        {
            item.onOutOfItems.Invoke();
            item.refill = true;
            StartRoutine(IE_RefillLater(item));
        }
        AnnounceWhatCanBeBought();
    }

    /// <summary>Lets a copy of the sample fall into the tray.</summary>
    private void DropCopy(VendingItem item)
    {
        Transform sample = item.itemSample.Transform;
        Transform tray = itemSocket.Transform;
        GameObject copy = Clone(item.itemSample, sample.Position, Quaternion.Identity, tray);
        copy.GetComponent<Draggable>()?.destroyForever = true;
        copy.GetComponent<SocketHandlerBase>()?.CurrentSocket = null; // the copy still names the socket of the sample
        float seconds = Vector2.Distance(sample.PositionXY, tray.PositionXY) / itemFallSpeed;
        _fall = copy.Transform.TweenPosition(new Vector3(sample.X, tray.Y, 0), seconds).Eased(dropItemEase)
            .WhenComplete(() => PutIntoTray(copy, item.dropSound));
    }

    private void PutIntoTray(GameObject copy, AudioClip? dropSound)
    {
        SetButtonsOn(true);
        PlaySound(dropSound);
        SocketHandlerBase? bought = copy.OrNone()?.GetComponent<SocketHandlerBase>();
        bought?.GetComponent<Rigidbody2D>()?.IsSimulated = true; // off for the sample, so that nobody can take that
        if (!itemSocket.TryToReceive(bought)) bought?.DropInFront(itemSocket.zone);
    }

    private IEnumerator IE_RefillLater(VendingItem item)
    {
        yield return Wait.Seconds(REFILL_DELAY);
        Refill(item);
    }

    // The wait for new products is not saved, so they are there at the next visit.
    private void RefillAtOnce()
    {
        foreach (VendingItem item in items)
        {
            if (item.refill) Refill(item);
        }
    }

    private void Refill(VendingItem item)
    {
        item.amount = FULL_STOCK;
        item.refill = false;
        item.onItemRefill.Invoke();
        AnnounceWhatCanBeBought();
    }

    private void AnnounceWhatCanBeBought()
    {
        foreach (VendingItem item in items)
        {
            if (CanBuy(item)) item.onCanBuyItem.Invoke();
            else item.onCantBuyItem.Invoke();
        }
    }

    private void ComeToRest()
    {
        _fall?.Kill(complete: true);
        ResetSlot();
    }

    /// <summary>Switches all buttons on or off. They are off while a product falls.</summary>
    private void SetButtonsOn(bool areOn)
    {
        foreach (VendingItem item in items) item.clickable.IsEnabled = areOn;
    }

    private void PlaySound(AudioClip? sound)
    {
        _audioSource?.Clip = sound;
        _audioSource?.Play();
    }

    private bool CanBuy(VendingItem item) => item.amount > 0 && machineCredit >= item.cost;
}
