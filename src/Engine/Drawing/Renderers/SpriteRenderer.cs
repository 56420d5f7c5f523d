namespace Engine;

/// <summary>Shows a sprite in a colour, in its own size or fitted to another one (<see cref="DrawMode"/>).</summary>
public sealed class SpriteRenderer : Renderer, ITinted
{
    private const float OPAQUE_ALPHA = 0.5f; // with more, the sprite hides what is behind it

    [Saved] private Sprite? _sprite;
    [Saved] private Color _color = Color.White;
    [Saved] private bool _flipX;
    [Saved] private bool _flipY;
    [Saved] private SpriteDrawMode _drawMode;
    [Saved] private Vector2 _size; // counts only if the next field is true
    [Saved] private bool _hasSize;
    [Saved] private MaskInteraction _maskInteraction;

    // Where the sprite lies in the world. As most sprites stand still, this is computed only when the transform or a setting has changed.
    private WorldQuad _quad;
    private float _pixelSize;
    private int _poseVersion; // of the transform for which it was computed
    private bool _isQuadValid; // false if a setting has changed since

    public Sprite? Sprite { get => _sprite; set => SetAndForgetQuad(ref _sprite, value); }

    /// <summary>The colour that the sprite is multiplied by. Values beyond 0 to 1 are kept, and clamped only for drawing.</summary>
    public Color Color { get => _color; set => _color = value; }

    public bool FlipX { get => _flipX; set => SetAndForgetQuad(ref _flipX, value); }

    public bool FlipY { get => _flipY; set => SetAndForgetQuad(ref _flipY, value); }

    public SpriteDrawMode DrawMode { get => _drawMode; set => SetAndForgetQuad(ref _drawMode, value); }

    /// <summary>
    /// The size of a sliced or tiled sprite, in the object's own units. Until it is set, this is the sprite's own size.
    /// </summary>
    public Vector2 Size
    {
        get
        {
            if (_hasSize) return _size;
            return _sprite == null ? Vector2.One : new Vector2(_sprite.Area.Width, _sprite.Area.Height);
        }
        set
        {
            _size = value;
            _hasSize = true;
            _isQuadValid = false;
        }
    }

    /// <summary>Whether the sprite shows only inside or only outside of the sprite masks that apply to it.</summary>
    public MaskInteraction MaskInteraction { get => _maskInteraction; set => _maskInteraction = value; }

    public override Bounds Bounds
    {
        get
        {
            UpdateQuad();
            return _quad.Bounds;
        }
    }

    /// <summary>How much of the world the picture covers, in square units, without the clear parts of its rectangle.</summary>
    public float SolidArea => _sprite == null || !IsEnabled ? 0 : Bounds.Size.X * Bounds.Size.Y * _sprite.Texture.SolidShare;

    internal override MaskInteraction Masking => _maskInteraction;

    /// <summary>How long a side of one of the texture's pixels is, in units of the world.</summary>
    internal float PixelSize
    {
        get
        {
            UpdateQuad();
            return _pixelSize;
        }
    }

    /// <summary>What the sprite covers, in the object's own units, before it is flipped.</summary>
    private Rect LocalArea
    {
        get
        {
            if (_sprite == null) return default;
            Rect own = _sprite.Area;
            if (_drawMode == SpriteDrawMode.Simple || !_hasSize || own.Width == 0 || own.Height == 0) return own;

            // The pivot stays at the same share of the width and the height.
            float left = own.X / own.Width * _size.X;
            float bottom = own.Y / own.Height * _size.Y;
            return new Rect(left, bottom, _size.X, _size.Y);
        }
    }

    private Matrix4x4 FlippedLocalToWorld => _flipX || _flipY
        ? Matrix4x4.CreateScale(_flipX ? -1 : 1, _flipY ? -1 : 1, 1) * Transform.LocalToWorld
        : Transform.LocalToWorld;

    /// <summary>Whether the picture shows something near a point of the world, exactly enough for a finger.</summary>
    public bool IsSolidAt(Vector2 worldPoint) => FindPointOfSprite(worldPoint) is { } point && _sprite!.IsSolidAt(point);

    /// <summary>Whether the picture hides what is behind a point of the world. Glass does not.</summary>
    public bool IsOpaqueAt(Vector2 worldPoint) =>
        _color.A > OPAQUE_ALPHA && FindPointOfSprite(worldPoint) is { } point && _sprite!.IsOpaqueAt(point);

    internal override bool IsInside(in Frustum view)
    {
        UpdateQuad();
        return view.Overlaps(_quad.Min, _quad.Max) && _sprite != null;
    }

    protected override void Draw(GeometrySink sink)
    {
        // IsInside was called just before. So there is a sprite, and its quad is up to date.
        Sprite sprite = _sprite!;
        Color color = _color * MaterialTint;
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

    /// <summary>
    /// Returns which point of the sprite is shown at a point of the world, from (0, 0) in its lower left to (1, 1); null if none is.
    /// </summary>
    private Vector2? FindPointOfSprite(Vector2 worldPoint)
    {
        if (_sprite == null || !IsEnabled || _color.A <= 0) return null;
        Rect area = LocalArea;
        var flip = new Vector2(_flipX ? -1 : 1, _flipY ? -1 : 1);
        Vector2 local = Transform.ToLocal(worldPoint) * flip;
        return area.Contains(local) ? (local - area.Min) / area.Size : null;
    }

    /// <summary>Changes a setting on which the quad depends.</summary>
    private void SetAndForgetQuad<T>(ref T setting, T value)
    {
        setting = value;
        _isQuadValid = false;
    }

    private void UpdateQuad()
    {
        int version = Transform.Version;
        if (!_isQuadValid || version != _poseVersion) ComputeQuad(version);
    }

    private void ComputeQuad(int version)
    {
        _isQuadValid = true;
        _poseVersion = version;

        Matrix4x4 localToWorld = FlippedLocalToWorld;
        _quad = new WorldQuad(localToWorld, LocalArea);
        _pixelSize = _sprite is null ? 0 : GeometrySink.LongerSide(localToWorld, Vector2.One) / _sprite.PixelsPerUnit;
    }
}

/// <summary>How a sprite is fitted to the size that it is given. The numbers are saved.</summary>
public enum SpriteDrawMode
{
    /// <summary>The sprite has its own size.</summary>
    Simple = 0,

    /// <summary>The borders keep their size and the middle stretches.</summary>
    Sliced = 1,

    /// <summary>The borders keep their size and the middle repeats, from the lower left.</summary>
    Tiled = 2,
}

/// <summary>Where a sprite shows if sprite masks apply to it. The numbers are saved.</summary>
public enum MaskInteraction
{
    /// <summary>It shows everywhere.</summary>
    None = 0,

    /// <summary>It shows only inside the masks.</summary>
    Inside = 1,

    /// <summary>It shows only outside the masks.</summary>
    Outside = 2,
}
