namespace Engine;

/// <summary>Writing in a rectangle of the interface.</summary>
public class Text : Graphic, ILayoutContent
{
    public FontSettings Settings = new();

    /// <summary>What it says.</summary>
    public string Value = "";

    private readonly TextLayout _shown = new();
    private TextLayout? _unwrapped;
    private TextLayout? _untruncated;

    /// <summary>The font size that it is drawn in, which best fit may have chosen.</summary>
    public int ShownSize => Arranged.FontSize;

    public int LineCount => Arranged.LineCount;

    /// <summary>The width at which no line would wrap.</summary>
    public float PreferredWidth => Measure(ref _unwrapped, float.MaxValue).X;

    /// <summary>The height that all its lines take at the present width.</summary>
    public float PreferredHeight => Measure(ref _untruncated, RectTransform.Size.X).Y;

    private TextLayout Arranged => _shown.Arrange(Value, Settings.FormatFor(RectTransform.Size));

    float ILayoutContent.PreferredSize(Axis axis) => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight;

    protected override void Draw(GeometrySink sink, Rect area, Color color) =>
        sink.AddText(Arranged, Matrix4x4.CreateTranslation(area.Min.X, area.Max.Y, 0) * Transform.LocalToWorld, color);

    private Vector2 Measure(ref TextLayout? layout, float width)
    {
        TextFormat format = Settings.FormatFor(new Vector2(width, 0)) with { Truncates = false, BestFit = null };
        return (layout ??= new TextLayout()).Arrange(Value, format).Block.Size;
    }
}
