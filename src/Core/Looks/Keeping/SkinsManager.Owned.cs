namespace Framework.Core.Managers;

// Which looks each thing owns and wears, and which of them the child has not seen yet.
public partial class SkinsManager
{
    public const string PREFS_SEPARATOR = ",";

    private readonly List<SkinStateInfo> _savedSkins = [];
    private readonly List<string> _lastReceivedSkinTags = [];

    public void LoadSavedSkins()
    {
        _savedSkins.Clear();
        MovePrefsSkinsToJson();
        foreach (SkinStateInfo state in _saveManager!.SkinStateInfos)
            _savedSkins.Add(new SkinStateInfo(state.key, [.. state.skinTags.Distinct()], state.selectedIndex));
    }

    /// <summary>Also while gifts are paused: a thing that starts then would lose what it owns with its next write.</summary>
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

    /// <summary>Writes this one record: the others may have been changed by another app.</summary>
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
            if (states.FindIndex(known => known.key == skinName) is >= 0 and var index) states[index] = state;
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

    /// <summary>From now on that room has the skins button.</summary>
    public void SaveLastReceivedRoom(string? room)
    {
        if (!string.IsNullOrEmpty(room)) _saveManager?.AddRoomNameForReceivedSkins(room);
    }

    private void LoadRecentSkins() => _lastReceivedSkinTags.AddRange(
        SkinsNotificationsHandler!.GetNewSkins().Split(PREFS_SEPARATOR, StringSplitOptions.RemoveEmptyEntries));

    private SkinStateInfo? StateOf(string name) => _savedSkins.Find(state => state.key == name);
}
