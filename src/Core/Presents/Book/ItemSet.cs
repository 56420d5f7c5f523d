namespace Framework.Core;

/// <summary>The stickers of one game of the family, which fill a page of the sticker book.</summary>
public class ItemSet
{
    public const int NONE = -1;

    public string gameName = "";
    public Availability availability; // of the game
    public GiftPage page = null!;
    public List<GiftItem> items = []; // in the order in which the child gets them
    public int current = NONE; // the index of the last sticker that the child has got

    public enum Availability { Installed, Uninstalled, ComingSoon }

    /// <summary>The last sticker that the child has got. There must be one.</summary>
    public GiftItem currentItem => items[current];
}
