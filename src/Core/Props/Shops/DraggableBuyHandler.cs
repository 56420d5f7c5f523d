namespace Framework.Core;

/// <summary>
/// Notes which toys the child buys in the pretend shop. Each can be bought several times. The trucks of the street read these notes, and
/// bring the toys.
/// </summary>
[Saved]
public class DraggableBuyHandler : Behaviour, IItemUnlocker<KeyTag>
{
    private readonly List<KeyTag> _unsavedPurchases = [];
    private SaveManager? _saveManager;

    protected override void WhenCreated() => _saveManager = ManagerRunner.Find<SaveManager>();

    /// <inheritdoc/>
    /// <param name="goToRoomName">Not used, because toys always come to the street.</param>
    public virtual void UnlockItem(KeyTag keyTag, string goToRoomName, bool autosave)
    {
        _unsavedPurchases.Add(keyTag);
        if (autosave) SaveItems();
    }

    /// <inheritdoc/>
    public virtual void SaveItems()
    {
        foreach (KeyTag keyTag in _unsavedPurchases) _saveManager?.UnlockDraggable(keyTag);
        _unsavedPurchases.Clear();
    }

    /// <inheritdoc/>
    public virtual void ResetItems()
    {
        _unsavedPurchases.Clear();
        _saveManager?.ResetUnlockedDraggables();
    }

    /// <inheritdoc/>
    public virtual bool IsItemUnlocked(KeyTag keyTag) => _saveManager?.IsDraggableBought(keyTag) == true;

    /// <inheritdoc/>
    public virtual bool IsItemDelivered(KeyTag keyTag) => _saveManager?.IsDraggableDelivered(keyTag) == true;
}
