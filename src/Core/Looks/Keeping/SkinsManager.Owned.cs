namespace Framework.Core.Managers;

// Keeps which skins each piece of furniture has received, which one it shows, and which of them are new to the child.
public partial class SkinsManager
{
    public const string PREFS_SEPARATOR = ","; // between the names in a preference that holds a list

    // The skins of each piece of furniture: as they were saved when the room was loaded, and with what the child has chosen since. While
    // gifts are paused, such a choice isn't saved, but still holds until the next room.
    private readonly List<SkinStateInfo> _savedSkins = [];

    private readonly List<string> _lastReceivedSkinTags = []; // the new skins: the child hasn't seen them yet

    public void LoadSavedSkins()
    {
        _savedSkins.Clear();
        MoveSkinsToSave();
        foreach (SkinStateInfo state in _saveManager!.SkinStateInfos)
            _savedSkins.Add(new SkinStateInfo(state.key, [.. state.skinTags.Distinct()], state.selectedIndex));
    }

    /// <summary>
    /// Finds the skins that a piece of furniture has received. The save is read even while gifts are paused. If furniture started without
    /// its skins then, it would save that it has none.
    /// </summary>
    /// <param name="name">The name of the furniture's object.</param>
    public string[] GetOwnedSkinTags(string name) =>
        _saveManager?.SkinStateInfos.FirstOrDefault(state => state.key == name)?.skinTags ?? [];

    /// <summary>Returns which of its skins a piece of furniture shows. The first one has the index 0.</summary>
    /// <param name="name">The name of the furniture's object.</param>
    public int GetSkinSelectedIndex(string name) => StateOf(name)?.selectedIndex ?? 0;

    /// <inheritdoc cref="SaveSkinInternal"/>
    public void SaveSkin(string furnitureName, SkinTag[]? skinTags, int selectedIndex)
    {
        if (skinTags is not null && !string.IsNullOrEmpty(furnitureName))
            SaveSkinInternal(furnitureName, [.. skinTags.Select(tag => tag.Name)], selectedIndex);
    }

    /// <summary>Saves which of its skins a piece of furniture shows.</summary>
    public void SaveSkinSelectedIndex(string furnitureName, int selectedIndex)
    {
        if (StateOf(furnitureName) is not { } state || state.selectedIndex == selectedIndex) return;
        state.selectedIndex = selectedIndex;
        SaveSkinInternal(furnitureName, state.skinTags, selectedIndex);
    }

    /// <summary>
    /// Saves the skins of one piece of furniture. The records of all others are read anew and stay as they are, because another app may
    /// have changed them. While gifts are paused, nothing is saved.
    /// </summary>
    /// <param name="furnitureName">The name of the furniture's object.</param>
    /// <param name="skinTags">All skins that the furniture has received.</param>
    /// <param name="selectedIndex">Which of them the furniture shows.</param>
    public void SaveSkinInternal(string furnitureName, string[] skinTags, int selectedIndex)
    {
        if (!IsSetUp || !_dailyGiftManager!.enableDailyGifts) return;
        List<SkinStateInfo> shared = [.. _saveManager!.SkinStateInfos];
        PutInto(_savedSkins);
        PutInto(shared);
        _saveManager.SkinStateInfos = [.. shared];

        void PutInto(List<SkinStateInfo> states)
        {
            var state = new SkinStateInfo(furnitureName, skinTags, selectedIndex);
            int index = states.FindIndex(known => known.key == furnitureName);
            if (index >= 0) states[index] = state;
            else states.Add(state);
        }
    }

    /// <summary>Adds a skin to the new ones.</summary>
    public void AddAndSaveLastReceivedSkin(SkinTag skinTag)
    {
        _lastReceivedSkinTags.Add(skinTag.Name);
        SaveLastReceivedSkins();
    }

    /// <summary>Saves which skins are new, and that furniture in the current room has received a skin.</summary>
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

    private void LoadNewSkins() => _lastReceivedSkinTags.AddRange(
        SkinsNotificationsHandler!.GetNewSkins().Split(PREFS_SEPARATOR, StringSplitOptions.RemoveEmptyEntries));

    private SkinStateInfo? StateOf(string name) => _savedSkins.Find(state => state.key == name);
}
