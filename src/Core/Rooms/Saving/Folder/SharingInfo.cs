namespace Framework.Core;

/// <summary>
/// A group of games that play in the same world, and so share a save folder.
/// </summary>
public class SharingInfo : DataAsset
{
    public const string DEFAULT_VERSION = "0.0.1";

    public SaveManager.GameGroups GameGroup;
    public string SharingVersion = DEFAULT_VERSION; // a part of the save folder's name: another version begins a new world in a new folder
    public List<SaveInfo> GamesData = []; // the core game first: on Android, the save folder is among its files

    /// <param name="index">The place of the game in <see cref="GamesData"/>.</param>
    /// <returns>Null if there is no such game.</returns>
    public SaveInfo? GetSaveInfoWithIndex(int index) => GamesData.ElementAtOrDefault(index);

    /// <summary>One game of the group.</summary>
    public class SaveInfo
    {
        public string Identifier = ""; // the bundle id

        // A whole number. When it is raised, the next start puts the world of all games aside and begins a new one, as told at
        // SaveManager.ShouldDeleteSave. Children then miss what they have built, so raise it once for a release at most.
        public string BuildVersion = "1";

        public string UniqueSaveFileName = "GameData.json"; // the name of the file for the state that this game shares with no other
        public string GameName = "TempName"; // the name of the folder for that file; each game of the group needs another one
    }
}
