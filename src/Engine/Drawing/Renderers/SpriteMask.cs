namespace Engine;

/// <summary>
/// An unseen shape that sprites can show inside or outside of. It reaches those in its own sorting group, or all when it is
/// in none.
/// </summary>
public class SpriteMask : Renderer
{
    [Saved] private Sprite? _sprite;
    [Saved] private float _alphaCutoff = 0.5f;
    [Saved] private bool _hasCustomRange;
    [Saved] private int _frontSortingLayerId;
    [Saved] private int _frontSortingOrder;
    [Saved] private int _backSortingLayerId;
    [Saved] private int _backSortingOrder;

    public Sprite? Sprite { get => _sprite; set => _sprite = value; }

    /// <summary>The shape is where the sprite is at least this opaque.</summary>
    public float AlphaCutoff { get => _alphaCutoff; set => _alphaCutoff = value; }

    /// <summary>Whether it reaches only what sorts after the back, up to and including the front.</summary>
    public bool HasCustomRange { get => _hasCustomRange; set => _hasCustomRange = value; }

    public int FrontSortingLayerId { get => _frontSortingLayerId; set => _frontSortingLayerId = value; }

    public int FrontSortingOrder { get => _frontSortingOrder; set => _frontSortingOrder = value; }

    public int BackSortingLayerId { get => _backSortingLayerId; set => _backSortingLayerId = value; }

    public int BackSortingOrder { get => _backSortingOrder; set => _backSortingOrder = value; }

    public override Bounds Bounds => new WorldQuad(Transform.LocalToWorld, _sprite == null ? default : _sprite.Area).Bounds;

    internal bool AppliesTo(DrawEntry masked)
    {
        // Within the mask's own group, a sprite in a deeper one sorts as that group does.
        DrawEntry peer = masked;
        while (peer.List != Entry!.List)
        {
            if (peer.List?.Group is not { } outer) return false;
            peer = outer;
        }

        return !_hasCustomRange
            || (peer.Rank > DrawEntry.RankOf(_backSortingLayerId, _backSortingOrder)
                && peer.Rank <= DrawEntry.RankOf(_frontSortingLayerId, _frontSortingOrder));
    }

    internal void DrawShape(GeometrySink sink)
    {
        if (_sprite != null) sink.AddSprite(_sprite, Transform.LocalToWorld, _sprite.Area, new Color(1, 1, 1, _alphaCutoff));
    }

    protected override void Draw(GeometrySink sink) { }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Masks.Add(this);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Masks.Remove(this);
    }
}
