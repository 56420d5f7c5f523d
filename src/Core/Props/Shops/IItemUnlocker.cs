namespace Framework.Core;

/// <summary>Notes what the child buys in the pretend shop, so that a truck can bring it later.</summary>
/// <typeparam name="T">The kind of tag that names the goods.</typeparam>
public interface IItemUnlocker<in T>
{
    /// <summary>Notes a purchase.</summary>
    /// <param name="item">What was bought.</param>
    /// <param name="goToRoomName">The room that it is for.</param>
    /// <param name="autosave">Whether to save the purchase at once. Otherwise <see cref="SaveItems"/> has to be called.</param>
    void UnlockItem(T item, string goToRoomName, bool autosave);

    /// <summary>Saves all purchases that are not saved yet.</summary>
    void SaveItems();

    /// <summary>Forgets all purchases, also those that are saved.</summary>
    void ResetItems();

    /// <summary>Returns whether this was bought.</summary>
    bool IsItemUnlocked(T item);

    bool IsItemDelivered(T item);
}
