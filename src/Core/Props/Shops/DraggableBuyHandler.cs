namespace Framework.Core;

/// <summary>Sells things to carry, as often as the child likes. All of them are delivered to the street.</summary>
[Saved]
public class DraggableBuyHandler : Behaviour, IItemUnlocker<KeyTag>
{
    private readonly List<KeyTag> _keyTagsToUnlock = []; // not written yet
    private SaveManager? _saveManager;

    protected override void WhenCreated() => _saveManager = ManagerRunner.Find<SaveManager>();

    public virtual void UnlockItem(KeyTag keyTag, string goToRoomName, bool autosave)
    {
        _keyTagsToUnlock.Add(keyTag);
        if (autosave) SaveItems();
    }

    public virtual void SaveItems()
    {
        foreach (KeyTag keyTag in _keyTagsToUnlock) _saveManager?.UnlockDraggable(keyTag);
        _keyTagsToUnlock.Clear();
    }

    public virtual void ResetItems()
    {
        _keyTagsToUnlock.Clear();
        _saveManager?.ResetUnlockedDraggables();
    }

    public virtual bool IsItemUnlocked(KeyTag keyTag) => _saveManager?.IsDraggableBought(keyTag) == true;

    public virtual bool IsItemDelivered(KeyTag keyTag) => _saveManager?.IsDraggableDelivered(keyTag) == true;
}
