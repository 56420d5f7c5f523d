using static Content.Pictures.Promo;

namespace Content;

/// <summary>A small frame in the main menu's corner, in which the family's games take turns. There are two kinds of frame.</summary>
internal static class CornerPictures
{
    private const float DRAWN_SIZE = 300;
    private const float SCALE = 0.5f;
    private const float MARGIN = 26;
    private const float OVER_RESET_BUTTON = 152;

    public static readonly Asset<CornerBanner> WithWideFrame = Banner<CornerBanner>("A", FrameIcon, "corner");
    public static readonly Asset<CornerBanner> WithSlimFrame = Banner<CornerBanner>("B", FrameTile, "corner");

    /// <summary>The same in the other corner, for games with a page of their own.</summary>
    public static readonly Asset<CarouselBanner> Carousel = Banner<CarouselBanner>("carousel", FrameIcon, "carousel", left: true);

    private static Asset<T> Banner<T>(string name, Picture frame, string group, bool left = false) where T : CornerBanner, new() =>
        new($"Promotion/Corner {name}", () =>
        {
            Widget canvas = Widget.Overlay("Corner banner", CanvasOrder.PROMOTION);
            int side = left ? 0 : 1;
            Widget corner = canvas.AddSafePart().AddPart("Corner", left ? MARGIN : -MARGIN, left ? -MARGIN : -OVER_RESET_BUTTON)
                .AnchoredAt(side, 0);
            Widget place = corner.AddPart("Place").Sized(DRAWN_SIZE, DRAWN_SIZE).Scaled(SCALE); // it grows with its picture
            place.Rect.Pivot = new Vector2(side, 0);
            Button[] buttons = [place.AddPicture("One"), place.AddPicture("Two")];
            place.Framed(frame);

            T banner = canvas.Add<T>();
            banner.GroupKey = group;
            banner.SetParts(corner.PopsUp(), buttons, [.. buttons.Select(EntryOf)], place.Rect);
            return banner;
        });

    private static Button AddPicture(this Widget frame, string name)
    {
        Widget place = frame.AddPart(name).Stretched();
        RawImage picture = place.Add<RawImage>();
        Button button = place.Add<Button>();
        button.TargetGraphic = picture;
        place.FadesIn("");
        return button;
    }

    private static CornerBanner.AnimationEntry EntryOf(Button button) => new()
    {
        Animator = button.GetRequiredComponent<Animator>(),
        Image = button.GetRequiredComponent<RawImage>(),
    };
}
