namespace Quorrel.Generator;

/// <summary>A field that is saved; if it holds a class or struct, only as long as that has a record.</summary>
internal sealed record SavedField(string Name, int Id, FieldType Type, FieldOwner Owner, SourceSpot? Place)
{
    /// <summary>Why the field cannot be written and read as it is declared.</summary>
    public string? Problem { get; init; }
}

/// <param name="Word">What is hashed after the field's name to make its id.</param>
/// <param name="Element">The type itself, or that of its elements.</param>
internal sealed record FieldType(FieldForm Form, string Word, TypeName Element);

/// <summary>The class that declares a field, and the way to the field from outside.</summary>
/// <param name="Code">The class as code names it, with its type arguments.</param>
/// <param name="Accessor">For a field that is private or protected.</param>
internal sealed record FieldOwner(string Code, Accessor? Accessor);

/// <summary>A method that hands out a field which the generated code may not name.</summary>
/// <param name="Holder">The head of the class that holds the method: a generic owner needs one that is generic too.</param>
/// <param name="Call">The method's name with that of its holder.</param>
internal sealed record Accessor(string Holder, string Declaration, string Call);
