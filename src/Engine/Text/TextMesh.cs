namespace Engine;

/// <summary>
/// A text in the room, such as the digits of a clock. The mesh renderer on the same object draws it, and decides what it lies in front of.
/// </summary>
[Requires(typeof(MeshRenderer))]
public sealed class TextMesh : Component, IMeshSource, ITinted
{
    private const float PIXELS_PER_UNIT = 100;

    private readonly TextLayout _layout = new();

    [field: Saved]
    public string Text { get; set; } = "";

    /// <summary>How much further from the viewer the text lies than the object, in the object's own units.</summary>
    public float OffsetZ;

    /// <summary>Multiplies the size of the whole text. A larger <see cref="FontSize"/> has the same effect.</summary>
    public float CharacterSize = 1;
    public float LineSpacing = 1;

    /// <summary>The point of the text that lies at the object's position.</summary>
    public TextAnchor Anchor;

    /// <summary>How shorter lines are lined up with the longest one.</summary>
    public TextAlignment Alignment;

    /// <summary>The width of a tab character, in blanks.</summary>
    public float TabSize = 4;

    /// <summary>The size of the letters in pixels, which become units by <see cref="PIXELS_PER_UNIT"/>.</summary>
    public int FontSize = 40;
    public FontStyle FontStyle;

    /// <summary>Whether the tags b, i, color and size change letters.</summary>
    public bool RichText = true;

    /// <summary>Null for the game's default font.</summary>
    public Font? Font;

    [field: Saved]
    public Color Color { get; set; } = Color.White;

    public Bounds LocalBounds
    {
        get
        {
            Rect block = Arrange().Block;
            return new Bounds(new Vector3(block.Center * Scale, OffsetZ), new Vector3(block.Size * Math.Abs(Scale), 0));
        }
    }

    private float Scale => CharacterSize / PIXELS_PER_UNIT;

    void IMeshSource.Draw(GeometrySink sink, in Matrix4x4 localToWorld, Color tint)
    {
        Matrix4x4 boxToLocal = Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateTranslation(0, 0, OffsetZ);
        sink.AddText(Arrange(), boxToLocal * localToWorld, Color * tint);
    }

    private TextLayout Arrange() => _layout.Arrange(Text, new TextFormat(Font, FontSize, FontStyle, RichText, LineSpacing)
    {
        Anchor = Anchor,
        Alignment = Alignment,
        TabSize = TabSize,
    });
}
