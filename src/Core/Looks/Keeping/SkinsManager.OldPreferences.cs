using System.Text.Json;

namespace Framework.Core.Managers;

// What older versions kept in the preferences moves into the shared save, once.
public partial class SkinsManager
{
    public const string KEY_SKINTRUCK_COLLECTED = "skintruckcollected";

    private void MovePrefsToJson()
    {
        if (!Preferences.Has(KEY_SKINTRUCK_COLLECTED)) return;
        foreach (string app in Preferences.GetText(KEY_SKINTRUCK_COLLECTED).Split(PREFS_SEPARATOR))
        {
            if (!_saveManager!.ReceivedSkinsFromGame(app)) _saveManager.AddBundleIdForReceivedGifts(app);
        }
        Preferences.Delete(KEY_SKINTRUCK_COLLECTED);
    }

    private void MovePrefsSkinsToJson()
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

    private SkinStateInfo ToState(SkinSaveData old) =>
        new(old.key, [.. old.indexes.Distinct().Select(data.GetSkinTagByIndex).OfType<SkinTag>().Select(tag => tag.Name)], 0);

    public class SkinSaveDataSet(SkinSaveData[] data)
    {
        public int version = 1;
        public SkinSaveData[] data = data;

        public SkinSaveDataSet() : this([]) { }
    }

    /// <summary>The skins of one thing, by their places in the catalogue.</summary>
    public class SkinSaveData(string key, int[] indexes)
    {
        public string key = key;
        public int[] indexes = indexes;

        public SkinSaveData() : this("", []) { }
    }
}
