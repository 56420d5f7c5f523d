namespace Framework.Core.Managers;

// Keeps which skins each piece of furniture has received, which one it shows, and which of them are new to the child.
public partial class SkinsManager
{
    public const string PREFS_SEPARATOR = ",";

    private readonly List<SkinStateInfo> _savedSkins = []; // one for each piece of furniture, as they were when the room was loaded
    private readonly List<string> _lastReceivedSkinTags = []; // the skins that the child hasn't seen yet

    public void LoadSavedSkins()
    {
        _savedSkins.Clear();
        MovePrefsSkinsToJson();
        foreach (SkinStateInfo state in _saveManager!.SkinStateInfos)
            _savedSkins.Add(new SkinStateInfo(state.key, [.. state.skinTags.Distinct()], state.selectedIndex));
    }

    /// <summary>
    /// Finds the skins that a piece of furniture has received. They are read even while gifts are paused. If furniture started without its
    /// skins then, it would save that it has none.
    /// </summary>
    /// <param name="name">The name of the furniture's object.</param>
    public string[] GetOwnedSkinTags(string name) =>
        _saveManager?.SkinStateInfos.FirstOrDefault(state => state.key == name)?.skinTags ?? [];

    public int GetSkinSelectedIndex(string name) => StateOf(name)?.selectedIndex ?? 0;

    public void SaveSkin(string skinName, SkinTag[]? skinTags, int selectedIndex)
    {
        if (skinTags is not null && !string.IsNullOrEmpty(skinName))
            SaveSkinInternal(skinName, [.. skinTags.Select(tag => tag.Name)], selectedIndex);
    }

    public void SaveSkinSelectedIndex(string skinName, int selectedIndex)
    {
        if (StateOf(skinName) is not { } state || state.selectedIndex == selectedIndex) return;
        state.selectedIndex = selectedIndex;
        SaveSkinInternal(skinName, state.skinTags, selectedIndex);
    }

    /// <summary>
    /// Saves the skins of one piece of furniture. The records of all others are read anew and stay as they are, because another app may
    /// have changed them. While gifts are paused, nothing is saved.
    /// </summary>
    public void SaveSkinInternal(string skinName, string[] skinTags, int selectedSkinTagIndex)
    {
        if (!IsSetUp || !_dailyGiftManager!.enableDailyGifts) return;
        List<SkinStateInfo> shared = [.. _saveManager!.SkinStateInfos];
        PutInto(_savedSkins);
        PutInto(shared);
        _saveManager.SkinStateInfos = [.. shared];

        void PutInto(List<SkinStateInfo> states)
        {
            var state = new SkinStateInfo(skinName, skinTags, selectedSkinTagIndex);
            int index = states.FindIndex(known => known.key == skinName);
            if (index >= 0) states[index] = state;
            else states.Add(state);
        }
    }

    public void AddAndSaveLastReceivedSkin(SkinTag skinTag)
    {
        _lastReceivedSkinTags.Add(skinTag.Name);
        SaveLastReceivedSkins();
    }

    public void SaveLastReceivedSkins()
    {
        SkinsNotificationsHandler?.SaveNewSkins([.. _lastReceivedSkinTags]);
        SaveLastReceivedRoom(_roomManager?.CurrentRoom?.Name);
    }

    /// <summary>Remembers that furniture in a room has received a skin. From now on, the skins button is shown there.</summary>
    public void SaveLastReceivedRoom(string? room)
    {
        if (!string.IsNullOrEmpty(room)) _saveManager?.AddRoomNameForReceivedSkins(room);
    }

    private void LoadRecentSkins() => _lastReceivedSkinTags.AddRange(
        SkinsNotificationsHandler!.GetNewSkins().Split(PREFS_SEPARATOR, StringSplitOptions.RemoveEmptyEntries));

    private SkinStateInfo? StateOf(string name) => _savedSkins.Find(state => state.key == name);
}
