using Framework.Extensions.Freemium;

namespace Content;

/// <summary>
/// Switches of the developer page that cause trouble with adverts, and buttons that show adverts. On a computer, adverts come from made-up
/// advertisers (<see cref="LocalAds"/>).
/// </summary>
internal static class AdvertSwitches
{
    private const float BUTTON_WIDTH = 200;

    public static readonly DeveloperSwitch Loading = new(
        "Adverts load", device => device.Ads.LoadTrouble == AdTrouble.None,
        (device, on) => device.Ads.LoadTrouble = on ? AdTrouble.None : AdTrouble.Failing);

    public static readonly DeveloperSwitch Showing = new(
        "… and can be shown", device => device.Ads.ShowTrouble == AdTrouble.None,
        (device, on) => device.Ads.ShowTrouble = on ? AdTrouble.None : AdTrouble.Failing);

    /// <summary>Adds a row of buttons that show and hide adverts. They can be pressed only while an advert is loaded for them.</summary>
    public static void AddAdvertButtons(this Widget row)
    {
        // The buttons that show and hide the banner lie in the same place, because only one of them is visible at a time.
        row.Add<AdsUseExamples>().SetParts(
            row.AddButton("Show a banner", 0, 0, BUTTON_WIDTH),
            row.AddButton("Hide the banner", 0, 0, BUTTON_WIDTH),
            row.AddButton("Show a full-screen advert", BUTTON_WIDTH + DeveloperParts.GAP, 0, BUTTON_WIDTH));
    }
}
