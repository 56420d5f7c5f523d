namespace Engine;

/// <summary>Shows a text in a rectangle of the interface.</summary>
public class Text : Graphic, ILayoutContent
{
    public FontSettings Settings = new();

    /// <summary>The text itself.</summary>
    public string Value = "";

    // Each of them works out its lines only when the text or its settings have changed.
    private readonly TextLayout _shownLayout = new();
    private TextLayout? _unwrappedLayout;
    private TextLayout? _untruncatedLayout;

    /// <summary>The font size in which the text is drawn. It differs from that of the settings if these ask for the best fit.</summary>
    public int ShownSize => ShownLayout.FontSize;

    public int LineCount => ShownLayout.LineCount;

    /// <summary>The width at which no line would wrap.</summary>
    public float PreferredWidth => Measure(ref _unwrappedLayout, float.MaxValue).X;

    /// <summary>The height that all lines would take at the present width.</summary>
    public float PreferredHeight => Measure(ref _untruncatedLayout, RectTransform.Size.X).Y;

    private TextLayout ShownLayout => _shownLayout.Arrange(Value, Settings.FormatFor(RectTransform.Size));

    float ILayoutContent.PreferredSize(Axis axis) => axis == Axis.Horizontal ? PreferredWidth : PreferredHeight;

    protected override void Draw(GeometrySink sink, Rect area, Color color)
    {
        var fromUpperLeftCorner = Matrix4x4.CreateTranslation(area.Min.X, area.Max.Y, 0);
        sink.AddText(ShownLayout, fromUpperLeftCorner * Transform.LocalToWorld, color);
    }

    /// <summary>Returns the size of the text at a width, with all its lines and at the size of the settings.</summary>
    private Vector2 Measure(ref TextLayout? layout, float width)
    {
        TextFormat format = Settings.FormatFor(new Vector2(width, 0)) with { Truncates = false, BestFit = null };
        layout ??= new TextLayout();
        return layout.Arrange(Value, format).Block.Size;
    }
}
