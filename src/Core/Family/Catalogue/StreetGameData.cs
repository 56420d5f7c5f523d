namespace Framework.Core;

/// <summary>An app of the family, as a list of the street's houses has it.</summary>
public class StreetGameData(
    StreetGameData.AppStoreData app_store_data, string identifier, int id, bool is_published, string name)
{
    public AppStoreData app_store_data = app_store_data;
    public string identifier = identifier;
    public int id = id;
    public bool is_published = is_published;
    public string name = name;

    public string Identifier => identifier;

    public static string ConvertToJson(StreetGameData game) => Json.Write(game);

    public static StreetGameData CreateFromJson(string json) => Json.Read<StreetGameData>(json);

    public class AppStoreData
    {
        public string amazon = "";
        public string android = "";
        public int ios_app_id;
    }
}

/// <summary>Which state of such a list it is.</summary>
public class StreetCommonData(double version, long date)
{
    public double version = version;
    public long date = date;
}

public class StreetDataHolder
{
    public string updated = "";
    public double version;
}
