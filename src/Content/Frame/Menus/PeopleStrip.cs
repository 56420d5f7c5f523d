using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The strip that slides up from the bottom of the screen, with a little room for each person who is away.</summary>
internal static class PeopleStrip
{
    private const float HEIGHT = 276;  // as far as the camera sinks
    private const float OVERHANG = 48; // the panel's round corners lie beyond the screen
    private const float DROP_HINT_WIDTH = 190;
    private const float FRAME_TOP = 24, FRAME_HEIGHT = 232;
    private const float ZONE_WIDTH = 4000, ZONE_TOP = 30; // feet that only brush the rim stay in the room
    private const int ORDER = 32500; // in front of all in the room, behind what a finger carries

    public static void AddPeopleStrip(this Widget layer)
    {
        Widget strip = layer.Part("Bottom edge").AlongBottom().Part("People strip").Across(top: 0, HEIGHT);
        strip.Put(StripPanel).Across(top: 0, HEIGHT, -OVERHANG, -OVERHANG).Touchable();
        strip.Put(StripDrop, DROP_HINT_WIDTH / 2 + 6, FRAME_TOP + FRAME_HEIGHT).From(0, 1).Scaled(0.94f);
        strip.Add<Canvas>().OverridesSorting = true;
        strip.AddDropZone();

        var menu = strip.Add<MenuCharacter>();
        menu.elementsParent = strip.AddScrollingRow().Rect;
    }

    private static Widget AlongBottom(this Widget edge)
    {
        (edge.Rect.AnchorMin, edge.Rect.AnchorMax, edge.Rect.SizeDelta) = (Vector2.Zero, Vector2.UnitX, Vector2.Zero);
        return edge;
    }

    private static Widget AddScrollingRow(this Widget strip)
    {
        Widget window = strip.Cover("Window", Color.Clear).Across(FRAME_TOP, FRAME_HEIGHT, left: DROP_HINT_WIDTH);
        window.Add<RectMask>();

        Widget row = window.Part("Row").From(0, 1).Sized(0, FRAME_HEIGHT);
        row.Rect.Pivot = Vector2.UnitY;
        var layout = row.Add<HorizontalLayoutGroup>();
        (layout.Spacing, layout.ControlsChildHeight, layout.Padding.Right) = (12, false, 24);
        row.Add<SizeFitter>().FitsWidth = true;

        var scroll = window.Add<ScrollView>();
        (scroll.Content, scroll.ScrollsVertically) = (row.Rect, false);
        return row;
    }

    private static void AddDropZone(this Widget strip)
    {
        strip.GameObject.Layer = LayerTable.ZONE;
        var group = strip.Add<SortingGroup>();
        (group.SortingLayerId, group.SortingOrder) = (SortingLayers.INTERACTIVE, ORDER);
        var area = strip.Add<BoxCollider2D>();
        (area.IsTrigger, area.Size, area.Offset) = (true, new Vector2(ZONE_WIDTH, HEIGHT), new Vector2(0, -ZONE_TOP - HEIGHT / 2));
        strip.Add<Zone>();
    }
}
