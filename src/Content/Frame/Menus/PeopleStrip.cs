using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The people strip, which slides up from the bottom of the screen. It shows framed photographs of people who are out of view. A child
/// pulls a photograph out to bring that person here, and drops a person onto the strip to put them away.
/// </summary>
internal static class PeopleStrip
{
    /// <summary>The strip's sorting order. It is drawn in front of everything in the room, but behind what a finger carries.</summary>
    public const int ORDER = 32500;

    // All lengths are in pixels.
    private const float HEIGHT = 276;
    private const float DROP_HINT_WIDTH = 190; // at the left end, a picture shows that people can be dropped here
    private const float DROP_HINT_X = 101; // the middle of that picture
    private const float FRAME_TOP = 24; // distance of the photographs from the strip's upper edge
    private const float FRAME_HEIGHT = 232;

    private static readonly Asset<MenuCharacterElement> _photographTemplate = new("Menus/StripPicture", MakePhotograph);

    public static void AddPeopleStrip(this Widget layer)
    {
        const float OVERHANG = 48; // on either side, so that the panel's round corners are outside the screen

        // The strip's top is at the lower edge of the screen, so it can't be seen until it slides up.
        Widget strip = layer.AddPart("Bottom edge").AlongBottom().AddPart("People strip").AsBandAcross(top: 0, HEIGHT);
        strip.Put(StripPanel).AsBandAcross(top: 0, HEIGHT, left: -OVERHANG, right: -OVERHANG).Touchable();
        strip.Put(StripDrop, DROP_HINT_X, FRAME_TOP + FRAME_HEIGHT).AnchoredAt(0, 1).Scaled(0.94f); // stands as low as the photographs

        // The sorting of the group decides what the strip is in front of, and not the strip's place in the layer.
        strip.Add<Canvas>().OverridesSorting = true;
        SortingGroup group = strip.Add<SortingGroup>();
        group.SortingLayerId = SortingLayers.INTERACTIVE;
        group.SortingOrder = ORDER;
        strip.AddDropZone();

        MenuCharacter menu = strip.Add<MenuCharacter>();
        menu.elementsParent = strip.AddScrollingRow().Rect;
        menu.elementSample = _photographTemplate;
        menu.elementFrames = // the photographs get these in turn
            [StripFrame1, StripFrame2, StripFrame3, StripFrame4, StripFrame5, StripFrame6];
    }

    /// <summary>Makes the template of a photograph. The strip fills in the picture, the frame and the width for each person.</summary>
    private static MenuCharacterElement MakePhotograph()
    {
        Widget frame = Widget.Detached("Picture").Sized(0, FRAME_HEIGHT); // the strip sets the width
        frame.Add<Image>().Type = ImageType.Sliced;
        frame.Add<LayoutElement>().PreferredWidth = 0;
        frame.Add<RectMask>();

        // The person stands a little above the frame's lower edge, and a little to the left, because the star is on the right.
        Widget photograph = frame.AddPart("Photograph", x: -14, y: -10).AnchoredAt(0.5f, 0);
        photograph.Scaled(0.55f); // so that adults fit into the frame
        photograph.Rect.Pivot = new Vector2(0.5f, 0);

        MenuCharacterElement element = frame.Add<MenuCharacterElement>();
        element.captureImage = photograph.Add<Image>();
        element.FavouriteButton = frame.AddStar();
        element.captureImage.TakesHits = false;
        return element;
    }

    /// <summary>Adds the star in the lower right corner, with which a child marks a favourite person.</summary>
    private static Button AddStar(this Widget frame)
    {
        Widget star = frame.AddPart("Star", -38, -40).AnchoredAt(1, 0).Scaled(0.68f);

        // The first picture is for favourites, the second for all others. Both are invisible until one fades in with the photograph.
        foreach (Picture look in new Picture[] { ButtonStarOn, ButtonStarOff })
            star.Put(look).Touchable().Image.Color = Color.White with { A = 0 };

        AudioSource chime = star.Add<AudioSource>();
        chime.Clip = Sounds.Ui.Favourite;
        chime.PlayOnStart = false;
        chime.SpatialBlend = 0; // equally loud everywhere
        star.Add<ContextMenuUIButton>().tapped.Wire(chime.Play);
        return star.Add<Button>();
    }

    /// <summary>Makes a part as wide as its parent, and without any height, at the parent's lower edge.</summary>
    private static Widget AlongBottom(this Widget part)
    {
        part.Rect.AnchorMin = Vector2.Zero;
        part.Rect.AnchorMax = Vector2.UnitX;
        part.Rect.SizeDelta = Vector2.Zero;
        return part;
    }

    /// <summary>Adds the row of photographs. If it is too long for the screen, a finger can slide it.</summary>
    private static Widget AddScrollingRow(this Widget strip)
    {
        Widget window = strip.AddCover("Window", Color.Clear).AsBandAcross(FRAME_TOP, FRAME_HEIGHT, left: DROP_HINT_WIDTH);
        window.Add<RectMask>();

        Widget row = window.AddPart("Row").AnchoredAt(0, 1).Sized(0, FRAME_HEIGHT);
        row.Rect.Pivot = Vector2.UnitY;
        HorizontalLayoutGroup layout = row.Add<HorizontalLayoutGroup>();
        layout.Spacing = 12;
        layout.ControlsChildHeight = false;
        layout.Padding.Right = 24;
        row.Add<SizeFitter>().FitsWidth = true;

        ScrollView scroll = window.Add<ScrollView>();
        scroll.Content = row.Rect;
        scroll.ScrollsVertically = false;
        return row;
    }

    /// <summary>Adds the area in which people are put away when a finger lets go of them.</summary>
    private static void AddDropZone(this Widget strip)
    {
        const float WIDTH = 4000; // wider than any window

        // The area begins so far below the strip's upper edge. People hang down from the finger that carries them, and would otherwise
        // touch the area with their feet while the finger is still above the strip.
        const float AREA_TOP = 110;

        strip.GameObject.Layer = LayerTable.ZONE;
        BoxCollider2D area = strip.Add<BoxCollider2D>();
        area.IsTrigger = true;
        area.Size = new Vector2(WIDTH, HEIGHT);
        area.Offset = new Vector2(0, -AREA_TOP - HEIGHT / 2); // from the middle of the strip's upper edge; y points up
        strip.Add<Zone>();
    }
}
