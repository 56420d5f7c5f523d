using Framework.Ads;
using static Content.Pictures.Promo;

namespace Content;

/// <summary>What the made-up advertisers show: wooden blocks, juice and a home for pets.</summary>
internal static class AdvertPictures
{
    private const float UNITS_AN_INCH = 160;
    private const float CLOSE_X = 452;
    private const float CLOSE_Y = -332;
    private const float MARK = 32;

    private static readonly Vector2 _usualBanner = new(728, 90);

    public static GameObject Draw(LocalAdSlot advert) => advert.IsFullScreen ? DrawFullScreen(advert) : DrawBanner(advert);

    private static (Picture Strip, Picture Full) PicturesOf(LocalAdNetwork network) => network.Name switch
    {
        AdNetworkNames.KIDOZ => (AdBlocksStrip, AdBlocksFull),
        AdNetworkNames.SUPER_AWESOME => (AdPetsStrip, AdPetsFull),
        _ => (AdJuiceStrip, AdJuiceFull),
    };

    // It is as large on every screen, whatever the game's own interface does.
    private static GameObject DrawBanner(LocalAdSlot advert)
    {
        Canvas canvas = new GameObject("Banner").AddComponent<Canvas>();
        canvas.Mode = CanvasMode.Overlay;
        canvas.SortingOrder = CanvasOrder.ADVERTS;
        var size = new Vector2(advert.Request.Width, advert.Request.Height);
        if (size == Vector2.Zero) size = _usualBanner;
        int edge = advert.Request.IsAtTop ? 1 : 0;

        Widget strip = new Widget(canvas.RectTransform).Put(PicturesOf(advert.Network).Strip).From(0.5f, edge)
            .Sized(size.X, size.Y).Scaled(Screen.Dpi / UNITS_AN_INCH);
        strip.Rect.Pivot = new Vector2(0.5f, edge);
        strip.Rect.AnchoredPosition = Vector2.Zero;
        strip.Pressable().Clicked.AddListener(advert.Click);
        strip.Put(AdMark, MARK, MARK).From(0, 1);
        return canvas.GameObject;
    }

    private static GameObject DrawFullScreen(LocalAdSlot advert)
    {
        Widget canvas = Widget.Overlay("Full-screen advert", CanvasOrder.ADVERTS);
        Widget sheet = canvas.Cover("Sheet", Palette.Cream);
        Widget picture = sheet.Put(PicturesOf(advert.Network).Full);
        picture.Pressable().Clicked.AddListener(advert.Click);
        picture.Put(AdMark, MARK, MARK).From(0, 1);
        Widget cross = picture.Put(Pictures.Ui.ButtonClose, CLOSE_X, CLOSE_Y).Named("Close advert");
        cross.Pressable().Clicked.AddListener(advert.Close);
        cross.GameObject.Animate(new AnimationClip("Coming").Scale(
            "", (0, 0), (LocalAdSlot.CLOSABLE_AFTER, 0), (LocalAdSlot.CLOSABLE_AFTER + 0.3f, 1, Ease.OutBack)));
        return canvas.GameObject;
    }
}
