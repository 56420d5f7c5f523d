namespace Quorrel.Generator;

/// <summary>What a field, or each of its elements, holds.</summary>
internal enum Holds { Value, Enumeration, Reference, Class, Struct }

internal enum Amount { One, Array, List }

/// <summary>How a field is laid down in a record.</summary>
internal readonly record struct Form(Holds Holds, Amount Amount)
{
    public bool IsRecord => Holds is Holds.Class or Holds.Struct;

    /// <summary>The form as the table spells it.</summary>
    public override string ToString()
    {
        var holds = Holds switch
        {
            Holds.Enumeration when Amount != Amount.One => "enum",
            Holds.Reference => "ref",
            Holds.Class => "nested",
            Holds.Struct => "struct",
            _ => "plain",
        };
        return holds + Amount switch { Amount.Array => "[]", Amount.List => " list", _ => "" };
    }
}
