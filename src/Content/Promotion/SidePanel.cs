using static Content.Pictures.Promo;

namespace Content;

/// <summary>A panel that unrolls at the main menu's left side, with tiles for some games and one that leads to all of them.</summary>
internal static class SidePanel
{
    private const float WIDTH = 150;
    private const float X = 104;
    private const float TOP = 16;
    private const float TILE = 106;
    private const float DRAWN_TILE = 150;

    private static readonly Asset<VerticalBannerWebViewElement> _entryTile = new("Promotion/Entry tile", () =>
    {
        Widget tile = NewTile("All games", out RawImage picture, out Button button);
        new Widget((RectTransform)picture.Transform).Fidgets();
        VerticalBannerWebViewElement entry = tile.Add<VerticalBannerWebViewElement>();
        entry.SetParts(tile.PopsUp("Face"), button, picture);
        return entry;
    });

    private static readonly Asset<VerticalBannerElement> _gameTile = new("Promotion/Game tile", () =>
    {
        Widget tile = NewTile("Game", out RawImage picture, out Button button);
        Widget place = new((RectTransform)picture.Transform.Parent!);
        place.Framed(FrameTile);
        Widget free = place.Put(BadgeFree, 62, -62).Scaled(0.8f);
        VerticalBannerElement game = tile.Add<VerticalBannerElement>();
        game.SetParts(tile.PopsUp("Face"), button, picture, free.GameObject);
        return game;
    });

    public static readonly Asset<VerticalBanner> Template = new("Promotion/Side panel", () =>
    {
        Widget canvas = Widget.Overlay("Side panel", CanvasOrder.PROMOTION);
        Widget panel = canvas.AddSafePart().AddPart("Panel", X, TOP).AnchoredAt(0, 1).Sized(WIDTH, 0);
        panel.Rect.Pivot = new Vector2(0.5f, 1);
        panel.Put(PanelSide).Stretched().Touchable();
        panel.Put(PanelRoll).AnchoredAt(0.5f, 0).Scaled(0.76f).Rect.AnchoredPosition = Vector2.Zero;

        VerticalBanner banner = canvas.Add<VerticalBanner>();
        banner.GroupKey = "vertical";
        banner.SetParts(panel.Rect, _entryTile.Value!, _gameTile.Value!);
        return banner;
    });

    // Its face pops up, and holds the picture's place as large as frames are drawn.
    private static Widget NewTile(string name, out RawImage picture, out Button button)
    {
        Widget tile = Widget.Detached(name).AnchoredAt(0.5f, 1).Sized(TILE, TILE);
        tile.Rect.Pivot = new Vector2(0.5f, 1);
        Widget place = tile.AddPart("Face", 0, TILE / 2).AddPart("Place").Sized(DRAWN_TILE, DRAWN_TILE).Scaled(TILE / DRAWN_TILE);
        Widget shown = place.AddPart("Picture").Sized(DRAWN_TILE, DRAWN_TILE);
        picture = shown.Add<RawImage>();
        button = shown.Add<Button>();
        button.TargetGraphic = picture;
        return tile;
    }
}
