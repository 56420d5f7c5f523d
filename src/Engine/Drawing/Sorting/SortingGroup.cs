namespace Engine;

/// <summary>
/// Draws all that is on and below its object as one unit, so that nothing else comes between its parts. It can also cut them off at a
/// height or at sprite masks.
/// </summary>
public sealed class SortingGroup : Behaviour
{
    [Saved] private int _sortingLayerId;
    [Saved] private int _sortingOrder;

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

    /// <summary>
    /// Whether the group is sorted as if it lay in no other group. Otherwise it is a part of the next group above it. Not saved.
    /// </summary>
    public bool IgnoresOuterGroup
    {
        get;
        set
        {
            if (field != value) DrawOrder.Invalidate();
            field = value;
        }
    }

    /// <summary>Whether the parts of the group show only inside the sprite masks that apply to them. Not saved.</summary>
    public bool ShowsOnlyInMasks { get; set; }

    /// <summary>The height, in the object's own units, below which the parts of the group are cut off. Not saved.</summary>
    public float? ClipBottom { get; set; }

    /// <summary>The height, in the object's own units, above which the parts of the group are cut off. Not saved.</summary>
    public float? ClipTop { get; set; }

    internal DrawEntry? Entry { get; private set; }

    protected override void WhenEnabled()
    {
        Entry ??= new DrawEntry(this);
        Entry.SortingLayerId = _sortingLayerId;
        Entry.SortingOrder = _sortingOrder;
        Entry.Join();
    }

    protected override void WhenDisabled() => Entry?.Leave();
}
