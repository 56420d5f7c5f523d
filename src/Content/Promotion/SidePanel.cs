using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of a panel that unrolls at the left side of the main menu (<see cref="VerticalBanner"/>). Its first tile opens the page of
/// all games. Below are tiles of a few games.
/// </summary>
internal static class SidePanel
{
    private const float PANEL_X = 104; // from the left edge of the screen to the middle of the panel
    private const float PANEL_Y = 16; // from the upper edge of the screen
    private const float PANEL_WIDTH = 150;
    private const float TILE_SIZE = 106;
    private const float FRAME_SIZE = 150; // the size for which the tiles' frames were drawn

    private static readonly Asset<VerticalBannerWebViewElement> _entryTile = new("Promotion/Entry tile", () =>
    {
        Widget tile = NewTile("All games", out RawImage picture, out Button button);
        new Widget((RectTransform)picture.Transform).AddFidgetAnimator();
        VerticalBannerWebViewElement entry = tile.Add<VerticalBannerWebViewElement>();
        entry.SetParts(tile.AddPopUpAnimator("Face"), button, picture);
        return entry;
    });

    private static readonly Asset<VerticalBannerElement> _gameTile = new("Promotion/Game tile", () =>
    {
        Widget tile = NewTile("Game", out RawImage picture, out Button button);
        Widget place = new((RectTransform)picture.Transform.Parent!);
        place.AddFrame(FrameTile);
        Widget free = place.Put(BadgeFree, 62, -62).Scaled(0.8f);
        VerticalBannerElement game = tile.Add<VerticalBannerElement>();
        game.SetParts(tile.AddPopUpAnimator("Face"), button, picture, free.GameObject);
        return game;
    });

    public static readonly Asset<VerticalBanner> Template = new("Promotion/Side panel", () =>
    {
        Widget canvas = Widget.Overlay("Side panel", CanvasOrder.PROMOTION);
        Widget panel = canvas.AddSafePart().AddPart("Panel", PANEL_X, PANEL_Y).AnchoredAt(0, 1).Sized(PANEL_WIDTH, 0);
        panel.Rect.Pivot = new Vector2(0.5f, 1);
        panel.Put(PanelSide).Stretched().Touchable();
        panel.Put(PanelRoll).AnchoredAt(0.5f, 0).Scaled(0.76f).Rect.AnchoredPosition = Vector2.Zero;

        VerticalBanner banner = canvas.Add<VerticalBanner>();
        banner.GroupKey = "vertical";
        banner.SetParts(panel.Rect, _entryTile.Value!, _gameTile.Value!);
        return banner;
    });

    /// <summary>
    /// Makes a tile with a picture that is a button. The part "Face" is what pops up. In it, the picture is as large as its frame was
    /// drawn, and scaled down.
    /// </summary>
    private static Widget NewTile(string name, out RawImage picture, out Button button)
    {
        Widget tile = Widget.Detached(name).AnchoredAt(0.5f, 1).Sized(TILE_SIZE, TILE_SIZE);
        tile.Rect.Pivot = new Vector2(0.5f, 1);
        Widget face = tile.AddPart("Face", 0, TILE_SIZE / 2);
        Widget place = face.AddPart("Place").Sized(FRAME_SIZE, FRAME_SIZE).Scaled(TILE_SIZE / FRAME_SIZE);
        Widget shown = place.AddPart("Picture").Sized(FRAME_SIZE, FRAME_SIZE);
        picture = shown.Add<RawImage>();
        button = shown.Add<Button>();
        button.TargetGraphic = picture;
        return tile;
    }
}
