namespace Quorrel.Generator;

/// <summary>What a field, or each of its elements, holds.</summary>
internal enum ElementKind { Value, Enumeration, Reference, Class, Struct }

internal enum Amount { One, Array, List }

/// <summary>How a field is laid down in a record.</summary>
internal readonly record struct FieldForm(ElementKind Holds, Amount Amount)
{
    public bool IsRecord => Holds is ElementKind.Class or ElementKind.Struct;

    /// <summary>The form as the table spells it.</summary>
    public override string ToString()
    {
        var holds = Holds switch
        {
            ElementKind.Enumeration when Amount != Amount.One => "enum",
            ElementKind.Reference => "ref",
            ElementKind.Class => "nested",
            ElementKind.Struct => "struct",
            _ => "plain",
        };
        return holds + Amount switch { Amount.Array => "[]", Amount.List => " list", _ => "" };
    }
}
