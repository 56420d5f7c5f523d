namespace Framework.Core;

/// <summary>A tap on a promoted app, written down for that app to read.</summary>
public class InstallTrackEntry
{
    public string? SenderApplication;
    public string? TargetApplication;
    public string? Sender; // the place in which the app was shown
    public List<FullABCustomization> Customizations = [];

    [Saved] private long _generateTime;

    /// <summary>When that was, in local time.</summary>
    public DateTime Time
    {
        get => DateTime.FromBinary(_generateTime).ToLocalTime();
        set => _generateTime = DateTime.SpecifyKind(value, DateTimeKind.Local).ToBinary();
    }
}
