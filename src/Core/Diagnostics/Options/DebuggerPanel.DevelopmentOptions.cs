using System.ComponentModel;
using System.Globalization;

namespace Framework.Diagnostics;

public partial class DebuggerPanel
{
    /// <summary>Which game this is, and of when.</summary>
    public class DevelopmentOptions
    {
        [Category("Version")]
        public string MainVersion => Platform.Current.AppVersion ?? "";

        [Category("Version")]
        public string EngineVersion => $"{typeof(Game).Assembly.GetName().Version}";

        [Category("Build date")]
        public string DateOfBuild => $"{GameInformations.Instance?.BuildDate.ToString(CultureInfo.CurrentCulture)}";

        /// <summary>Of the save folder that the family shares, and of the saves in it.</summary>
        [Category("Sharing")]
        public string Version =>
            ManagerRunner.Find<SaveManager>() is { } saves ? $"{saves.SharingVersion} ({saves.BuildVersion})" : "NaN";
    }
}
