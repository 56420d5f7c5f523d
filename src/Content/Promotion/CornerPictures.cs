using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The templates of small frames in the lower corners of the main menu, in which pictures of other games take turns
/// (<see cref="CornerBanner"/>).
/// </summary>
internal static class CornerPictures
{
    private const float SIZE = 300; // the size for which the frames were drawn
    private const float SCALE = 0.5f; // at which the whole banner is shown
    private const float MARGIN = 26; // from the edges of the screen
    private const float HEIGHT_OF_RESET_BUTTON = 152; // with its margins: the banner at the right stands above this button

    // For the corner at the right. The web host's configuration chooses one of the two.
    public static readonly Asset<CornerBanner> WithWideFrame = Banner<CornerBanner>("A", FrameIcon, "corner");
    public static readonly Asset<CornerBanner> WithSlimFrame = Banner<CornerBanner>("B", FrameTile, "corner");

    /// <summary>For the corner at the left. A tap opens the view of <see cref="CarouselPages"/>.</summary>
    public static readonly Asset<CarouselBanner> Carousel = Banner<CarouselBanner>("carousel", FrameIcon, "carousel", left: true);

    /// <param name="group">The group of games to show, by its key in the web host's configuration.</param>
    private static Asset<T> Banner<T>(string name, Picture frame, string group, bool left = false) where T : CornerBanner, new() =>
        new($"Promotion/Corner {name}", () =>
        {
            Widget canvas = Widget.Overlay("Corner banner", CanvasOrder.PROMOTION);
            Widget screen = canvas.AddSafePart();
            Widget corner = left
                ? screen.AddPart("Corner", MARGIN, -MARGIN).AnchoredAt(0, 0)
                : screen.AddPart("Corner", -MARGIN, -HEIGHT_OF_RESET_BUTTON).AnchoredAt(1, 0);

            // The frame gets the size of its picture, and grows away from the corner.
            Widget place = corner.AddPart("Place").Sized(SIZE, SIZE).Scaled(SCALE);
            place.Rect.Pivot = new Vector2(left ? 0 : 1, 0);

            // Two pictures, because one fades into the other.
            Button[] buttons = [place.AddPicture("One"), place.AddPicture("Two")];
            place.AddFrame(frame);

            T banner = canvas.Add<T>();
            banner.GroupKey = group;
            banner.SetParts(corner.AddPopUpAnimator(), buttons, [.. buttons.Select(EntryOf)], place.Rect);
            return banner;
        });

    private static Button AddPicture(this Widget frame, string name)
    {
        Widget place = frame.AddPart(name).Stretched();
        RawImage picture = place.Add<RawImage>();
        Button button = place.Add<Button>();
        button.TargetGraphic = picture;
        place.AddFadeAnimator("");
        return button;
    }

    private static CornerBanner.AnimationEntry EntryOf(Button button) => new()
    {
        Animator = button.GetRequiredComponent<Animator>(),
        Image = button.GetRequiredComponent<RawImage>(),
    };
}
