namespace Framework.Core;

/// <summary>
/// A game of the family in a JSON list. The names of the fields are those in the list.
/// </summary>
/// <remarks>
/// The three classes of this file are only kept for compatibility. The game itself has the list of <see cref="GamesData"/> instead.
/// </remarks>
public class StreetGameData(
    StreetGameData.AppStoreData app_store_data, string identifier, int id, bool is_published, string name)
{
    public AppStoreData app_store_data = app_store_data;
    public string identifier = identifier; // the name of the game's package on a device
    public int id = id; // the number of the game in the family
    public bool is_published = is_published; // whether the game can be installed
    public string name = name;

    public string Identifier => identifier;

    /// <summary>Writes a game as JSON.</summary>
    public static string ConvertToJson(StreetGameData game) => Json.Write(game);

    /// <summary>Reads a game that <see cref="ConvertToJson"/> has written.</summary>
    public static StreetGameData CreateFromJson(string json) => Json.Read<StreetGameData>(json);

    /// <summary>The identifiers of the game in several app stores.</summary>
    public class AppStoreData
    {
        public string amazon = "";
        public string android = "";
        public int ios_app_id;
    }
}

/// <summary>The version of a list of <see cref="StreetGameData"/>, and its date as a number.</summary>
public class StreetCommonData(double version, long date)
{
    public double version = version;
    public long date = date;
}

/// <summary>The version of a list of <see cref="StreetGameData"/>, and its date as a text.</summary>
public class StreetDataHolder
{
    public string updated = "";
    public double version;
}
