using Content;

namespace Desktop.Tests;

/// <summary>Tests how the interface is drawn and scrolled.</summary>
public class InterfaceTests
{
    private const string SKY = "#bfe6f5";
    private const string PAPER = "#fffaf0"; // the panel
    private const string MARKED = "#ff00ff"; // a card of the strip that can't be seen at first

    // The colours of texts
    private const string LATIN = "#3b2344";
    private const string JAPANESE = "#c02040";
    private const string ARABIC = "#106060";

    /// <summary>
    /// A panel with texts in several scripts, a strip of cards at the lower edge, and a sign in the world. The panel is drawn over the
    /// whole picture, and the strip by the camera.
    /// </summary>
    [GalleryScene]
    private static void PanelAndStrip()
    {
        Stage.AddCamera(Color.Hex(0xbfe6f5));
        AddPanel(AddScaledCanvas(CanvasMode.Overlay));
        AddStrip(AddScaledCanvas(CanvasMode.Camera));

        TextMesh sign = new GameObject("Sign") { Transform = { PositionXY = new(3, -0.3f), Angle = 8 } }.AddComponent<TextMesh>();
        sign.Text = "12:30";
        sign.FontSize = 60;
        sign.Anchor = TextAnchor.MiddleCenter;
        sign.Color = Color.Hex(0x3060d0);
    }

    [WindowFact]
    public void A_sliced_panel_shows_three_scripts()
    {
        using var window = TestWindow.OpenScene(PanelAndStrip);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(24, 24, SKY); // the corner is round, however far the panel is stretched
            screen.AssertShows(80, 25, "#ffffff"); // the panel's edge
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
            screen.AssertShows(80, 42, PAPER); // otherwise, an empty screen would pass
            Assert.Equal(0, screen.Count(MARKED));
        });

        // The strip follows the mouse to the left by 730 pixels. The mask then cuts the marked card, which is 90 pixels wide, after 30.
        window.Press(740, 520);
        window.MoveTo(400, 520);
        window.MoveTo(10, 520);
        window.WaitUntil(screen => Assert.Equal(new IntRect(730, 490, 30, 60), screen.BoundsOf(MARKED)));
    }

    /// <summary>Adds a canvas of 800 by 600 pixels, which is scaled to the window.</summary>
    private static Canvas AddScaledCanvas(CanvasMode mode)
    {
        Canvas canvas = new GameObject($"{mode} canvas").AddComponent<Canvas>();
        canvas.Mode = mode;
        canvas.GameObject.AddComponent<CanvasScaler>().ReferenceSize = new Vector2(800, 600);
        return canvas;
    }

    private static void AddPanel(Canvas canvas)
    {
        Image panel = Add<Image>(canvas, new Rect(20, 200, 560, 380));
        panel.Sprite = Pictures.Ui.Panel;
        panel.Type = ImageType.Sliced;
        VerticalLayoutGroup column = panel.GameObject.AddComponent<VerticalLayoutGroup>();
        column.Padding = new RectOffset(40, 44, 30, 36);
        column.ExpandsChildWidth = true;
        column.ChildAlignment = TextAnchor.MiddleCenter;

        Write(panel, "Welcome to <b>Talloway</b>, where every <i>single</i> day is a <color=#e08000>play day</color>!", LATIN);
        Write(panel, "ようこそ、あそぼう！", JAPANESE);
        Write(panel, "\uFE8E\uFEE8\uFE91 \uFE8E\uFE92\uFEA3\uFEAE\uFEE3 \uFE8E\uFEF3", ARABIC); // each letter as it is drawn
        Write(panel, "Привет 안녕하세요 欢迎 歡迎 םולש", "#505050");
        Write(panel, "<size=14>Small print is still sharp: 0123456789, $1.25</size>", "#505050");

        // Beside the panel, a button within a ring. Each tap fills the ring further.
        Image ring = Add<Image>(canvas, new Rect(620, 440, 134, 134));
        ring.Sprite = Pictures.Ui.ResetRing;
        ring.Type = ImageType.Filled;
        ring.FillAmount = 0.7f;
        Image face = Add<Image>(ring, new Rect(17, 14, 102, 105));
        face.Sprite = Pictures.Ui.ButtonYes;
        face.GameObject.AddComponent<Button>().Clicked.AddListener(() => ring.FillAmount += 0.1f);
    }

    private static void AddStrip(Canvas canvas)
    {
        Image back = Add<Image>(canvas, new Rect(0, 0, 800, 180));
        back.Sprite = Pictures.Ui.StripPanel;
        back.Type = ImageType.Sliced;
        back.RectTransform.AnchorMax = Vector2.UnitX;
        back.RectTransform.SizeDelta = new Vector2(0, 180);
        back.RectTransform.AnchoredPosition = new Vector2(0, 90);

        ScrollView view = Add<ScrollView>(back);
        view.Viewport.Stretch();
        view.Viewport.OffsetMin = new Vector2(40, 10);
        view.Viewport.OffsetMax = new Vector2(-40, -30);
        view.GameObject.AddComponent<RectMask>();

        HorizontalLayoutGroup row = Add<HorizontalLayoutGroup>(view, new Rect(0, 0, 0, 140));
        row.Spacing = 10;
        row.ControlsChildWidth = false;
        row.ControlsChildHeight = false;
        view.Content = row.RectTransform;
        view.ScrollsVertically = false;
        row.RectTransform.Pivot = new Vector2(0, 0.5f);
        row.GameObject.AddComponent<SizeFitter>().FitsWidth = true;
        for (int i = 0; i < 20; i++) AddCard(row, i);
    }

    /// <summary>Adds a card with its number. The eleventh is marked.</summary>
    private static void AddCard(Component row, int index)
    {
        Image card = Add<Image>(row, new Rect(0, 0, 130, 140));
        card.Sprite = Pictures.Named($"ui/strip-frame-{index % 6 + 1}");
        card.Type = ImageType.Sliced;
        Text number = Add<Text>(card, new Rect(15, 20, 100, 100));
        number.Value = $"{index + 1}";
        number.Color = Color.Black;
        number.Settings = new FontSettings { Alignment = TextAnchor.MiddleCenter, BestFit = true, MaxSize = 100 };
        if (index == 10) Add<Image>(card, new Rect(20, 40, 90, 60)).Color = Color.Magenta;
    }

    private static void Write(Component panel, string value, string color)
    {
        Text text = Add<Text>(panel);
        text.Value = value;
        text.Color = Color.Hex(Convert.ToInt32(color[1..], 16));
        text.Settings.Alignment = TextAnchor.MiddleCenter;
    }

    /// <param name="area">Pixels from the parent's lower left corner.</param>
    private static T Add<T>(Component parent, Rect area = default) where T : Component
    {
        RectTransform rectangle = new GameObject(typeof(T).Name, parent.Transform).AddComponent<RectTransform>();
        rectangle.AnchorMin = Vector2.Zero;
        rectangle.AnchorMax = Vector2.Zero;
        rectangle.OffsetMin = area.Min;
        rectangle.OffsetMax = area.Max;
        return rectangle.GameObject.AddComponent<T>();
    }
}
