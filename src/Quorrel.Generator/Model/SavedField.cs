namespace Quorrel.Generator;

/// <summary>
/// A field that is saved. One that holds a class or struct is saved only if that type is: see <see cref="SavedTypeSet.IsInFormat"/>.
/// </summary>
/// <param name="Id">The number under which the field is saved: see <see cref="FieldId"/>.</param>
/// <param name="Spot">Where the field is declared; null if that is in another project.</param>
internal sealed record SavedField(string Name, int Id, FieldType Type, FieldOwner Owner, SourceSpot? Spot)
{
    /// <summary>Why the field can't be saved as it is declared, as the end of an error message; null if it can.</summary>
    public string? Problem { get; init; }
}

/// <summary>The type of a saved field.</summary>
/// <param name="Word">The word for the type that goes into the field's id.</param>
/// <param name="Element">The type itself, or that of the elements of an array or list.</param>
internal sealed record FieldType(FieldForm Form, string Word, TypeName Element);

/// <summary>The class that declares a field.</summary>
/// <param name="Code">The class as generated code names it, with its type arguments.</param>
/// <param name="Accessor">The method through which generated code reaches the field; null if it can use the field itself.</param>
internal sealed record FieldOwner(string Code, Accessor? Accessor);

/// <summary>A generated method that returns a reference to a private or protected field.</summary>
/// <param name="Holder">
/// The name of the generated class that contains the method, with type parameters and constraints if the field's class has any.
/// </param>
/// <param name="Declaration">The method's return type, name and parameter.</param>
/// <param name="Call">The method's full name, as in a call.</param>
internal sealed record Accessor(string Holder, string Declaration, string Call);
