namespace Framework.Core;

// Describes what the child has seen and tapped, for reports.
public static partial class CrossPromoUtils
{
    /// <summary>Finds out which version of its main picture a view showed.</summary>
    /// <param name="customizations">The pictures that were shown in one of several versions.</param>
    /// <param name="sender">The view, as <see cref="Customizer.FullPath"/> names it.</param>
    /// <returns>The number of the version from 0, or -1 if there is only one. This is also how reports write it.</returns>
    public static int GetABIndex(IEnumerable<FullABCustomization> customizations, string? sender)
    {
        FullABCustomization? mainPicture = customizations.FirstOrDefault(picture => picture.Path == sender && picture.IsMainAB);
        return mainPicture?.ValueIndex ?? -1;
    }

    /// <summary>
    /// Describes a tap on another game of the family that happens now. Once the other game is installed, it can report the tap.
    /// </summary>
    /// <param name="customizer">Where the game was shown.</param>
    public static InstallTrackEntry CreateTrackEntry(string? targetBundleIdentifier, Customizer customizer) => new()
    {
        SenderApplication = Platform.Current.AppIdentifier,
        TargetApplication = targetBundleIdentifier,
        Time = Time.LocalNow,
        Sender = customizer.FullPath(),
        Customizations = [.. customizer.GetFullCustomizations()],
    };
}
