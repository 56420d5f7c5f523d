namespace Framework.Core;

/// <summary>
/// A tap on another game of the family. It is written into a JSON file with the names of these fields. The other game reads the file once
/// it is installed.
/// </summary>
public class InstallTrackEntry
{
    public string? SenderApplication; // the game in which the tap happened, such as "talloway.home"
    public string? TargetApplication; // the game that was tapped
    public string? Sender; // the view that showed the game, such as "verticalbanner.element"
    public List<FullABCustomization> Customizations = []; // which version the child saw of each picture that has several

    [Saved] private long _generateTime; // when the tap happened, as DateTime.ToBinary writes it

    /// <summary>When the tap happened, in local time. Set it to a local time only, because the value isn't converted.</summary>
    public DateTime Time
    {
        get => DateTime.FromBinary(_generateTime).ToLocalTime();
        set => _generateTime = DateTime.SpecifyKind(value, DateTimeKind.Local).ToBinary();
    }
}
