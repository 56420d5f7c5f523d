namespace Framework.Core;

/// <summary>Names the app of the family that a thing belongs to.</summary>
[Saved]
public class AppStatusController : Behaviour
{
    public AppInfo appInfoData = null!;
    public int currentSelectedIndex;
    public FrameworkEvent? Init;

    /// <summary>A definite no: not being listed, or a device that cannot tell, is none.</summary>
    public bool IsAppKnownToBeMissing => false;
}
