namespace Quorrel;

/// <summary>An atlas page: one large texture onto which small textures are drawn, so that many sprites share it.</summary>
public sealed class RuntimeAtlass
{
    public const string AtlasTextureName = "RuntimeGeneratedAtlass";

    /// <summary>The transparent pixels on each side of a texture. Without them, its neighbours would show at its edges.</summary>
    public const int Padding = 2;
    public const int DoublePadding = 2 * Padding;

    private static Material? _material;

    private readonly Texture2D _atlasTexture; // what the sprites show; it gets its pixels in Apply
    private readonly RenderTexture _renderTexture; // what is drawn onto until then
    private readonly GuillotinePacker _packer;
    private readonly Matrix4x4 _pixelProjection;

    public RuntimeAtlass(int width, int height)
    {
        if (_material == null) _material = new Material(Shader.Find(Shader.ATLAS)!);
        _packer = new GuillotinePacker(width, height);
        _atlasTexture = new Texture2D(width, height) { Name = AtlasTextureName };
        _renderTexture = new RenderTexture(width, height) { Filter = FilterMode.Point };
        _pixelProjection = ImmediateDrawing.PixelProjection(width, height);
    }

    /// <summary>Draws a texture onto the page, and creates a sprite for it. The sprite can be seen after <see cref="Apply"/>.</summary>
    /// <returns>None if there is not enough room.</returns>
    public Sprite? TryAddToAtlass(
        Texture2D texture, string spriteName, float pivotX, float pivotY, float pixelsPerUnit, Vector4 border)
    {
        IntRect place = _packer.Insert(
            texture.Width + DoublePadding,
            texture.Height + DoublePadding,
            FreeRectChoiceHeuristic.RectBestAreaFit,
            GuillotineSplitHeuristic.SplitMinimizeArea);
        if (place.Height == 0) return null;

        var area = new Rect(place.X + Padding, place.Y + Padding, texture.Width, texture.Height);
        using (var drawing = ImmediateDrawing.Begin(_renderTexture, _pixelProjection, _material)) drawing.AddTexture(texture, area);

        var sprite = Sprite.Create(_atlasTexture, area, new Vector2(pivotX, pivotY), pixelsPerUnit, border);
        sprite.Name = spriteName;
        return sprite;
    }

    /// <summary>Finishes the page. Nothing can be added to it afterwards.</summary>
    public void Apply()
    {
        _atlasTexture.CopyFrom(_renderTexture);
        Object.DestroyNow(_renderTexture);
    }
}
