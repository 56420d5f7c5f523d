namespace Engine;

/// <summary>Shows a sprite, tinted: as it is, or sliced or tiled to a size.</summary>
public sealed class SpriteRenderer : Renderer, ITinted
{
    [Saved] private Sprite? _sprite;
    [Saved] private Color _color = Color.White;
    [Saved] private bool _flipX;
    [Saved] private bool _flipY;
    [Saved] private SpriteDrawMode _drawMode;
    [Saved] private Vector2 _size;
    [Saved] private bool _hasSize;
    [Saved] private MaskInteraction _maskInteraction;

    // Most sprites stand still, so their place in the world is kept until the pose or the shape changes.
    private WorldQuad _quad;
    private float _pixelSize;
    private int _poseVersion;
    private bool _isPlaced;

    public Sprite? Sprite { get => _sprite; set => Reshape(ref _sprite, value); }

    /// <summary>Kept as given; clamped only when drawn.</summary>
    public Color Color { get => _color; set => _color = value; }

    public bool FlipX { get => _flipX; set => Reshape(ref _flipX, value); }

    public bool FlipY { get => _flipY; set => Reshape(ref _flipY, value); }

    public SpriteDrawMode DrawMode { get => _drawMode; set => Reshape(ref _drawMode, value); }

    /// <summary>The size in local units when sliced or tiled; the sprite's own until it is set.</summary>
    public Vector2 Size
    {
        get => _hasSize ? _size : _sprite == null ? Vector2.One : new Vector2(_sprite.Area.Width, _sprite.Area.Height);
        set
        {
            _size = value;
            _hasSize = true;
            _isPlaced = false;
        }
    }

    public MaskInteraction MaskInteraction { get => _maskInteraction; set => _maskInteraction = value; }

    public override Bounds Bounds
    {
        get
        {
            Place();
            return _quad.Bounds;
        }
    }

    internal override MaskInteraction Masking => _maskInteraction;

    /// <summary>The side of one of its texture's pixels, in world units.</summary>
    internal float PixelSize
    {
        get
        {
            Place();
            return _pixelSize;
        }
    }

    private Rect LocalArea
    {
        get
        {
            if (_sprite == null) return default;
            Rect own = _sprite.Area;
            if (_drawMode == SpriteDrawMode.Simple || !_hasSize || own.Width == 0 || own.Height == 0) return own;
            return new Rect(own.X / own.Width * _size.X, own.Y / own.Height * _size.Y, _size.X, _size.Y);
        }
    }

    private Matrix4x4 FlippedLocalToWorld => _flipX || _flipY
        ? Matrix4x4.CreateScale(_flipX ? -1 : 1, _flipY ? -1 : 1, 1) * Transform.LocalToWorld
        : Transform.LocalToWorld;

    /// <summary>Whether something of the picture itself is about that point of the world, not only its box.</summary>
    public bool IsSolidAt(Vector2 worldPoint) => ShareAt(worldPoint) is { } share && _sprite!.IsSolidAt(share);

    /// <summary>Whether it hides what is behind it there. Glass does not.</summary>
    public bool IsOpaqueAt(Vector2 worldPoint) => _color.A > 0.5f && ShareAt(worldPoint) is { } share && _sprite!.IsOpaqueAt(share);

    /// <summary>In square units: how much of the world it covers, without what is clear in its box.</summary>
    public float SolidArea => _sprite == null || !IsEnabled ? 0 : Bounds.Size.X * Bounds.Size.Y * _sprite.Texture.SolidShare;

    internal override bool IsInside(in Frustum view)
    {
        Place();
        return view.Overlaps(_quad.Min, _quad.Max) && _sprite != null;
    }

    protected override void Draw(GeometrySink sink)
    {
        var (sprite, color) = (_sprite!, _color * MaterialTint);
        if (color.A <= 0) return;
        if (_drawMode != SpriteDrawMode.Simple)
        {
            sink.AddSprite(sprite, FlippedLocalToWorld, LocalArea, color, _drawMode, blend: MaterialBlend);
            return;
        }

        sprite.Texture.LazyPicture?.ReportScale(_pixelSize * sink.PixelsPerUnit);
        sink.Use(sprite.Texture, MaterialBlend);
        _quad.Draw(sink, sprite.UvRect, (ByteColor)color);
    }

    // As a fraction of its picture, from the lower left; none beside it.
    private Vector2? ShareAt(Vector2 worldPoint)
    {
        if (_sprite == null || !IsEnabled || _color.A <= 0) return null;
        Rect area = LocalArea;
        Vector2 local = Transform.ToLocal(worldPoint) * new Vector2(_flipX ? -1 : 1, _flipY ? -1 : 1);
        return area.Contains(local) ? (local - area.Min) / area.Size : null;
    }

    private void Reshape<T>(ref T setting, T value)
    {
        setting = value;
        _isPlaced = false;
    }

    private void Place()
    {
        int version = Transform.Version;
        if (!_isPlaced || version != _poseVersion) PlaceAnew(version);
    }

    private void PlaceAnew(int version)
    {
        _isPlaced = true;
        _poseVersion = version;

        Matrix4x4 localToWorld = FlippedLocalToWorld;
        _quad = new WorldQuad(localToWorld, LocalArea);
        _pixelSize = _sprite is null ? 0 : GeometrySink.LongerSide(localToWorld, Vector2.One) / _sprite.PixelsPerUnit;
    }
}

/// <summary>How a sprite fills a size other than its own. The numbers are saved.</summary>
public enum SpriteDrawMode
{
    Simple = 0,

    /// <summary>The borders keep their size and the middle stretches.</summary>
    Sliced = 1,

    /// <summary>The borders keep their size and the middle repeats, from the lower left.</summary>
    Tiled = 2,
}

/// <summary>Where a sprite shows, as to the sprite masks that reach it.</summary>
public enum MaskInteraction
{
    None = 0,
    Inside = 1,
    Outside = 2,
}
