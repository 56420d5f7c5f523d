namespace Framework.Core;

/// <summary>Writes down what the child buys in the pretend shop, for a truck to bring later.</summary>
/// <typeparam name="T">The kind of tag that names the goods.</typeparam>
public interface IItemUnlocker<in T>
{
    /// <param name="item">What was bought.</param>
    /// <param name="goToRoomName">The room that it is for.</param>
    /// <param name="autosave">Off: it waits for <see cref="SaveItems"/>.</param>
    void UnlockItem(T item, string goToRoomName, bool autosave);

    void SaveItems();

    /// <summary>Forgets every purchase, written or not.</summary>
    void ResetItems();

    bool IsItemUnlocked(T item);

    bool IsItemDelivered(T item);
}
