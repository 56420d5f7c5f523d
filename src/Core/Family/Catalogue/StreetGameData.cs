namespace Framework.Core;

/// <summary>
/// A game of the family in a JSON list, whose names the fields here have. This program doesn't read such lists: see <see cref="GamesData"/>
/// for the one that it uses.
/// </summary>
public class StreetGameData(
    StreetGameData.AppStoreData app_store_data, string identifier, int id, bool is_published, string name)
{
    public AppStoreData app_store_data = app_store_data;
    public string identifier = identifier; // by which the device knows the game
    public int id = id; // by which the games of the family know it
    public bool is_published = is_published; // the game can be installed
    public string name = name;

    public string Identifier => identifier;

    public static string ConvertToJson(StreetGameData game) => Json.Write(game);

    public static StreetGameData CreateFromJson(string json) => Json.Read<StreetGameData>(json);

    /// <summary>The identifiers of the game in several app stores.</summary>
    public class AppStoreData
    {
        public string amazon = "";
        public string android = "";
        public int ios_app_id;
    }
}

/// <summary>The version of a list of <see cref="StreetGameData"/>. Not used, like the list.</summary>
public class StreetCommonData(double version, long date)
{
    public double version = version;
    public long date = date;
}

/// <summary>The version of a list of <see cref="StreetGameData"/>, and when it was changed. Not used, like the list.</summary>
public class StreetDataHolder
{
    public string updated = "";
    public double version;
}
