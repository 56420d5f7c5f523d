namespace Framework.Core;

/// <summary>
/// Notes which skins the child buys in the pretend shop. A skin is a new look for a piece of furniture. Each is sold only once, and a truck
/// brings it.
/// </summary>
[Saved]
public class SkinBuyHandler : Behaviour, IItemUnlocker<SkinTag>
{
    private readonly List<SkinBoughtInfo> _unsavedPurchases = [];
    private SaveManager? _saveManager;

    protected override void WhenCreated() => _saveManager = ManagerRunner.Find<SaveManager>();

    public virtual void UnlockItem(SkinTag skinTag, string goToRoomName, bool autosave)
    {
        _unsavedPurchases.Add(new SkinBoughtInfo(skinTag.Name, goToRoomName, Platform.Current.AppIdentifier));
        if (autosave) SaveItems();
    }

    public virtual void SaveItems()
    {
        foreach (SkinBoughtInfo skin in _unsavedPurchases) _saveManager?.BuySkin(skin);
        _unsavedPurchases.Clear();
    }

    public virtual void ResetItems()
    {
        _unsavedPurchases.Clear();
        _saveManager?.ResetBoughtSkins();
    }

    public virtual bool IsItemUnlocked(SkinTag skinTag) => _saveManager?.IsSkinBought(skinTag) == true;

    public virtual bool IsItemDelivered(SkinTag skinTag) => _saveManager?.IsSkinDelivered(skinTag) == true;
}
