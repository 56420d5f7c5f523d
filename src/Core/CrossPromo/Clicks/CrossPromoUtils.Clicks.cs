namespace Framework.Core;

public static partial class CrossPromoUtils
{
    /// <summary>Which value a place is reported with; −1 if all installs see the same there.</summary>
    /// <param name="sender">The place's full path.</param>
    public static int GetABIndex(IEnumerable<FullABCustomization> customizations, string? sender) =>
        customizations.FirstOrDefault(value => value.Path == sender && value.IsMainAB)?.ValueIndex ?? -1;

    public static InstallTrackEntry CreateTrackEntry(string? targetBundleIdentifier, Customizer customizer) => new()
    {
        SenderApplication = Platform.Current.AppIdentifier,
        TargetApplication = targetBundleIdentifier,
        Time = Time.LocalNow,
        Sender = customizer.FullPath(),
        Customizations = [.. customizer.GetFullCustomizations()],
    };
}
