namespace Framework.Custom;

/// <summary>One product of a <see cref="VendingMachineNew"/>.</summary>
[Saved]
public class VendingItem
{
    public GameObject itemSample = null!; // the one on show: what is sold is a copy of it, and falls from there
    public Clickable clickable = null!;
    public int amount = 5; // in stock
    public int cost = 10;
    public AudioClip? dropSound;
    public bool refill; // sold out, and new ones are on their way
    public FrameworkEvent onOutOfItems = new();
    public FrameworkEvent onItemRefill = new();
    // Told after each payment, purchase and refill.
    public FrameworkEvent onCanBuyItem = new();
    public FrameworkEvent onCantBuyItem = new();
}
