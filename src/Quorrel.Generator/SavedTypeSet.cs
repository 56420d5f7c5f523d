namespace Quorrel.Generator;

/// <summary>The saved types of one project, seen together: only so is it known which fields hold records.</summary>
internal sealed class SavedTypeSet
{
    private readonly FormatTable? _table;
    private readonly HashSet<string> _served;
    private readonly HashSet<string> _borrowed;
    private readonly HashSet<string> _referredTo;
    private readonly Dictionary<string, int> _slots;

    public SavedTypeSet(IEnumerable<SavedType> marked, ProjectFacts surroundings, FormatTable? table)
    {
        _table = table;
        Surroundings = surroundings;
        var all = marked.Concat(surroundings.EngineTypes).Distinct()
            .OrderBy(type => type.Name.Full, StringComparer.Ordinal).ToList();
        Types = [.. all.Where(type => type.Problem is null)];
        Rejected = [.. all.Where(type => type.Problem is not null)];
        _served = [.. Types.Select(type => type.Name.Full)];
        _borrowed = [.. surroundings.BorrowedRecords];
        _referredTo = [.. Types.SelectMany(type => type.Fields).Select(field => field.Type.Element.Full)];

        var existing = Types.Select(type => type.Name).Union(surroundings.EngineSlots);
        TypesWithSlots = [.. existing.Where(name => SlotInTable(name) is not null)];
        _slots = TypesWithSlots.ToDictionary(name => name.Full, name => SlotInTable(name)!.Value);
    }

    public ProjectFacts Surroundings { get; }

    public IReadOnlyList<SavedType> Types { get; }

    /// <summary>The marked types that cannot be served as they are declared.</summary>
    public IReadOnlyList<SavedType> Rejected { get; }

    /// <summary>The types that have a slot in the cache of registry entries, and exist.</summary>
    public IReadOnlyList<TypeName> TypesWithSlots { get; }

    public int SlotCount => _table?.SlotCount ?? 0;

    /// <summary>The project with the table is the game; any other, tests for instance, serves a few types beside it.</summary>
    public string ClassName => _table is null ? GeneratedNames.ClassOf(Surroundings.AssemblyName) : GeneratedNames.GAME_CLASS;

    public bool HasSaveCodeFor(string fullName) => _served.Contains(fullName);

    public bool IsReferredTo(SavedType type) => _referredTo.Contains(type.Name.Full);

    public int? SlotOf(TypeName type) => _slots.TryGetValue(type.Full, out var slot) ? slot : null;

    /// <summary>Whether a field is part of the format: a class or struct is, only if it has a record.</summary>
    public bool IsInFormat(SavedField field) =>
        !field.Type.Form.IsRecord || HasSaveCodeFor(field.Type.Element.Full) || _borrowed.Contains(field.Type.Element.AsIdentifier);

    /// <summary>The fields that get code.</summary>
    public IEnumerable<SavedField> FieldsOf(SavedType type) => type.Fields.Where(field => IsInFormat(field) && field.Problem is null);

    /// <summary>What stands in the way of saving, whatever a table says. A base's field is reported once.</summary>
    public IEnumerable<Diagnostic> FindErrors()
    {
        var fields = Types.SelectMany(type => type.Fields).Where(field => IsInFormat(field) && field.Problem is not null);
        return Rejected.Select(type => Errors.UnservableType.At(type.Place, type.Name.Full, type.Problem!))
            .Concat(fields.Distinct().Select(field => Errors.UnservableField.At(field.Place, field.Name, field.Problem!)));
    }

    private int? SlotInTable(TypeName type) => _table?.Find(type.Full)?.Slot;
}
