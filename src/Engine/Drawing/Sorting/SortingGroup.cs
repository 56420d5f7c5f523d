namespace Engine;

/// <summary>Draws all that is on and below its object as one unit, so that nothing else comes between its parts.</summary>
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

    /// <summary>It is sorted by itself, and not within the group around it. Not saved.</summary>
    public bool IgnoresOuterGroup
    {
        get;
        set
        {
            if (field != value) DrawOrder.Invalidate();
            field = value;
        }
    }

    /// <summary>All that is in it shows only inside the masks that reach it, whatever is put there. Not saved.</summary>
    public bool ShowsOnlyInMasks { get; set; }

    /// <summary>Nothing that is in it shows below this height, in its own units. Not saved.</summary>
    public float? ClipBottom { get; set; }

    /// <summary>The same above this height.</summary>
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
