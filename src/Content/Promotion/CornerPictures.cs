using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The templates of small frames in the lower corners of the main menu, in which pictures of other games take turns
/// (<see cref="CornerBanner"/>).
/// </summary>
internal static class CornerPictures
{
    private const float DRAWN_SIZE = 300; // pixels: width and height of the pictures for which the frames were drawn
    private const float SCALE = 0.5f; // at which they are shown

    // Pixels from the edges of the screen.
    private const float MARGIN = 26;
    private const float ABOVE_RESET_BUTTON = 152; // the banner at the right stands above the button of ResetPanel

    // For the corner at the right. The web host's configuration chooses one of the two.
    public static readonly Asset<CornerBanner> WithWideFrame =
        new("Promotion/Corner A", () => NewBanner<CornerBanner>(FrameIcon, groupKey: "corner", isAtLeft: false));
    public static readonly Asset<CornerBanner> WithSlimFrame =
        new("Promotion/Corner B", () => NewBanner<CornerBanner>(FrameTile, groupKey: "corner", isAtLeft: false));

    /// <summary>For the corner at the left. A tap opens the view of <see cref="CarouselPages"/>.</summary>
    public static readonly Asset<CarouselBanner> Carousel =
        new("Promotion/Corner carousel", () => NewBanner<CarouselBanner>(FrameIcon, groupKey: "carousel", isAtLeft: true));

    /// <param name="groupKey">Names the games to show in the web host's configuration.</param>
    private static T NewBanner<T>(Picture frame, string groupKey, bool isAtLeft) where T : CornerBanner, new()
    {
        Widget canvas = Widget.Overlay("Corner banner", CanvasOrder.PROMOTION);
        Widget screen = canvas.AddSafePart();
        Widget corner = isAtLeft
            ? screen.AddPart("Corner", MARGIN, -MARGIN).AnchoredAt(0, 0)
            : screen.AddPart("Corner", -MARGIN, -ABOVE_RESET_BUTTON).AnchoredAt(1, 0);

        // The frame gets the size of its picture, and grows away from the corner.
        Widget place = corner.AddPart("Place").Sized(DRAWN_SIZE, DRAWN_SIZE).Scaled(SCALE);
        place.Rect.Pivot = new Vector2(isAtLeft ? 0 : 1, 0);

        // Two pictures, because one fades into the other.
        Button[] buttons = [place.AddPicture("One"), place.AddPicture("Two")];
        place.AddFrame(frame);

        T banner = canvas.Add<T>();
        banner.GroupKey = groupKey;
        banner.SetParts(corner.AddPopUpAnimator(), buttons, entries: [.. buttons.Select(EntryOf)], frame: place.Rect);
        return banner;
    }

    /// <summary>Adds a picture of a game, which is a button.</summary>
    private static Button AddPicture(this Widget banner, string name)
    {
        Widget place = banner.AddPart(name).Stretched();
        RawImage picture = place.Add<RawImage>();
        Button button = place.Add<Button>();
        button.TargetGraphic = picture;
        place.AddFadeAnimator();
        return button;
    }

    /// <summary>Returns what CornerBanner changes when it shows another game on a button.</summary>
    private static CornerBanner.AnimationEntry EntryOf(Button button) => new()
    {
        Animator = button.GetRequiredComponent<Animator>(),
        Image = button.GetRequiredComponent<RawImage>(),
    };
}
