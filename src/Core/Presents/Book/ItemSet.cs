namespace Framework.Core;

/// <summary>The stickers of one game of the family, which fill a page of the sticker book.</summary>
public class ItemSet
{
    public const int NONE = -1; // for current

    public string gameName = "";
    public Availability availability; // of the game
    public GiftPage page = null!; // set by content
    public List<GiftItem> items = []; // in the order in which the child gets them
    public int current = NONE; // the index of the last sticker that the child has got; all before it are in the book too

    public enum Availability { Installed, Uninstalled, ComingSoon }

    /// <summary>The last sticker that the child has got. Don't ask for it while there is none.</summary>
    public GiftItem currentItem => items[current];
}
