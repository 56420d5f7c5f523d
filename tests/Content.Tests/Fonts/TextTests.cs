namespace Content.Tests;

/// <summary>Tests how the engine lays out texts. They are here, and not with the engine's tests, because they need a real font.</summary>
public class TextTests : GameTest
{
    private readonly RecordingGraphics _card = new();
    private readonly Canvas _canvas;

    public TextTests()
    {
        StartGame(new GameSetup { Graphics = _card, Assets = [Fonts.Regular] });
        _canvas = new GameObject("Canvas").AddComponent<Canvas>();
        _canvas.Mode = CanvasMode.Overlay;
    }

    [Theory]
    [InlineData("one two three", 400, 1)]
    [InlineData("one two three", 130, 2)]
    [InlineData("one two three", 90, 3)]
    [InlineData("one\n\ntwo", 400, 3)]
    [InlineData("mmmmmm", 100, 2)]
    [InlineData("あいうえおかきくけこ", 130, 3)]
    [InlineData("あいう。えお。", 100, 3)] // a full stop takes the letter before it along to the next line
    public void Lines_wrap_inside_the_box(string value, float width, int lines)
    {
        Text text = Write(value, width, 400);

        const float OVERHANG = 2; // pixels that a slanting letter may stick out
        Assert.Equal(lines, text.LineCount);
        Assert.InRange(MeasureInk().Max.X, 0, text.RectTransform.WorldRect.Max.X + OVERHANG);
    }

