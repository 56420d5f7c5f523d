using LanguageLocalization.Core;

namespace Framework.Extensions;

/// <summary>Makes a text say the name of the running game.</summary>
[Saved]
public class LocalizationGameNameKeyChanger : Behaviour
{
    public AppInfo appInfo = null!;

    private LocalizedText? localizedText;
    private LocalizedTextMesh? localizedTextMesh;

    protected override void WhenCreated()
    {
        localizedText = GetComponentBelow<LocalizedText>();
        localizedTextMesh = GetComponentBelow<LocalizedTextMesh>();
        if (appInfo.OrNone()?.appInfo?.FindLast(app => GamesData.IsActiveGame(app.BundleId)) is not { } running) return;
        localizedText?.Key = running.nameLocalizationKey;
        localizedTextMesh?.Key = running.nameLocalizationKey;
    }
}
