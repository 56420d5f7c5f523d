using Framework.Ads;
using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// Draws the adverts of three made-up advertisers, who sell wooden blocks, juice and a home for pets. An advert is either a banner at the
/// edge of the screen, or a picture that fills the screen until it is closed.
/// </summary>
internal static class AdvertPictures
{
    // Advertisers give the size of a banner in these units, so that the banner is equally large on every screen.
    private const float BANNER_UNITS_PER_INCH = 160;
    private const float MARK_INSET = 32; // pixels from the advert's upper left corner to the sign that says that this is an advert

    private static readonly Vector2 _defaultBannerSize = new(728, 90); // in banner units

    /// <returns>A canvas that shows the advert. It is to be destroyed when the advert is closed.</returns>
    public static GameObject Draw(LocalAdSlot advert) => advert.IsFullScreen ? DrawFullScreen(advert) : DrawBanner(advert);

    private static (Picture Banner, Picture FullScreen) PicturesOf(LocalAdNetwork network) => network.Name switch
    {
        AdNetworkNames.KIDOZ => (AdBlocksStrip, AdBlocksFull),
        AdNetworkNames.SUPER_AWESOME => (AdPetsStrip, AdPetsFull),
        _ => (AdJuiceStrip, AdJuiceFull),
    };

    private static GameObject DrawBanner(LocalAdSlot advert)
    {
        // This canvas has no scaler, unlike those of the game: one unit is one pixel of the screen.
        Canvas canvas = new GameObject("Banner").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        canvas.SortingOrder = CanvasOrder.ADVERTS;

        var size = new Vector2(advert.Request.Width, advert.Request.Height);
        if (size == Vector2.Zero) size = _defaultBannerSize;
        float screenEdge = advert.Request.IsAtTop ? 1 : 0; // as a share of the screen's height, from below

        Widget banner = new Widget(canvas.RectTransform).Put(PicturesOf(advert.Network).Banner).AnchoredAt(0.5f, screenEdge)
            .Sized(size.X, size.Y).Scaled(Screen.Dpi / BANNER_UNITS_PER_INCH);
        banner.Rect.Pivot = new Vector2(0.5f, screenEdge); // the banner's outer edge lies on that of the screen
        banner.Rect.AnchoredPosition = Vector2.Zero;
        banner.AsButton().Clicked.AddListener(advert.Click);
        AddMark(banner);
        return canvas.GameObject;
    }

    private static GameObject DrawFullScreen(LocalAdSlot advert)
    {
        Widget canvas = Widget.Overlay("Full-screen advert", CanvasOrder.ADVERTS);
        Widget background = canvas.AddCover("Sheet", Palette.Cream);
        Widget picture = background.Put(PicturesOf(advert.Network).FullScreen);
        picture.AsButton().Clicked.AddListener(advert.Click);
        AddMark(picture);
        AddCloseButton(picture, advert);
        return canvas.GameObject;
    }

    private static void AddMark(Widget advert) => advert.Put(AdMark, MARK_INSET, MARK_INSET).AnchoredAt(0, 1);

    /// <summary>Adds a cross in the upper right corner, which appears as soon as the advert may be closed.</summary>
    private static void AddCloseButton(Widget picture, LocalAdSlot advert)
    {
        const float APPEARING_SECONDS = 0.3f;

        Widget cross = picture.Put(Pictures.Ui.ButtonClose, 452, -332).Named("Close advert");
        cross.AsButton().Clicked.AddListener(advert.Close);
        cross.GameObject.Animate(new AnimationClip("Coming").Scale(AnimationClip.ITSELF,
            (0, 0), (LocalAdSlot.SECONDS_UNTIL_CLOSABLE, 0), (LocalAdSlot.SECONDS_UNTIL_CLOSABLE + APPEARING_SECONDS, 1, Ease.OutBack)));
    }
}
