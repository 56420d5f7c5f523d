namespace Quorrel.Generator;

/// <summary>What kind of value a field contains, or each element of a field that is an array or list.</summary>
internal enum ElementKind
{
    /// <summary>A number, a text, a vector, or another of the values in FieldTypes.</summary>
    Value,

    Enumeration,

    /// <summary>An engine object, such as a component or an asset. Only its id is saved in the field.</summary>
    Reference,

    /// <summary>An object of a class that is saved inside the field.</summary>
    Class,

    Struct,
}

internal enum Container { None, Array, List }

/// <summary>In which form a field is saved.</summary>
internal readonly record struct FieldForm(ElementKind ElementKind, Container Container)
{
    /// <summary>Whether the field contains objects with fields of their own.</summary>
    public bool IsRecord => ElementKind is ElementKind.Class or ElementKind.Struct;

    /// <summary>Returns the form as the column "form" of the table has it, such as "ref[]".</summary>
    public override string ToString()
    {
        var element = ElementKind switch
        {
            ElementKind.Enumeration when Container != Container.None => "enum",
            ElementKind.Reference => "ref",
            ElementKind.Class => "nested",
            ElementKind.Struct => "struct",
            _ => "plain", // a single enumeration too: it is saved as an integer
        };
        var container = Container switch
        {
            Container.Array => "[]",
            Container.List => " list",
            _ => "",
        };
        return element + container;
    }
}
