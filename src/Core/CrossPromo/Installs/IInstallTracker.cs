namespace Framework.Core;

/// <summary>
/// Finds out which tap in another game of the family has led to the install of this one. For that, each game writes down the taps on
/// others.
/// </summary>
public interface IInstallTracker
{
    /// <returns>The tap on this game, or null if there was none within the last hour.</returns>
    Task<InstallTrackEntry?> TryGetInstallTrackEntry();

    /// <summary>Writes down a tap on another game, for that game to read. A failure is logged, not thrown.</summary>
    Task AddInstallTrackEntry(InstallTrackEntry entry);
}
