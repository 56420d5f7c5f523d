namespace Framework.Core;

/// <summary>
/// Notes what the child buys in the pretend shop, so that a truck can bring it later. In its names, "unlock" stands for buying.
/// </summary>
/// <typeparam name="T">The kind of tag that names the goods.</typeparam>
public interface IItemUnlocker<in T>
{
    /// <summary>Notes a purchase.</summary>
    /// <param name="item">What was bought.</param>
    /// <param name="goToRoomName">The room that it is for.</param>
    /// <param name="autosave">
    /// Whether to save the purchase at once. If not, it counts only once <see cref="SaveItems"/> is called, and is lost if the game ends
    /// before.
    /// </param>
    void UnlockItem(T item, string goToRoomName, bool autosave);

    /// <summary>Saves all purchases that are not saved yet.</summary>
    void SaveItems();

    /// <summary>Forgets all purchases, also those that are saved.</summary>
    void ResetItems();

    /// <summary>Returns whether this was bought, and the purchase was saved.</summary>
    bool IsItemUnlocked(T item);

    /// <summary>Returns whether a truck has brought this. The truck notes that itself.</summary>
    bool IsItemDelivered(T item);
}
