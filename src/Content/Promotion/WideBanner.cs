using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of a wide banner at the lower edge of the main menu, in which pictures of other games take turns
/// (<see cref="HorizontalBanner"/>). It is only seen when a developer turns it on.
/// </summary>
internal static class WideBanner
{
    // Pixels.
    private const float WIDTH = 270;
    private const float HEIGHT = 135;
    private const float MARGIN = 14; // from the lower edge of the screen

    public static readonly Asset<HorizontalBanner> Template = new("Promotion/Wide banner", () =>
    {
        Widget canvas = Widget.Overlay("Wide banner", CanvasOrder.PROMOTION);
        float middleY = -MARGIN - HEIGHT / 2; // from the lower edge of the screen
        Widget place = canvas.AddSafePart().AddPart("Place", 0, middleY).AnchoredAt(0.5f, 0).Sized(WIDTH, HEIGHT);
        HorizontalBanner banner = canvas.Add<HorizontalBanner>();
        banner.GroupKey = "horizontal"; // names the games to show in the web host's configuration
        banner.rawImageBanner = place.AddPart("Picture").Stretched().Add<RawImage>();
        banner.backgroundImage = place.AddFrame(FrameWide).Touchable().Image;
        banner.smallBannerButton = banner.backgroundImage.GameObject.AddComponent<Button>(); // the whole banner is the button
        return banner;
    });
}
