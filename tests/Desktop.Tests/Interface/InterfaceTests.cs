using Content;

namespace Desktop.Tests;

public class InterfaceTests
{
    private const string SKY = "#bfe6f5", PAPER = "#fffaf0", LATIN = "#3b2344", JAPANESE = "#c02040", ARABIC = "#106060";
    private const string MARKED = "#ff00ff";

    /// <summary>A panel with writing on an overlay, a strip of cards on a camera's canvas, and a sign in the world.</summary>
    [GalleryScene]
    private static void PanelAndStrip()
    {
        Stage.AddCamera(Color.Hex(0xbfe6f5));
        Panel(ScaledCanvas(CanvasMode.Overlay));
        Strip(ScaledCanvas(CanvasMode.Camera));

        TextMesh sign = new GameObject("Sign") { Transform = { PositionXY = new(3, -0.3f), Angle = 8 } }.AddComponent<TextMesh>();
        (sign.Text, sign.FontSize, sign.Anchor, sign.Color) = ("12:30", 60, TextAnchor.MiddleCenter, Color.Hex(0x3060d0));
    }

    [WindowFact]
    public void A_sliced_panel_shows_three_scripts()
    {
        using var window = TestWindow.OpenScene(PanelAndStrip);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(24, 24, SKY); // the corner is round, however far the panel is stretched
            screen.AssertShows(80, 25, "#ffffff");
            screen.AssertShows(80, 42, PAPER);
            Assert.InRange(screen.BoundsOf(JAPANESE).Width, 260, 295); // ten full-width letters
            Assert.InRange(screen.BoundsOf(ARABIC).Width, 100, 150);
            Assert.True(screen.BoundsOf(LATIN, new IntRect(40, 40, 520, 300)).Height > 50, "The Latin text wraps.");
        });
    }

    [WindowFact]
    public void The_mouse_scrolls_the_strip_and_its_mask_cuts_the_cards()
    {
        using var window = TestWindow.OpenScene(PanelAndStrip);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(80, 42, PAPER); // or an empty screen would do
            Assert.Equal(0, screen.Count(MARKED));
        });

        window.Press(740, 520);
        window.MoveTo(400, 520);
        window.MoveTo(10, 520);
        window.WaitUntil(screen => Assert.Equal(new IntRect(730, 490, 30, 60), screen.BoundsOf(MARKED)));
    }

    private static Canvas ScaledCanvas(CanvasMode mode)
    {
        Canvas canvas = new GameObject($"{mode} canvas").AddComponent<Canvas>();
        canvas.Mode = mode;
        canvas.GameObject.AddComponent<CanvasScaler>().ReferenceSize = new Vector2(800, 600);
        return canvas;
    }

    private static void Panel(Canvas canvas)
    {
        Image panel = Add<Image>(canvas, new Rect(20, 200, 560, 380));
        (panel.Sprite, panel.Type) = (Pictures.Ui.Panel, ImageType.Sliced);
        VerticalLayoutGroup column = panel.GameObject.AddComponent<VerticalLayoutGroup>();
        (column.Padding, column.ExpandsChildWidth) = (new RectOffset(40, 44, 30, 36), true);
        column.ChildAlignment = TextAnchor.MiddleCenter;

        Write(panel, "Welcome to <b>Talloway</b>, where every <i>single</i> day is a <color=#e08000>play day</color>!", LATIN);
        Write(panel, "ようこそ、あそぼう！", JAPANESE);
        Write(panel, "\uFE8E\uFEE8\uFE91 \uFE8E\uFE92\uFEA3\uFEAE\uFEE3 \uFE8E\uFEF3", ARABIC); // shaped, in display order
        Write(panel, "Привет 안녕하세요 欢迎 歡迎 םולש", "#505050");
        Write(panel, "<size=14>Small print is still sharp: 0123456789, $1.25</size>", "#505050");

        Image ring = Add<Image>(canvas, new Rect(620, 440, 134, 134));
        (ring.Sprite, ring.Type, ring.FillAmount) = (Pictures.Ui.ResetRing, ImageType.Filled, 0.7f);
        Image face = Add<Image>(ring, new Rect(17, 14, 102, 105));
        face.Sprite = Pictures.Ui.ButtonYes;
        face.GameObject.AddComponent<Button>().Clicked.AddListener(() => ring.FillAmount += 0.1f);
    }

    private static void Strip(Canvas canvas)
    {
        Image back = Add<Image>(canvas, new Rect(0, 0, 800, 180));
        (back.Sprite, back.Type, back.RectTransform.AnchorMax) = (Pictures.Ui.StripPanel, ImageType.Sliced, Vector2.UnitX);
        back.RectTransform.SizeDelta = new Vector2(0, 180);
        back.RectTransform.AnchoredPosition = new Vector2(0, 90);

        ScrollView view = Add<ScrollView>(back);
        view.Viewport.Stretch();
        (view.Viewport.OffsetMin, view.Viewport.OffsetMax) = (new Vector2(40, 10), new Vector2(-40, -30));
        view.GameObject.AddComponent<RectMask>();

        HorizontalLayoutGroup row = Add<HorizontalLayoutGroup>(view, new Rect(0, 0, 0, 140));
        (row.Spacing, row.ControlsChildWidth, row.ControlsChildHeight) = (10, false, false);
        (view.Content, view.ScrollsVertically, row.RectTransform.Pivot) = (row.RectTransform, false, new Vector2(0, 0.5f));
        row.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        for (int i = 0; i < 20; i++) Card(row, i);
    }

    private static void Card(Component row, int index)
    {
        Image card = Add<Image>(row, new Rect(0, 0, 130, 140));
        (card.Sprite, card.Type) = (Pictures.Named($"ui/strip-frame-{index % 6 + 1}"), ImageType.Sliced);
        Text number = Add<Text>(card, new Rect(15, 20, 100, 100));
        (number.Value, number.Color) = ($"{index + 1}", Color.Black);
        number.Settings = new FontSettings { Alignment = TextAnchor.MiddleCenter, BestFit = true, MaxSize = 100 };
        if (index == 10) Add<Image>(card, new Rect(20, 40, 90, 60)).Color = Color.Magenta;
    }

    private static void Write(Component panel, string value, string color)
    {
        Text text = Add<Text>(panel);
        (text.Value, text.Color) = (value, Color.Hex(Convert.ToInt32(color[1..], 16)));
        text.Settings.Alignment = TextAnchor.MiddleCenter;
    }

    private static T Add<T>(Component parent, Rect area = default) where T : Component
    {
        RectTransform rectangle = new GameObject(typeof(T).Name, parent.Transform).AddComponent<RectTransform>();
        rectangle.AnchorMin = rectangle.AnchorMax = Vector2.Zero;
        (rectangle.OffsetMin, rectangle.OffsetMax) = (area.Min, area.Max);
        return rectangle.GameObject.AddComponent<T>();
    }
}
