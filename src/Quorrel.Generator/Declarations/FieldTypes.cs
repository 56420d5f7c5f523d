namespace Quorrel.Generator;

/// <summary>Tells which declared types can be saved, and how.</summary>
internal static class FieldTypes
{
    private static readonly HashSet<string> _values =
    [
        "System.Boolean", "System.Byte", "System.Int32", "System.UInt32", "System.Int64", "System.Single", "System.Double",
        "System.String", "System.Numerics.Vector2", "System.Numerics.Vector3", "System.Numerics.Vector4",
        "System.Numerics.Quaternion", "Engine.Rect", "Engine.Color",
    ];

    // Arrays and lists of the other values are no part of the format: such fields are left out.
    private static readonly HashSet<string> _inLists = ["Boolean", "Int32", "Single", "String", "Vector2", "Color"];
    private static readonly HashSet<string> _inArrays = [.. _inLists, "Byte", "Vector4"];

    /// <summary>How a field of this type is saved; none if it never is.</summary>
    public static FieldType? Of(ITypeSymbol declared)
    {
        var (element, amount) = SplitContainer(declared);
        if (element is not INamedTypeSymbol named || HoldsOf(named, amount) is not { } holds) return null;

        var word = holds == ElementKind.Enumeration ? "Int32" : named.Name + (amount == Amount.One ? "" : "[]");
        return new FieldType(new FieldForm(holds, amount), word, TypeName.Of(named));
    }

    public static (ITypeSymbol Element, Amount Amount) SplitContainer(ITypeSymbol declared) => declared switch
    {
        IArrayTypeSymbol { Rank: 1 } array => (array.ElementType, Amount.Array),
        INamedTypeSymbol list when list.HasFullName("System.Collections.Generic.List`1") => (list.TypeArguments[0], Amount.List),
        _ => (declared, Amount.One),
    };

    private static ElementKind? HoldsOf(INamedTypeSymbol element, Amount amount)
    {
        if (_values.Contains(TypeName.Of(element).Full))
        {
            var fits = amount == Amount.One || (amount == Amount.Array ? _inArrays : _inLists).Contains(element.Name);
            return fits ? ElementKind.Value : null;
        }
        if (element.TypeKind == TypeKind.Enum) return amount == Amount.List ? null : ElementKind.Enumeration;
        if (element.IsGenericType || element.SelfAndBases().Any(type => type.HasAttribute(Symbols.NOT_SAVED))) return null;
        if (element.IsOrDerivesFrom(Symbols.OBJECT)) return ElementKind.Reference;
        return element.TypeKind switch { TypeKind.Class => ElementKind.Class, TypeKind.Struct => ElementKind.Struct, _ => null };
    }
}
