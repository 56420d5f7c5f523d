namespace Framework.Core;

/// <summary>Lists a group of apps that play in the same world, and so share a save folder.</summary>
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
        public string BuildVersion = "1"; // once this is raised, the whole group begins a new world
        public string UniqueSaveFileName = "GameData.json";
        public string GameName = "TempName"; // the name of the app's own folder
    }
}
