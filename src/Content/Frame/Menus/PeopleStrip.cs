using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The strip that slides up from the bottom of the screen, with a little room for each person who is away.</summary>
internal static class PeopleStrip
{
    public const int ORDER = 32500; // in front of all in the room, behind what a finger carries

    private const float HEIGHT = 276; // as far as the camera sinks
    private const float OVERHANG = 48; // the panel's round corners lie beyond the screen
    private const float DROP_HINT_WIDTH = 190;
    private const float FRAME_TOP = 24;
    private const float FRAME_HEIGHT = 232;
    // So far down that feet reach it only when the finger is at the rim.
    private const float ZONE_WIDTH = 4000;
    private const float ZONE_TOP = 110;
    private const float PHOTOGRAPH_SCALE = 0.55f; // at which a grown-up fits the frame

    private static readonly Asset<MenuCharacterElement> _picture = new("Menus/StripPicture", MakePicture);

    public static void AddPeopleStrip(this Widget layer)
    {
        Widget strip = layer.Part("Bottom edge").AlongBottom().Part("People strip").Across(top: 0, HEIGHT);
        strip.Put(StripPanel).Across(top: 0, HEIGHT, -OVERHANG, -OVERHANG).Touchable();
        strip.Put(StripDrop, DROP_HINT_WIDTH / 2 + 6, FRAME_TOP + FRAME_HEIGHT).From(0, 1).Scaled(0.94f);
        strip.Add<Canvas>().OverridesSorting = true;
        strip.AddDropZone();

        MenuCharacter menu = strip.Add<MenuCharacter>();
        menu.elementsParent = strip.AddScrollingRow().Rect;
        menu.elementSample = _picture;
        menu.elementFrames = [StripFrame1, StripFrame2, StripFrame3, StripFrame4, StripFrame5, StripFrame6];
    }

    private static MenuCharacterElement MakePicture()
    {
        Widget frame = Widget.Loose("Picture").Sized(0, FRAME_HEIGHT);
        frame.Add<Image>().Type = ImageType.Sliced;
        frame.Add<LayoutElement>().PreferredWidth = 0;
        frame.Add<RectMask>();

        Widget photograph = frame.Part("Photograph", -14, -10).From(0.5f, 0).Scaled(PHOTOGRAPH_SCALE);
        photograph.Rect.Pivot = new Vector2(0.5f, 0);

        MenuCharacterElement picture = frame.Add<MenuCharacterElement>();
        picture.captureImage = photograph.Add<Image>();
        picture.FavouriteButton = frame.AddStar();
        picture.captureImage.TakesHits = false;
        return picture;
    }

    // Both its looks start clear; the one that is true fades in with the photograph.
    private static Button AddStar(this Widget frame)
    {
        Widget star = frame.Part("Star", -38, -40).From(1, 0).Scaled(0.68f);
        foreach (Picture look in new Picture[] { ButtonStarOn, ButtonStarOff })
            star.Put(look).Touchable().Image.Color = Color.White with { A = 0 };

        AudioSource chime = star.Add<AudioSource>();
        chime.Clip = Sounds.Ui.Favourite;
        chime.PlayOnStart = false;
        chime.SpatialBlend = 0;
        star.Add<ContextMenuUIButton>().tapped.Wire(chime.Play);
        return star.Add<Button>();
    }

    private static Widget AlongBottom(this Widget edge)
    {
        edge.Rect.AnchorMin = Vector2.Zero;
        edge.Rect.AnchorMax = Vector2.UnitX;
        edge.Rect.SizeDelta = Vector2.Zero;
        return edge;
    }

    private static Widget AddScrollingRow(this Widget strip)
    {
        Widget window = strip.Cover("Window", Color.Clear).Across(FRAME_TOP, FRAME_HEIGHT, left: DROP_HINT_WIDTH);
        window.Add<RectMask>();

        Widget row = window.Part("Row").From(0, 1).Sized(0, FRAME_HEIGHT);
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

    private static void AddDropZone(this Widget strip)
    {
        strip.GameObject.Layer = LayerTable.ZONE;
        SortingGroup group = strip.Add<SortingGroup>();
        group.SortingLayerId = SortingLayers.INTERACTIVE;
        group.SortingOrder = ORDER;
        BoxCollider2D area = strip.Add<BoxCollider2D>();
        area.IsTrigger = true;
        area.Size = new Vector2(ZONE_WIDTH, HEIGHT);
        area.Offset = new Vector2(0, -ZONE_TOP - HEIGHT / 2);
        strip.Add<Zone>();
    }
}
