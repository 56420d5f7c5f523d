namespace Framework.Core.Managers;

// Keeps which skins each piece of furniture has received, which one it shows, and which of them are new to the child.
//
// The records are in the save that all apps of the family share (SaveManager.SkinStateInfos). _savedSkins is a copy of them, which is made
// anew before each room is loaded. Changes go into both. While gifts are paused, the save stays as it is, and the copy only notes which
// skin the child chooses.
public partial class SkinsManager
{
    public const string PREFS_SEPARATOR = ","; // between the names in a preference that holds a list

    private readonly List<SkinStateInfo> _savedSkins = [];

    private readonly List<string> _lastReceivedSkinTags = []; // the new skins: the child hasn't seen them yet

    /// <summary>Copies the records from the save.</summary>
    public void LoadSavedSkins()
    {
        _savedSkins.Clear();
        MoveSkinsToSave();
        foreach (SkinStateInfo state in _saveManager!.SkinStateInfos)
            _savedSkins.Add(new SkinStateInfo(state.key, [.. state.skinTags.Distinct()], state.selectedIndex));
    }

    /// <summary>
    /// Finds the skins that a piece of furniture has received, even while gifts are paused: furniture that gets none here would later save
    /// that it has none.
    /// </summary>
    /// <param name="name">The name of the furniture's object.</param>
    public string[] GetOwnedSkinTags(string name) =>
        _saveManager?.SkinStateInfos.FirstOrDefault(state => state.key == name)?.skinTags ?? [];

    /// <summary>
    /// Returns which of its skins a piece of furniture shows. The first one has the index 0. This is read from the copy, which also knows
    /// what the child has chosen while gifts are paused.
    /// </summary>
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
        state.selectedIndex = selectedIndex; // in the copy: it holds until the next room even if it can't be saved now
        SaveSkinInternal(furnitureName, state.skinTags, selectedIndex);
    }

    /// <summary>
    /// Saves the skins of one piece of furniture, unless gifts are paused. The records of all other furniture are taken from the save and
    /// not from the copy, because another app may have changed them.
    /// </summary>
    /// <param name="furnitureName">The name of the furniture's object.</param>
    /// <param name="skinTags">All skins that the furniture has received.</param>
    /// <param name="selectedIndex">Which of them the furniture shows.</param>
    public void SaveSkinInternal(string furnitureName, string[] skinTags, int selectedIndex)
    {
        bool areGiftsPaused = _dailyGiftManager is not { enableDailyGifts: true };
        if (!IsSetUp || areGiftsPaused) return;
        List<SkinStateInfo> shared = [.. _saveManager!.SkinStateInfos];
        AddOrReplace(_savedSkins, new SkinStateInfo(furnitureName, skinTags, selectedIndex));
        AddOrReplace(shared, new SkinStateInfo(furnitureName, skinTags, selectedIndex));
        _saveManager.SkinStateInfos = [.. shared];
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

    /// <summary>From now on, no skin counts as new.</summary>
    private void ForgetNewSkins()
    {
        _lastReceivedSkinTags.Clear();
        SkinsNotificationsHandler?.ResetNewSkins();
    }

    private void LoadNewSkins() => _lastReceivedSkinTags.AddRange(
        SkinsNotificationsHandler!.GetNewSkins().Split(PREFS_SEPARATOR, StringSplitOptions.RemoveEmptyEntries));

    private static void AddOrReplace(List<SkinStateInfo> states, SkinStateInfo state)
    {
        int index = states.FindIndex(known => known.key == state.key);
        if (index >= 0) states[index] = state;
        else states.Add(state);
    }

    private SkinStateInfo? StateOf(string name) => _savedSkins.Find(state => state.key == name);
}
