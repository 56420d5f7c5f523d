using System.ComponentModel;
using System.Globalization;

namespace Framework.Diagnostics;

public partial class DebuggerPanel
{
    /// <summary>
    /// Tells developers which version of the game they see. Each property is a line in the console, which finds them by reflection.
    /// </summary>
    public class DevelopmentOptions
    {
        [Category("Version")]
        public string MainVersion => Platform.Current.AppVersion ?? "";

        [Category("Version")]
        public string EngineVersion => $"{typeof(Game).Assembly.GetName().Version}";

        [Category("Build date")]
        public string DateOfBuild => $"{GameInformations.Instance?.BuildDate.ToString(CultureInfo.CurrentCulture)}";

        /// <summary>The version of the save folder that the games of the family share, and in brackets that of the saves in it.</summary>
        [Category("Sharing")]
        public string Version =>
            ManagerRunner.Find<SaveManager>() is { } saves ? $"{saves.SharingVersion} ({saves.BuildVersion})" : "NaN";
    }
}
