using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>A record as a JSON file that is never half written, and whose damage stops nothing.</summary>
internal static class JsonFile
{
    /// <summary>Overwrites the fields that the file names. False if it is missing, or malformed and now set aside.</summary>
    public static bool TryLoad(string path, object record)
    {
        if (!SaveFiles.Current.FileExists(path)) return false;
        string text = SaveFiles.Current.ReadAllText(path);
        try
        {
            if (text != "") Json.Overwrite(text, record);
            return true;
        }
        catch (JsonException damage)
        {
            SaveFiles.SetAsideDamaged(path, damage);
            return false;
        }
    }

    public static void Write(string path, object record) =>
        SaveFiles.Current.ReplaceAllBytes(path, Encoding.UTF8.GetBytes(Json.Write(record)));

    /// <summary>On a full disk the game has to start, and the sun has to set, all the same.</summary>
    public static void WriteOrLog(string path, object record)
    {
        try
        {
            Write(path, record);
        }
        catch (Exception error) when (error.IsDiskTrouble())
        {
            Debug.LogError($"{path} cannot be written. {error.Message}");
        }
    }
}
