using System.Text;
using System.Text.Json;

namespace Framework.Core;

/// <summary>
/// Remembers which popups of <see cref="CoreAppConnectionHandler"/> were shown, so that they don't come again at each start. Each game has
/// a file of its own for this.
/// </summary>
public static class CoreAppInformationSaver
{
    public const string CoreAppInformationFileName = "CoreAppInformation";

    private static string FilePath => $"{Platform.Current.Folders.PersistentData}/{CoreAppInformationFileName}";

    /// <summary>Reads the file. If there is none, or if it is damaged, no popup counts as shown.</summary>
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

    /// <summary>The content of the file. Both are false again as soon as the core app can be reached.</summary>
    public class CoreAppInformation
    {
        public bool installCoreAppPopupShowed; // the popup that offers to install the core app
        public bool batteryPopupShowed; // the popup that says that the device keeps the core app from running
    }
}
