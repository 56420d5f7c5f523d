namespace Framework.Core;

/// <summary>A tap on another game of the family. It is written into a JSON file for that game to read.</summary>
public class InstallTrackEntry
{
    public string? SenderApplication; // the game in which it happened, such as "talloway.home"
    public string? TargetApplication; // the game that was tapped
    public string? Sender; // the view that showed the game, such as "verticalbanner.element"
    public List<FullABCustomization> Customizations = []; // the view's pictures that have several versions

    [Saved] private long _generateTime; // when it happened, as DateTime.ToBinary writes it

    /// <summary>When it happened, in local time.</summary>
    public DateTime Time
    {
        get => DateTime.FromBinary(_generateTime).ToLocalTime();
        set => _generateTime = DateTime.SpecifyKind(value, DateTimeKind.Local).ToBinary();
    }
}
