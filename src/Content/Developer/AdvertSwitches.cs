using Framework.Extensions.Freemium;

namespace Content;

/// <summary>
/// Lets a developer try out adverts: two switches that make adverts fail while they are off, and buttons that show adverts. On a computer,
/// adverts come from made-up advertisers (<see cref="LocalAds"/>).
/// </summary>
internal static class AdvertSwitches
{
    private const float BUTTON_WIDTH = 200;

    public static readonly DeveloperSwitch Loading = new(
        "Adverts load",
        IsOn: device => device.Ads.LoadTrouble == AdTrouble.None,
        Turn: (device, on) => device.Ads.LoadTrouble = FailingUnless(on));

    // The page shows the switches in the order of the code. The text of this one continues that of the switch above.
    public static readonly DeveloperSwitch Showing = new(
        "… and can be shown",
        IsOn: device => device.Ads.ShowTrouble == AdTrouble.None,
        Turn: (device, on) => device.Ads.ShowTrouble = FailingUnless(on));

    /// <summary>Adds a row of buttons that show and hide adverts. They can be pressed only while an advert is loaded for them.</summary>
    public static void AddAdvertButtons(this Widget row)
    {
        // The buttons that show and hide the banner lie in the same place, because only one of them is visible at a time.
        row.Add<AdsUseExamples>().SetParts(
            showBanner: row.AddButton("Show a banner", 0, 0, BUTTON_WIDTH),
            hideBanner: row.AddButton("Hide the banner", 0, 0, BUTTON_WIDTH),
            showInterstitial: row.AddButton("Show a full-screen advert", BUTTON_WIDTH + DeveloperParts.GAP, 0, BUTTON_WIDTH));
    }

    private static AdTrouble FailingUnless(bool works) => works ? AdTrouble.None : AdTrouble.Failing;
}
