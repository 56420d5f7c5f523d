namespace Framework.Core;

/// <summary>The stickers of one game, in the order in which they are given.</summary>
public class ItemSet
{
    public const int NONE = -1;

    public string gameName = "";
    public Availability availability;
    public GiftPage page = null!;
    public List<GiftItem> items = [];
    public int current = NONE; // the last that was collected

    public enum Availability { Installed, Uninstalled, ComingSoon }

    public GiftItem currentItem => items[current];
}
