namespace Quorrel.Generator;

/// <summary>What the table says about one type. The columns are explained at the top of the table.</summary>
/// <param name="Kind">The kind and the traits of the type, such as "component, callbacks".</param>
/// <param name="Slot">The index of the type in the cache of the generated class; null for most types.</param>
/// <param name="HandWrittenBy">The class with the hand-written save code of an engine type; null if the code is generated.</param>
/// <param name="Fields">In the order in which they are written.</param>
/// <param name="Spot">The first row of the type.</param>
internal sealed record TableType(
    string Name, string Kind, int? Slot, string? HandWrittenBy, IReadOnlyList<TableField> Fields, SourceSpot Spot)
{
    public bool IsEngine => Kind.EndsWith(", engine", StringComparison.Ordinal);

    /// <summary>False for a type that the save library itself saves. The table lists such a type only for its slot.</summary>
    public bool NeedsSaveCode => !Kind.StartsWith("library", StringComparison.Ordinal);
}

/// <summary>What the table says about one field.</summary>
/// <param name="Word">The word for the field's type that goes into the id: see <see cref="FieldId"/>.</param>
/// <param name="Form">The form in which the field is saved: see <see cref="FieldForm.ToString"/>.</param>
/// <param name="Base">The base class that declares the field; empty if the type itself does.</param>
internal sealed record TableField(string Name, string Word, string Form, int Id, string Base, SourceSpot Spot);
