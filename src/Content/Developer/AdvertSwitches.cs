using Framework.Extensions.Freemium;

namespace Content;

/// <summary>The made-up advertisers, and three buttons to try what they have.</summary>
internal static class AdvertSwitches
{
    private const float BUTTON_WIDTH = 200, GAP = 12;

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
        row.Add<AdsUseExamples>().SetUp(
            row.AddButton("Show a banner", 0), row.AddButton("Hide the banner", 0), row.AddButton("Show a full-screen advert", 1));
    }

    private static Button AddButton(this Widget row, string words, int column)
    {
        Widget button = row.Box(words, column * (BUTTON_WIDTH + GAP), 0, BUTTON_WIDTH, row.Rect.SizeDelta.Y);
        button.Add<Image>().Color = Palette.Sky;
        button.Part("Words").Stretched().Write(DeveloperPage.TEXT_SIZE, Palette.Plum).Value = words;
        Button made = button.Pressable();
        made.Colors.Disabled = Color.White with { A = 0.4f };
        return made;
    }
}
