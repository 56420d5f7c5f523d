namespace Engine;

/// <summary>A set of the layers in <see cref="LayerTable"/>: queries, cameras and effectors only regard objects on these layers.</summary>
public struct LayerMask(int value) : IEquatable<LayerMask>
{
    [Saved] private int _value = value;

    public static LayerMask Nothing => default;

    public static LayerMask Everything => ~0;

    /// <summary>The layers that a query finds unless it names others: all except "Ignore Raycast".</summary>
    public static LayerMask Default { get; } = ~Of(LayerTable.IGNORE_RAYCAST);

    /// <summary>One bit for each layer: 1 for layer 0, 2 for layer 1, 4 for layer 2 …</summary>
    public int Value { readonly get => _value; set => _value = value; }

    /// <summary>Returns the set of the given layers. Numbers that are no layer are left out.</summary>
    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        var bits = 0;
        foreach (var layer in layers) bits |= BitOf(layer);
        return bits;
    }

    /// <summary>Returns the set of the named layers. Unknown names are left out.</summary>
    public static LayerMask Named(params ReadOnlySpan<string> names)
    {
        var bits = 0;
        foreach (var name in names) bits |= BitOf(LayerTable.NumberOf(name));
        return bits;
    }

    public static implicit operator int(LayerMask mask) => mask._value;

    public static implicit operator LayerMask(int value) => new(value);

    public readonly bool Contains(int layer) => (_value & BitOf(layer)) != 0;

    public readonly bool Equals(LayerMask other) => _value == other._value;

    public override readonly bool Equals(object? obj) => obj is LayerMask other && Equals(other);

    public override readonly int GetHashCode() => _value;

    public override readonly string ToString() => $"0x{_value:x8}";

    private static int BitOf(int layer) => layer is >= 0 and < LayerTable.COUNT ? 1 << layer : 0;
}
