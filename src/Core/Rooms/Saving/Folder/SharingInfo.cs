namespace Framework.Core;

/// <summary>A group of apps that play in one world, and so share one save folder.</summary>
public class SharingInfo : DataAsset
{
    public const string DEFAULT_VERSION = "0.0.1";

    public SaveManager.GameGroups GameGroup;
    public string SharingVersion = DEFAULT_VERSION; // a part of the folder's name
    public List<SaveInfo>? GamesData = [];

    public SaveInfo? GetSaveInfoWithIndex(int index) => GamesData?.ElementAtOrDefault(index);

    /// <summary>One app of the group.</summary>
    public class SaveInfo
    {
        public string Identifier = "";
        public string BuildVersion = "1"; // raising it wipes the save of the whole group
        public string UniqueSaveFileName = "GameData.json";
        public string GameName = "TempName"; // names the app's own folder
    }
}
