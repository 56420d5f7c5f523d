using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>Remembers in a file of this app's own which popups about the core app were shown.</summary>
public static class CoreAppInformationSaver
{
    public const string CoreAppInformationFileName = "CoreAppInformation";

    private static string FilePath => $"{Platform.Current.Folders.PersistentData}/{CoreAppInformationFileName}";

    /// <summary>Without a file that can be read, none was shown.</summary>
    public static CoreAppInformation Load()
    {
        var information = new CoreAppInformation();
        try
        {
            IFileSystem files = Platform.Current.Files;
            if (files.FileExists(FilePath)) Json.Overwrite(Encoding.UTF8.GetString(files.ReadWhole(FilePath)), information);
        }
        catch (Exception error) when (error is JsonException || error.IsDiskTrouble())
        {
            Debug.LogWarning($"{FilePath} cannot be read, and counts as missing. {error.Message}");
        }
        return information;
    }

    public static void Save(CoreAppInformation information) =>
        Platform.Current.Files.WriteWhole(FilePath, Encoding.UTF8.GetBytes(Json.Write(information)));

    public class CoreAppInformation
    {
        public bool installCoreAppPopupShowed;
        public bool batteryPopupShowed;
    }
}
