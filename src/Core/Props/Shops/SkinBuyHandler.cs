namespace Framework.Core;

/// <summary>Sells skins; each only once.</summary>
[Saved]
public class SkinBuyHandler : Behaviour, IItemUnlocker<SkinTag>
{
    private readonly List<SkinBoughtInfo> _skinInfos = []; // not written yet
    private SaveManager? _saveManager;

    protected override void WhenCreated() => _saveManager = ManagerRunner.Find<SaveManager>();

    public virtual void UnlockItem(SkinTag skinTag, string goToRoomName, bool autosave)
    {
        _skinInfos.Add(new SkinBoughtInfo(skinTag.Name, goToRoomName, Platform.Current.AppIdentifier));
        if (autosave) SaveItems();
    }

    public virtual void SaveItems()
    {
        foreach (SkinBoughtInfo skin in _skinInfos) _saveManager?.BuySkin(skin);
        _skinInfos.Clear();
    }

    public virtual void ResetItems()
    {
        _skinInfos.Clear();
        _saveManager?.ResetBoughtSkins();
    }

    public virtual bool IsItemUnlocked(SkinTag skinTag) => _saveManager?.IsSkinBought(skinTag) == true;

    public virtual bool IsItemDelivered(SkinTag skinTag) => _saveManager?.IsSkinDelivered(skinTag) == true;
}
