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

    // Of the values above, those that can also be saved as elements. The save format has no field for lists and arrays of the others.
    private static readonly HashSet<string> _valuesInLists =
    [
        "System.Boolean", "System.Int32", "System.Single", "System.String", "System.Numerics.Vector2", "Engine.Color",
    ];

    private static readonly HashSet<string> _valuesInArrays = [.. _valuesInLists, "System.Byte", "System.Numerics.Vector4"];

    /// <summary>Returns how a field of this type is saved, or null if such fields are never saved.</summary>
    public static FieldType? Of(ITypeSymbol declared)
    {
        var (element, container) = SplitContainer(declared);
        if (element is not INamedTypeSymbol named || KindOf(named, container) is not { } kind) return null;

        return new FieldType(new FieldForm(kind, container), WordFor(named, kind, container), TypeName.Of(named));
    }

    /// <summary>Splits an array or list into the type of its elements and the kind of container. Returns any other type as it is.</summary>
    public static (ITypeSymbol Element, Container Container) SplitContainer(ITypeSymbol declared) => declared switch
    {
        IArrayTypeSymbol { Rank: 1 } array => (array.ElementType, Container.Array),
        INamedTypeSymbol list when list.HasFullName("System.Collections.Generic.List`1") => (list.TypeArguments[0], Container.List),
        _ => (declared, Container.None),
    };

    /// <summary>
    /// Returns the word for a type that goes into the ids of its fields: "Single", or "Single[]" for both an array and a list. The save
    /// format demands "Int32" for enumerations, even for arrays of them.
    /// </summary>
    private static string WordFor(INamedTypeSymbol element, ElementKind kind, Container container)
    {
        if (kind == ElementKind.Enumeration) return "Int32";
        return container == Container.None ? element.Name : $"{element.Name}[]";
    }

    /// <summary>Returns null if such elements can't be saved in this container.</summary>
    private static ElementKind? KindOf(INamedTypeSymbol element, Container container)
    {
        var fullName = TypeName.Of(element).Full;
        if (_values.Contains(fullName)) return CanHold(container, fullName) ? ElementKind.Value : null;

        // The save format has no field for lists of enumerations, only for arrays of them.
        if (element.TypeKind == TypeKind.Enum) return container == Container.List ? null : ElementKind.Enumeration;

        bool isLeftOut = element.IsGenericType || element.SelfAndBases().Any(type => type.HasAttribute(Symbols.NOT_SAVED));
        if (isLeftOut) return null;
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
