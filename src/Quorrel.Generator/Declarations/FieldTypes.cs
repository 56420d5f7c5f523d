namespace Quorrel.Generator;

/// <summary>Knows which types of fields can be saved, and in which form.</summary>
internal static class FieldTypes
{
    private static readonly HashSet<string> _values =
    [
        "System.Boolean", "System.Byte", "System.Int32", "System.UInt32", "System.Int64", "System.Single", "System.Double",
        "System.String", "System.Numerics.Vector2", "System.Numerics.Vector3", "System.Numerics.Vector4",
        "System.Numerics.Quaternion", "Engine.Rect", "Engine.Color",
    ];

    // Lists and arrays of the other values are not saved: the format has no field for them.
    private static readonly HashSet<string> _valuesInLists = ["Boolean", "Int32", "Single", "String", "Vector2", "Color"];
    private static readonly HashSet<string> _valuesInArrays = [.. _valuesInLists, "Byte", "Vector4"];

    /// <summary>Returns how a field of this type is saved, or null if such fields are never saved.</summary>
    public static FieldType? Of(ITypeSymbol declared)
    {
        var (element, container) = SplitContainer(declared);
        if (element is not INamedTypeSymbol named || KindOf(named, container) is not { } kind) return null;

        var word = named.Name + (container == Container.None ? "" : "[]"); // a list too
        if (kind == ElementKind.Enumeration) word = "Int32";
        return new FieldType(new FieldForm(kind, container), word, TypeName.Of(named));
    }

    /// <summary>Splits an array or list into the type of its elements and the kind of container. Returns any other type as it is.</summary>
    public static (ITypeSymbol Element, Container Container) SplitContainer(ITypeSymbol declared) => declared switch
    {
        IArrayTypeSymbol { Rank: 1 } array => (array.ElementType, Container.Array),
        INamedTypeSymbol list when list.HasFullName("System.Collections.Generic.List`1") => (list.TypeArguments[0], Container.List),
        _ => (declared, Container.None),
    };

    /// <summary>Returns null if such elements can't be saved in this container.</summary>
    private static ElementKind? KindOf(INamedTypeSymbol element, Container container)
    {
        if (_values.Contains(TypeName.Of(element).Full)) return CanHold(container, element.Name) ? ElementKind.Value : null;
        if (element.TypeKind == TypeKind.Enum) return container == Container.List ? null : ElementKind.Enumeration;
        if (element.IsGenericType || element.SelfAndBases().Any(type => type.HasAttribute(Symbols.NOT_SAVED))) return null;
        if (element.IsOrDerivesFrom(Symbols.OBJECT)) return ElementKind.Reference;
        return element.TypeKind switch
        {
            TypeKind.Class => ElementKind.Class,
            TypeKind.Struct => ElementKind.Struct,
            _ => null,
        };
    }

    private static bool CanHold(Container container, string value) => container switch
    {
        Container.Array => _valuesInArrays.Contains(value),
        Container.List => _valuesInLists.Contains(value),
        _ => true,
    };
}
