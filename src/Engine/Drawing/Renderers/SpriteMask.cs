namespace Engine;

/// <summary>
/// An invisible shape. Sprites show only inside or only outside of it, if their <see cref="SpriteRenderer.MaskInteraction"/> says so.
/// It applies to all sprites in its sorting group; and outside of any group, to all sprites of the scene.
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

    /// <summary>The alpha from which on a point of the sprite belongs to the shape.</summary>
    public float AlphaCutoff { get => _alphaCutoff; set => _alphaCutoff = value; }

    /// <summary>
    /// Whether the mask applies only to sprites within a range of the drawing order: in front of the back layer and order, up to and
    /// including the front layer and order.
    /// </summary>
    public bool HasCustomRange { get => _hasCustomRange; set => _hasCustomRange = value; }

    public int FrontSortingLayerId { get => _frontSortingLayerId; set => _frontSortingLayerId = value; }

    public int FrontSortingOrder { get => _frontSortingOrder; set => _frontSortingOrder = value; }

    public int BackSortingLayerId { get => _backSortingLayerId; set => _backSortingLayerId = value; }

    public int BackSortingOrder { get => _backSortingOrder; set => _backSortingOrder = value; }

    public override Bounds Bounds => new WorldQuad(Transform.LocalToWorld, _sprite == null ? default : _sprite.Area).Bounds;

    /// <summary>Whether the mask can cut what an entry draws. Ask this only while the mask is enabled.</summary>
    internal bool AppliesTo(DrawEntry masked)
    {
        // Goes from the entry out through the groups around it, until one lies in the same list as this mask. That group's place in the
        // list then counts for everything inside it.
        DrawEntry peer = masked;
        while (peer.List != Entry!.List)
        {
            if (peer.List?.Group is not { } outer) return false;
            peer = outer;
        }

        if (!_hasCustomRange) return true;
        long back = DrawEntry.RankOf(_backSortingLayerId, _backSortingOrder);
        long front = DrawEntry.RankOf(_frontSortingLayerId, _frontSortingOrder);
        return peer.Rank > back && peer.Rank <= front;
    }

    /// <summary>Draws the shape for <see cref="Shading.MaskShape"/>, which takes the cutoff from the colour's alpha.</summary>
    internal void DrawShape(GeometrySink sink)
    {
        if (_sprite != null) sink.AddSprite(_sprite, Transform.LocalToWorld, _sprite.Area, new Color(1, 1, 1, _alphaCutoff));
    }

    protected override void Draw(GeometrySink sink) { } // invisible itself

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
