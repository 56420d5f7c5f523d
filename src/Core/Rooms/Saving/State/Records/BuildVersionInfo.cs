namespace Framework.Core;

/// <summary>The build of one game that last ran on this save.</summary>
public class BuildVersionInfo(string bundleId, string buildNumber)
{
    /// <summary>Stands for the build of a game that has not run yet.</summary>
    public const string DEFAULT_BUILD_VERSION = "0";

    public string bundleId = bundleId;
    public string buildNumber = buildNumber;

    public BuildVersionInfo() : this("", DEFAULT_BUILD_VERSION) { }
}
