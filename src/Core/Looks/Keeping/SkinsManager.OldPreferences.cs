using System.Text.Json;

namespace Framework.Core.Managers;

// Earlier versions of the game kept skins in the preferences of the device. These methods move the skins into the save that all apps of the
// family share, and delete the preferences.
public partial class SkinsManager
{
    public const string KEY_SKINTRUCK_COLLECTED = "skintruckcollected";

    /// <summary>Moves the list of the apps whose gifts a truck has brought.</summary>
    private void MoveTruckGiftsToSave()
    {
        if (!Preferences.Has(KEY_SKINTRUCK_COLLECTED)) return;
        foreach (string app in Preferences.GetText(KEY_SKINTRUCK_COLLECTED).Split(PREFS_SEPARATOR))
        {
            if (!_saveManager!.ReceivedSkinsFromGame(app)) _saveManager.AddBundleIdForReceivedGifts(app);
        }
        Preferences.Delete(KEY_SKINTRUCK_COLLECTED);
    }

    /// <summary>Moves the skins that each piece of furniture has received. They replace those in the save.</summary>
    private void MoveSkinsToSave()
    {
        const string KEY = SkinsNotificationsHandler.KEY_SKIN_RECEIVED;
        if (!Preferences.Has(KEY)) return;
        try
        {
            var old = new SkinSaveDataSet();
            if (Preferences.GetText(KEY) is { Length: > 0 } text) Json.Overwrite(text, old);
            _saveManager!.SkinStateInfos = [.. old.data.OfType<SkinSaveData>().Select(ToState)];
        }
        catch (JsonException damage)
        {
            Debug.LogWarning($"The preference '{KEY}' is damaged, and its skins are left behind: {damage.Message}", this);
        }
        Preferences.Delete(KEY);
    }

    private SkinStateInfo ToState(SkinSaveData old)
    {
        IEnumerable<SkinTag> tags = old.indexes.Distinct().Select(data.GetSkinTagByIndex).OfType<SkinTag>();
        return new SkinStateInfo(old.key, [.. tags.Select(tag => tag.Name)], selectedIndex: 0); // the furniture shows its first skin
    }

    /// <summary>What the preference contains, as JSON. The reader of JSON needs the constructors without parameters.</summary>
    public class SkinSaveDataSet(SkinSaveData[] data)
    {
        public int version = 1; // not used
        public SkinSaveData[] data = data;

        public SkinSaveDataSet() : this([]) { }
    }

    /// <summary>The skins that one piece of furniture has received.</summary>
    /// <param name="key">The name of the furniture's object.</param>
    /// <param name="indexes">The places of the skins in the list of all skins.</param>
    public class SkinSaveData(string key, int[] indexes)
    {
        public string key = key;
        public int[] indexes = indexes;

        public SkinSaveData() : this("", []) { }
    }
}
