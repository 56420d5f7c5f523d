namespace Quorrel.Generator;

/// <summary>
/// All saved types of one project. Some questions need all of them: a field that holds a class or struct is saved only if that type is a
/// saved type too.
/// </summary>
internal sealed class SavedTypeSet
{
    private readonly string _assemblyName;
    private readonly FormatTable? _table;
    private readonly HashSet<string> _typeNames; // full names, as in the next two
    private readonly HashSet<string> _typesOfFields;
    private readonly Dictionary<string, int> _slots;
    private readonly HashSet<string> _gameRecordNames; // spelt as identifiers: see ProjectFacts.GameRecordNames

    /// <param name="table">Null in all projects but the game's own.</param>
    public SavedTypeSet(IEnumerable<SavedType> marked, ProjectFacts facts, FormatTable? table)
    {
        _assemblyName = facts.AssemblyName;
        _table = table;
        var all = marked.Concat(facts.EngineTypes).Distinct().OrderBy(type => type.Name.Full, StringComparer.Ordinal).ToList();
        Types = [.. all.Where(type => type.Problem is null)];
        Rejected = [.. all.Where(type => type.Problem is not null)];
        _typeNames = [.. Types.Select(type => type.Name.Full)];
        _typesOfFields = [.. Types.SelectMany(type => type.Fields).Select(field => field.Type.Element.Full)];
        _gameRecordNames = [.. facts.GameRecordNames];

        var existing = Types.Select(type => type.Name).Union(facts.EngineTypesWithSlots); // some of the latter get no save code here
        TypesWithSlots = [.. existing.Where(name => SlotInTable(name) is not null)];
        _slots = TypesWithSlots.ToDictionary(name => name.Full, name => SlotInTable(name)!.Value);
    }

    /// <summary>The types that get save code, ordered by name.</summary>
    public IReadOnlyList<SavedType> Types { get; }

    /// <summary>The marked types that can't be saved as they are declared. Each is a build error.</summary>
    public IReadOnlyList<SavedType> Rejected { get; }

    /// <summary>
    /// The types that are saved so often that the generated class keeps what it needs for them in an array, and doesn't look it up each
    /// time. The slot of a type is its index in this array. The table assigns it.
    /// </summary>
    public IReadOnlyList<TypeName> TypesWithSlots { get; }

    public int SlotCount => _table?.SlotCount ?? 0;

    /// <summary>
    /// The name of the class that contains the save code. The game's has a fixed name; that of any other project, such as one of tests, is
    /// made from the name of the assembly.
    /// </summary>
    public string ClassName => _table is null ? GeneratedNames.ClassOf(_assemblyName) : GeneratedNames.GAME_CLASS;

    public bool HasSaveCodeFor(string fullName) => _typeNames.Contains(fullName);

    public bool IsTypeOfAnyField(SavedType type) => _typesOfFields.Contains(type.Name.Full);

    public int? SlotOf(TypeName type) => _slots.TryGetValue(type.Full, out var slot) ? slot : null;

    /// <summary>Whether a field is saved. One that holds a class or struct is saved only if there is save code for that type.</summary>
    public bool IsInFormat(SavedField field)
    {
        if (!field.Type.Form.IsRecord) return true;
        TypeName record = field.Type.Element;
        return HasSaveCodeFor(record.Full) || _gameRecordNames.Contains(record.AsIdentifier);
    }

    /// <summary>Returns the fields of a type for which code is written.</summary>
    public IEnumerable<SavedField> FieldsOf(SavedType type) => type.Fields.Where(field => IsInFormat(field) && field.Problem is null);

    /// <summary>Returns the errors of types and fields that can't be saved as they are declared, whatever the table says.</summary>
    public IEnumerable<Diagnostic> FindErrors()
    {
        var typeErrors = Rejected.Select(type => Errors.UnsavableType.At(type.Spot, type.Name.Full, type.Problem!));
        var fieldErrors = Types.SelectMany(type => type.Fields)
            .Where(field => IsInFormat(field) && field.Problem is not null)
            .Distinct() // a field of a base class belongs to each class that derives from it
            .Select(field => Errors.UnsavableField.At(field.Spot, field.Name, field.Problem!));
        return typeErrors.Concat(fieldErrors);
    }

    private int? SlotInTable(TypeName type) => _table?.Find(type.Full)?.Slot;
}
