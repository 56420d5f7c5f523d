namespace Content.Tests;

/// <summary>The engine's texts, which need real letters.</summary>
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

        Assert.Equal(lines, text.LineCount);
        Assert.InRange(Ink().Max.X, 0, text.RectTransform.WorldRect.Max.X + 2);
    }

    [Fact]
    public void Text_that_reads_from_the_right_fills_its_first_line_from_its_end()
    {
        Text text = Write("<color=red>םלוע</color> םולש", 90, 400);

        var words = Draw().ToLookup(quad => quad.Color.G == 0, quad => quad.Area.Center.Y);
        Assert.Equal(2, text.LineCount);
        Assert.True(words[true].Max() < words[false].Min());
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, 0, 1)]
    [InlineData(TextAnchor.MiddleCenter, 0.5f, 0.5f)]
    [InlineData(TextAnchor.LowerRight, 1, 0)]
    public void Text_stands_at_its_anchor(TextAnchor anchor, float x, float y)
    {
        Text text = Write("HELLO", 400, 300);
        text.Settings.Alignment = anchor;
        Vector2 share = new(x, y);
        Vector2 wanted = text.RectTransform.WorldRect.Min + share * text.RectTransform.Size;
        AssertNear(wanted, Ink().Min + share * Ink().Size, within: 11);

        text.Settings.AlignsByGeometry = true;
        AssertNear(wanted, Ink().Min + share * Ink().Size, within: 3);
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_cuts_no_word_and_loses_no_line()
    {
        Text text = Write("Geburtstagsgeschenk auspacken", 200, 120);
        text.Settings.BestFit = true;
        text.Settings.MaxSize = 100;
        int best = text.ShownSize;
        Assert.Equal(2, text.LineCount);

        text.Settings.BestFit = false;
        text.Settings.Size = best;
        text.Value = "Geburtstagsgeschenk";
        Assert.True(text.PreferredWidth <= 200);
        text.Settings.Size++;
        Assert.True(text.PreferredWidth > 200);
    }

    [Fact]
    public void Truncating_drops_whole_lines_but_never_the_first()
    {
        Text text = Write("a\nb\nc", 100, 90);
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

        List<RecordedQuad> letters = Draw();
        Assert.Equal(6 + "<x></b>".Length, letters.Count);
        Assert.True(letters[1].Area.Width > letters[0].Area.Width && letters[2].Area.Width > letters[0].Area.Width);
        Assert.True(letters[3].Area.Height > letters[0].Area.Height * 1.8f);
        Assert.Equal(new ByteColor(255, 0, 0, 128), letters[4].Color);
        Assert.Equal(letters[0].Color, letters[5].Color);

        text.Value = "<b>l</b>";
        text.Settings.RichText = false;
        Assert.Equal(8, Draw().Count);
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
        Assert.InRange(letter.UvArea.Height * letter.Texture.Height / letter.Area.Height, 0.99f, 1.2f);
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
        Assert.Equal(bounds.Max.X, Ink().Max.X, tolerance: 0.1f);

        sign.Transform.LocalScale = new Vector3(-1, 1, 0);
        Assert.Equal(-bounds.Max.X, Ink().Min.X, tolerance: 0.1f);
    }

    [Fact]
    public void A_label_that_is_as_large_as_its_text_allocates_nothing_at_rest()
    {
        Text text = Write("Hello <b>世界</b>", 10, 10);
        SizeFitter fitter = text.GameObject.AddComponent<SizeFitter>();
        fitter.FitsWidth = fitter.FitsHeight = true;
        _card.IsRecording = false;
        Tick(3);

        Assert.Equal(1, text.LineCount);
        Assert.Equal(0, BytesAllocatedBy(() => Tick(10)));
    }

    private Text Write(string value, float width, float height)
    {
        Text text = new GameObject("Text", _canvas.Transform).AddComponent<Text>();
        text.Value = value;
        text.RectTransform.Size = new Vector2(width, height);
        return text;
    }

    private List<RecordedQuad> Draw()
    {
        _card.Forget();
        Tick();
        return _card.Quads;
    }

    private Rect Ink()
    {
        List<Rect> areas = [.. Draw().Select(quad => quad.Area)];
        return Rect.FromCorners(areas.Select(a => a.Min).Aggregate(Vector2.Min), areas.Select(a => a.Max).Aggregate(Vector2.Max));
    }
}
