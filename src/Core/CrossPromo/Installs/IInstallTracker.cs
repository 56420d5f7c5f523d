namespace Framework.Core;

/// <summary>Finds out which tap in another app of the family has led to the install of this one.</summary>
public interface IInstallTracker
{
    /// <summary>The tap that led here; none if there was none lately.</summary>
    Task<InstallTrackEntry?> TryGetInstallTrackEntry();

    /// <summary>Leaves word of a tap for the app that it was on. A failure is logged, and the task ends well.</summary>
    Task AddInstallTrackEntry(InstallTrackEntry entry);
}
