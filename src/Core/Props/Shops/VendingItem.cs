namespace Framework.Custom;

/// <summary>One product of a <see cref="VendingMachineNew"/>.</summary>
[Saved]
public class VendingItem
{
    public GameObject itemSample = null!; // the toy on show, which stays; the child gets a copy that falls from there
    public Clickable clickable = null!; // the button that sells the product
    public int amount = VendingMachineNew.FULL_STOCK;
    public int cost = 10;
    public AudioClip? dropSound;
    public bool refill; // the product is sold out, and new ones come after a while
    public FrameworkEvent onOutOfItems = new();
    public FrameworkEvent onItemRefill = new();

    // After each payment, purchase and refill, one of these says whether the child can buy the product now.
    public FrameworkEvent onCanBuyItem = new();
    public FrameworkEvent onCantBuyItem = new();
}
