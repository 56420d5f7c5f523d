using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Shows something in the world, at its place in the order of drawing. Its switch does not hide children.</summary>
public abstract partial class Renderer : SwitchableComponent
{
    [Saved] private int _sortingLayerId;
    [Saved] private int _sortingOrder;
    [Saved] private Material? _material = Material.Default;
    [Saved] private Material?[] _furtherMaterials = [];

    private PropertyBlock? _properties;

    /// <summary>The box around it in the world, right at any time: also while it is off or inside a template.</summary>
    public abstract Bounds Bounds { get; }

    public int SortingLayerId
    {
        get => _sortingLayerId;
        set
        {
            _sortingLayerId = value;
            Entry?.SortingLayerId = value;
        }
    }

    public string SortingLayerName
    {
        get => SortingLayers.NameOf(_sortingLayerId);
        set => SortingLayerId = SortingLayers.IdOf(value);
    }

    /// <summary>Higher is further in front, within the layer.</summary>
    public int SortingOrder
    {
        get => _sortingOrder;
        set
        {
            _sortingOrder = value;
            Entry?.SortingOrder = value;
        }
    }

    /// <summary>With none it draws as with the default one.</summary>
    public Material? SharedMaterial { get => _material; set => _material = value; }

    /// <summary>A copy of the list. Only the first one draws.</summary>
    public Material?[] SharedMaterials
    {
        get => [_material, .. _furtherMaterials];
        set => (_material, _furtherMaterials) = value is [var first, .. var rest] ? (first, rest) : (null, []);
    }

    /// <summary>Whether a camera had it in view in the last frame.</summary>
    public bool IsVisible { get; internal set; }

    internal DrawEntry? Entry { get; private set; }

    internal bool WasSeen { get; set; }

    internal virtual MaskInteraction Masking => MaskInteraction.None;

    /// <summary>The colour that the material, or the property block in its place, multiplies everything by.</summary>
    protected Color MaterialTint
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (_properties?.GetColor(_material is null ? Shader.COLOR : _material.Shader.ColorProperty) is { } own) return own;
            return _material is null ? Color.White : _material.Color;
        }
    }

    protected Texture? MaterialTexture => _properties?.MainTexture ?? _material?.MainTexture;

    protected BlendMode MaterialBlend => _material is null ? BlendMode.Alpha : _material.Shader.Blend;

    /// <summary>Whether it is drawn over the group that the thing is in. What is in that group itself is not.</summary>
    public bool IsDrawnOver(Component thing) => Entry is { } own && DrawOrder.IsDrawnOver(own, thing.Transform);

    /// <summary>Fills the caller's block with this renderer's own values.</summary>
    public void GetPropertyBlock(PropertyBlock block) => block.CopyFrom(_properties);

    /// <summary>Takes a copy of the block's values; null drops them.</summary>
    public void SetPropertyBlock(PropertyBlock? block) => (_properties ??= new PropertyBlock()).CopyFrom(block);

    internal virtual bool IsInside(in Frustum view) => view.Overlaps(Bounds);

    internal void DrawInto(GeometrySink sink) => Draw(sink);

    /// <summary>Adds its quads in world space. Called only while a camera has its <see cref="Bounds"/> in view.</summary>
    protected abstract void Draw(GeometrySink sink);

    protected override void WhenEnabled()
    {
        Entry ??= new DrawEntry(this);
        Entry.SortingLayerId = _sortingLayerId;
        Entry.SortingOrder = _sortingOrder;
        Entry.Join();
    }

    protected override void WhenDisabled()
    {
        Entry?.Leave();
        Visibility.AddSwitchedOff(this);
    }
}
