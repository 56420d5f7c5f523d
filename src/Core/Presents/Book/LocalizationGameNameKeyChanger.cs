using LanguageLocalization.Core;

namespace Framework.Extensions;

/// <summary>Makes the text below this object say the name of the running game, in the child's language.</summary>
[Saved]
public class LocalizationGameNameKeyChanger : Behaviour
{
    public AppInfo appInfo = null!; // lists the games of the family

    protected override void WhenCreated()
    {
        LocalizedText? screenText = GetComponentBelow<LocalizedText>();
        LocalizedTextMesh? roomText = GetComponentBelow<LocalizedTextMesh>();
        if (appInfo.OrNone()?.appInfo?.FindLast(app => GamesData.IsActiveGame(app.BundleId)) is not { } runningGame) return;
        screenText?.Key = runningGame.nameLocalizationKey;
        roomText?.Key = runningGame.nameLocalizationKey;
    }
}
