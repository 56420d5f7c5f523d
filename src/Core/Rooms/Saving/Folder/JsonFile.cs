using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>Reads and writes records as JSON files. No file is ever left half written, and a damaged one doesn't stop the game.</summary>
internal static class JsonFile
{
    /// <summary>
    /// Reads a file into a record. Fields that the file doesn't mention stay as they are.
    /// </summary>
    /// <returns>False if there is no such file, or if it is damaged. A damaged file is set aside.</returns>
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

    /// <summary>Writes a record. If the disk refuses, this is only logged, because the game has to go on all the same.</summary>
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
