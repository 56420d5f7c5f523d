using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Shows something in the world. The sorting layer, the order within it, and then the depth decide what is drawn over what. Switching
/// a renderer off hides only what it draws itself, and not the objects below.
/// </summary>
public abstract partial class Renderer : SwitchableComponent
{
    [Saved] private int _sortingLayerId;
    [Saved] private int _sortingOrder;
    [Saved] private Material? _material = Material.Default;
    [Saved] private Material?[] _furtherMaterials = [];

    private PropertyBlock? _properties; // what replaces the material's values, if anything does

    /// <summary>The box around what is shown, in the world. Correct also while the renderer is off, and in templates.</summary>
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

    /// <summary>The order within the sorting layer. Higher is further in front.</summary>
    public int SortingOrder
    {
        get => _sortingOrder;
        set
        {
            _sortingOrder = value;
            Entry?.SortingOrder = value;
        }
    }

    /// <summary>The material, which other renderers may share. With none, the renderer draws as with the default one.</summary>
    public Material? SharedMaterial { get => _material; set => _material = value; }

    /// <summary>A copy of the list of materials. Only the first is used for drawing; the others are just kept.</summary>
    public Material?[] SharedMaterials
    {
        get => [_material, .. _furtherMaterials];
        set
        {
            _material = value.Length > 0 ? value[0] : null;
            _furtherMaterials = value.Length > 1 ? value[1..] : [];
        }
    }

    /// <summary>Whether a camera had it in view in the last frame.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>The renderer's place in the order of drawing; null until it is first switched on.</summary>
    internal DrawEntry? Entry { get; private set; }

    /// <summary>Whether a camera has it in view in the current frame. <see cref="Visibility"/> reads and resets this.</summary>
    internal bool WasSeen { get; set; }

    /// <summary>Whether the renderer shows only inside or only outside of sprite masks.</summary>
    internal virtual MaskInteraction Masking => MaskInteraction.None;

    /// <summary>The colour that everything is multiplied by: that of the property block, or else of the material.</summary>
    protected Color MaterialTint
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (_properties is not null)
            {
                string? property = _material is null ? Shader.COLOR : _material.Shader.ColorProperty;
                if (_properties.GetColor(property) is { } own) return own;
            }

            return _material is null ? Color.White : _material.Color;
        }
    }

    protected Texture? MaterialTexture => _properties?.MainTexture ?? _material?.MainTexture;

    protected BlendMode MaterialBlend => _material is null ? BlendMode.Alpha : _material.Shader.Blend;

    /// <summary>Whether this is drawn over the whole sorting group that contains a component. A part of that group itself is not.</summary>
    public bool IsDrawnOver(Component component) => Entry is { } own && DrawOrder.IsDrawnOver(own, component.Transform);

    /// <summary>Copies the values that replace those of the material into the caller's block.</summary>
    public void GetPropertyBlock(PropertyBlock block) => block.CopyFrom(_properties);

    /// <summary>Replaces values of the material by those of a block, which are copied. With null, the material's apply again.</summary>
    public void SetPropertyBlock(PropertyBlock? block) => (_properties ??= new PropertyBlock()).CopyFrom(block);

    /// <summary>Whether anything of this may be in view.</summary>
    internal virtual bool IsInside(in Frustum view) => view.Overlaps(Bounds);

    /// <summary>Lets <see cref="CameraPass"/> call <see cref="Draw"/>, which is protected.</summary>
    internal void DrawInto(GeometrySink sink) => Draw(sink);

    /// <summary>Adds what is shown as quads, in units of the world. Called only if a camera has the <see cref="Bounds"/> in view.</summary>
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
