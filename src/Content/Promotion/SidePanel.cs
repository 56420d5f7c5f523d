using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of a panel that unrolls at the left side of the main menu (<see cref="VerticalBanner"/>). Its first tile opens the page of
/// all games. Below are tiles of a few games.
/// </summary>
internal static class SidePanel
{
    // Pixels.
    private const float PANEL_X = 104; // from the left edge of the screen to the middle of the panel
    private const float PANEL_Y = 16; // from the upper edge of the screen
    private const float PANEL_WIDTH = 150;
    private const float TILE_SIZE = 106;
    private const float FRAME_SIZE = 150; // the size for which the tiles' frames were drawn

    private const string FACE = "Face"; // the part of a tile that pops up

    public static readonly Asset<VerticalBanner> Template = new("Promotion/Side panel", NewPanel);

    private static readonly Asset<VerticalBannerWebViewElement> _entryTile = new("Promotion/Entry tile", NewEntryTile);
    private static readonly Asset<VerticalBannerElement> _gameTile = new("Promotion/Game tile", NewGameTile);

    private static VerticalBanner NewPanel()
    {
        Widget canvas = Widget.Overlay("Side panel", CanvasOrder.PROMOTION);
        Widget panel = canvas.AddSafePart().AddPart("Panel", PANEL_X, PANEL_Y).AnchoredAt(0, 1).Sized(PANEL_WIDTH, 0);
        panel.Rect.Pivot = new Vector2(0.5f, 1);
        panel.Put(PanelSide).Stretched().Touchable();
        Widget roll = panel.Put(PanelRoll).AnchoredAt(0.5f, 0).Scaled(0.76f); // as wide as the panel
        roll.Rect.AnchoredPosition = Vector2.Zero; // at its lower edge

        VerticalBanner banner = canvas.Add<VerticalBanner>();
        banner.GroupKey = "vertical"; // names the games to show in the web host's configuration
        banner.SetParts(panel.Rect, _entryTile.Value, _gameTile.Value);
        return banner;
    }

    /// <summary>Makes the tile that opens the page of all games. It moves from time to time, to draw attention to itself.</summary>
    private static VerticalBannerWebViewElement NewEntryTile()
    {
        Tile tile = NewTile("All games");
        tile.Picture.AddFidgetAnimator();
        VerticalBannerWebViewElement entry = tile.Root.Add<VerticalBannerWebViewElement>();
        entry.SetParts(tile.Root.AddPopUpAnimator(FACE), tile.Button, tile.Image);
        return entry;
    }

    private static VerticalBannerElement NewGameTile()
    {
        Tile tile = NewTile("Game");
        tile.Place.AddFrame(FrameTile);
        Widget free = tile.Place.Put(BadgeFree, 62, -62).Scaled(0.8f); // in the upper right corner
        VerticalBannerElement game = tile.Root.Add<VerticalBannerElement>();
        game.SetParts(tile.Root.AddPopUpAnimator(FACE), tile.Button, tile.Image, free.GameObject);
        return game;
    }

    /// <summary>Makes a tile with a picture that is a button.</summary>
    private static Tile NewTile(string name)
    {
        Widget root = Widget.Detached(name).AnchoredAt(0.5f, 1).Sized(TILE_SIZE, TILE_SIZE);
        root.Rect.Pivot = new Vector2(0.5f, 1);
        Widget face = root.AddPart(FACE, 0, TILE_SIZE / 2); // the middle of the tile, whose pivot is at its upper edge

        // The picture gets the size for which frames were drawn. The place then scales both to the size of the tile.
        Widget place = face.AddPart("Place").Sized(FRAME_SIZE, FRAME_SIZE).Scaled(TILE_SIZE / FRAME_SIZE);
        Widget picture = place.AddPart("Picture").Sized(FRAME_SIZE, FRAME_SIZE);
        RawImage image = picture.Add<RawImage>();
        Button button = picture.Add<Button>();
        button.TargetGraphic = image;
        return new Tile(root, place, picture, image, button);
    }

    /// <param name="Place">Contains the picture, and what is added on top of it.</param>
    private sealed record Tile(Widget Root, Widget Place, Widget Picture, RawImage Image, Button Button);
}