    [Fact]
    public void Text_that_reads_from_the_right_fills_its_first_line_from_its_end()
    {
        // The letters are stored from left to right, so the first word that is read, which is not red, comes last.
        Text text = Write("<color=red>םלוע</color> םולש", 90, 400);

        ILookup<bool, float> heightsByIsRed = Draw().ToLookup(quad => quad.Color.G == 0, quad => quad.Area.Center.Y);
        Assert.Equal(2, text.LineCount);
        Assert.True(heightsByIsRed[true].Max() < heightsByIsRed[false].Min());
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, 0, 1)]
    [InlineData(TextAnchor.MiddleCenter, 0.5f, 0.5f)]
    [InlineData(TextAnchor.LowerRight, 1, 0)]
    public void Text_stands_at_its_anchor(TextAnchor anchor, float shareOfWidth, float shareOfHeight)
    {
        Text text = Write("HELLO", 400, 300);
        text.Settings.Alignment = anchor;
        Vector2 share = new(shareOfWidth, shareOfHeight);
        Vector2 pointOfBox = text.RectTransform.WorldRect.Min + share * text.RectTransform.Size;
        AssertNear(pointOfBox, PointOfInk(), within: 11); // a line is higher than its capitals

        text.Settings.AlignsByGeometry = true;
        AssertNear(pointOfBox, PointOfInk(), within: 3);

        Vector2 PointOfInk() => MeasureInk().Min + share * MeasureInk().Size;
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_cuts_no_word_and_loses_no_line()
    {
        const float WIDTH = 200;
        Text text = Write("Geburtstagsgeschenk auspacken", WIDTH, 120);
        text.Settings.BestFit = true;
        text.Settings.MaxSize = 100;
        int best = text.ShownSize;
        Assert.Equal(2, text.LineCount);

        // At that size the longest word just fits, and at the next one it doesn't.
        text.Settings.BestFit = false;
        text.Settings.Size = best;
        text.Value = "Geburtstagsgeschenk";
        Assert.True(text.PreferredWidth <= WIDTH);
        text.Settings.Size++;
        Assert.True(text.PreferredWidth > WIDTH);
    }

    [Fact]
    public void Truncating_drops_whole_lines_but_never_the_first()
    {
        Text text = Write("a\nb\nc", 100, 90); // with room for two of the three lines, each 40 high
        Assert.Equal(2, Draw().Count);
        Assert.Equal(120, text.PreferredHeight);

        text.RectTransform.Size = new Vector2(100, 5);
        Assert.Single(Draw());

        text.Settings.VerticalOverflow = VerticalOverflow.Overflow;
        Assert.Equal(3, Draw().Count);
    }

    [Fact]
    public void Known_tags_change_letters_and_all_others_are_shown()
    {
        Text text = Write("l<b>l</b><i>l</i><size=64>l</size><color=#ff000080>l</color>l<x></b>", 900, 200);

        const string UNKNOWN_TAGS = "<x></b>"; // the last one ends nothing
        List<RecordedQuad> letters = Draw();
        Assert.Equal(6 + UNKNOWN_TAGS.Length, letters.Count);
        RecordedQuad plain = letters[0];
        RecordedQuad bold = letters[1];
        RecordedQuad italic = letters[2];
        RecordedQuad large = letters[3];
        RecordedQuad red = letters[4];
        RecordedQuad plainAgain = letters[5];
        Assert.True(bold.Area.Width > plain.Area.Width && italic.Area.Width > plain.Area.Width);
        Assert.True(large.Area.Height > plain.Area.Height * 1.8f);
        Assert.Equal(new ByteColor(255, 0, 0, 128), red.Color);
        Assert.Equal(plain.Color, plainAgain.Color);

        text.Value = "<b>l</b>";
        text.Settings.RichText = false;
        Assert.Equal(text.Value.Length, Draw().Count);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(5040, 2160)]
    public void Letters_have_about_one_texel_for_each_pixel_of_the_window(int width, int height)
    {
        _canvas.GameObject.AddComponent<CanvasScaler>();
        Write("H", 100, 100);
        Screen.Resize(width, height);

        RecordedQuad letter = Assert.Single(Draw());
        float texels = letter.UvArea.Height * letter.Texture.Height;
        Assert.InRange(texels / letter.Area.Height, 0.99f, 1.2f);
        Assert.Contains(letter.Texture.Levels, pixel => pixel.A == 255);
    }

    [Fact]
    public void Text_in_the_world_is_measured_before_it_is_drawn_and_mirrors_with_its_object()
    {
        new GameObject("Camera").AddComponent<Camera>().Transform.Z = -10;
        TextMesh sign = new GameObject("Sign").AddComponent<TextMesh>();
        sign.Text = "12:30";
        sign.FontSize = 80;
        sign.Anchor = TextAnchor.MiddleLeft;

        Bounds bounds = sign.GetComponent<MeshRenderer>()!.Bounds;
        AssertNear(new Vector2(0, -0.5f), bounds.Min.XY());
        Assert.Equal(bounds.Max.X, MeasureInk().Max.X, tolerance: 0.1f);

        sign.Transform.LocalScale = new Vector3(-1, 1, 0);
        Assert.Equal(-bounds.Max.X, MeasureInk().Min.X, tolerance: 0.1f);
    }

    [Fact]
    public void A_label_that_is_as_large_as_its_text_allocates_nothing_at_rest()
    {
        Text text = Write("Hello <b>世界</b>", 10, 10);
        SizeFitter fitter = text.GameObject.AddComponent<SizeFitter>();
        fitter.FitsWidth = fitter.FitsHeight = true;
        _card.IsRecording = false; // the record itself would allocate
        Tick(3);

        Assert.Equal(1, text.LineCount);
        AssertAllocatesNothing(() => Tick(10));
    }

    /// <summary>Adds a text in a box of that many pixels.</summary>
    private Text Write(string value, float width, float height)
    {
        Text text = new GameObject("Text", _canvas.Transform).AddComponent<Text>();
        text.Value = value;
        text.RectTransform.Size = new Vector2(width, height);
        return text;
    }

    /// <summary>Draws one frame, and returns its letters.</summary>
    private List<RecordedQuad> Draw()
    {
        _card.Forget();
        Tick();
        return _card.Quads;
    }

    /// <summary>Draws one frame, and returns the box around all letters.</summary>
    private Rect MeasureInk()
    {
        List<Rect> areas = [.. Draw().Select(quad => quad.Area)];
        return Rect.FromCorners(areas.Select(a => a.Min).Aggregate(Vector2.Min), areas.Select(a => a.Max).Aggregate(Vector2.Max));
    }
}
