namespace Quorrel.Generator;

internal enum SavedKind { Component, Asset, NestedRecord, ValueRecord }

/// <summary>A type that gets a writer and a reader.</summary>
internal sealed record SavedType(TypeName Name, SavedKind Kind, SourceSpot? Place)
{
    /// <summary>In write order.</summary>
    public ValueList<SavedField> Fields { get; init; } = ValueList<SavedField>.Empty;

    public bool HasCallbacks { get; init; }

    /// <summary>A class without a parameterless constructor: its reader runs none.</summary>
    public bool IsUninitialised { get; init; }

    public bool IsSealed { get; init; }

    public bool IsPublic { get; init; }

    public HandWrittenPair? HandWritten { get; init; }

    /// <summary>Why the type cannot be served as it is declared.</summary>
    public string? Problem { get; init; }

    /// <summary>Whether it is saved inside its owner, and not as an object of its own.</summary>
    public bool IsRecord => Kind is SavedKind.NestedRecord or SavedKind.ValueRecord;
}

/// <summary>The two methods, as code names them, that stand in for generated ones.</summary>
internal sealed record HandWrittenPair(string Writer, string Reader);
