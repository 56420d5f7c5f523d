using static Content.Pictures.Promo;

namespace Content;

/// <summary>One wide picture after the other at the lower edge. The game never shows it by itself.</summary>
internal static class WideBanner
{
    private const float WIDTH = 270;
    private const float HEIGHT = 135;
    private const float MARGIN = 14;

    public static readonly Asset<HorizontalBanner> Template = new("Promotion/Wide banner", () =>
    {
        Widget canvas = Widget.Overlay("Wide banner", CanvasOrder.PROMOTION);
        Widget place = canvas.AddSafePart().AddPart("Place", 0, -MARGIN - HEIGHT / 2).AnchoredAt(0.5f, 0).Sized(WIDTH, HEIGHT);
        HorizontalBanner banner = canvas.Add<HorizontalBanner>();
        banner.GroupKey = "horizontal";
        banner.rawImageBanner = place.AddPart("Picture").Stretched().Add<RawImage>();
        banner.backgroundImage = place.Framed(FrameWide).Touchable().Image;
        banner.smallBannerButton = banner.backgroundImage.GameObject.AddComponent<Button>();
        return banner;
    });
}
