namespace Quorrel.Generator;

/// <summary>What a saved type is. The last two are records: they are saved inside the field that holds them.</summary>
internal enum SavedKind
{
    Component,

    /// <summary>An engine object that is no component.</summary>
    Asset,

    /// <summary>Any other class.</summary>
    NestedRecord,

    /// <summary>A struct.</summary>
    ValueRecord,
}

/// <summary>A type for which there is save code: one method that writes its objects, and one that reads them.</summary>
/// <param name="Spot">Where the type is declared, or its row in the table; null if that is in another project.</param>
internal sealed record SavedType(TypeName Name, SavedKind Kind, SourceSpot? Spot)
{
    /// <summary>The saved fields, in the order in which they are written.</summary>
    public ValueList<SavedField> Fields { get; init; } = ValueList<SavedField>.Empty;

    /// <summary>Whether objects of this type are told before they are saved and after they are loaded.</summary>
    public bool HasCallbacks { get; init; }

    /// <summary>Whether objects are created without running a constructor, because the class has none without parameters.</summary>
    public bool IsUninitialised { get; init; }

    public bool IsSealed { get; init; }

    public bool IsPublic { get; init; }

    /// <summary>The hand-written save code; null if the code is generated.</summary>
    public HandWrittenCode? HandWritten { get; init; }

    /// <summary>Why the type can't be saved as it is declared, as the end of an error message; null if it can.</summary>
    public string? Problem { get; init; }

    public bool IsRecord => Kind is SavedKind.NestedRecord or SavedKind.ValueRecord;
}

/// <summary>The full names of the two methods that save and load a type.</summary>
internal sealed record HandWrittenCode(string Writer, string Reader);
