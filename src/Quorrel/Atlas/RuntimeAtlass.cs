namespace Quorrel;

/// <summary>One page that small textures are drawn into, so that many sprites share a texture.</summary>
public sealed class RuntimeAtlass
{
    public const string AtlasTextureName = "RuntimeGeneratedAtlass";

    /// <summary>Clear pixels on every side of a picture, so that filtering never reaches a neighbour.</summary>
    public const int Padding = 2;
    public const int DoublePadding = 2 * Padding;

    private static Material? _material;

    private readonly Texture2D _atlasTexture;
    private readonly RenderTexture _renderTexture;
    private readonly GuillotinePacker _packer;
    private readonly Matrix4x4 _matrix;

    public RuntimeAtlass(int width, int height)
    {
        if (_material == null) _material = new Material(Shader.Find(Shader.ATLAS)!);
        _packer = new GuillotinePacker(width, height);
        _atlasTexture = new Texture2D(width, height) { Name = AtlasTextureName };
        _renderTexture = new RenderTexture(width, height) { Filter = FilterMode.Point };
        _matrix = ImmediateDrawing.PixelProjection(width, height);
    }

    /// <summary>A sprite of the whole texture, which shows from <see cref="Apply"/> on; null if there is no room.</summary>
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
        using (var drawing = ImmediateDrawing.Begin(_renderTexture, _matrix, _material)) drawing.AddTexture(texture, area);

        var sprite = Sprite.Create(_atlasTexture, area, new Vector2(pivotX, pivotY), pixelsPerUnit, border);
        sprite.Name = spriteName;
        return sprite;
    }

    /// <summary>Gives the page its pixels; nothing more can be added.</summary>
    public void Apply()
    {
        _atlasTexture.CopyFrom(_renderTexture);
        Object.DestroyNow(_renderTexture);
    }
}
