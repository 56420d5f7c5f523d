using Framework.Extensions.Freemium;

namespace Content;

/// <summary>The made-up advertisers, and three buttons to try what they have.</summary>
internal static class AdvertSwitches
{
    private const float BUTTON_WIDTH = 200;

    public static readonly DeveloperSwitch Loading = new(
        "Adverts load", device => device.Ads.LoadTrouble == AdTrouble.None,
        (device, on) => device.Ads.LoadTrouble = on ? AdTrouble.None : AdTrouble.Failing);

    public static readonly DeveloperSwitch Showing = new(
        "… and can be shown", device => device.Ads.ShowTrouble == AdTrouble.None,
        (device, on) => device.Ads.ShowTrouble = on ? AdTrouble.None : AdTrouble.Failing);

    /// <summary>Adds the buttons in a row; one that has no advert to show is dull.</summary>
    public static void AddAdvertButtons(this Widget row)
    {
        // Showing and hiding a banner take turns in the same place.
        row.Add<AdsUseExamples>().SetParts(
            row.AddButton("Show a banner", 0, 0, BUTTON_WIDTH),
            row.AddButton("Hide the banner", 0, 0, BUTTON_WIDTH),
            row.AddButton("Show a full-screen advert", BUTTON_WIDTH + DeveloperParts.GAP, 0, BUTTON_WIDTH));
    }
}
