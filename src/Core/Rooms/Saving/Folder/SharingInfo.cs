namespace Framework.Core;

/// <summary>
/// Lists a group of games that play in the same world, and so share a save folder. The first one is the core game, to which the folder
/// belongs.
/// </summary>
public class SharingInfo : DataAsset
{
    public const string DEFAULT_VERSION = "0.0.1";

    public SaveManager.GameGroups GameGroup;
    public string SharingVersion = DEFAULT_VERSION; // a part of the save folder's name
    public List<SaveInfo>? GamesData = [];

    public SaveInfo? GetSaveInfoWithIndex(int index) => GamesData?.ElementAtOrDefault(index);

    /// <summary>One game of the group.</summary>
    public class SaveInfo
    {
        public string Identifier = ""; // the bundle id
        public string BuildVersion = "1"; // once this is raised, the whole group begins a new world
        public string UniqueSaveFileName = "GameData.json"; // the name of the file for the state that this game shares with no other
        public string GameName = "TempName"; // the name of the game's own folder, within the save folder
    }
}
