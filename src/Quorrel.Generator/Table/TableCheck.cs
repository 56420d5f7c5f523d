namespace Quorrel.Generator;

/// <summary>
/// Compares the saved types of the game with the table of the save format, and reports each difference as a build error. A difference would
/// mean that saved worlds can no longer be read.
/// </summary>
internal sealed class TableCheck(FormatTable table, SavedTypeSet savedTypes, Action<Diagnostic> report)
{
    private readonly FieldCheck _fields = new(table, savedTypes, report);

    /// <summary>Returns what the column "kind" of the table has to contain for a type of the game.</summary>
    public static string KindOf(SavedType type)
    {
        var kind = type.Kind switch
        {
            SavedKind.Component => "component",
            SavedKind.Asset => "asset",
            SavedKind.NestedRecord => "nested record",
            _ => "value record",
        };
        if (type.HandWritten is not null) return kind + ", hand-written";
        return kind + (type.HasCallbacks ? ", callbacks" : "") + (type.IsUninitialised ? ", uninitialised" : "");
    }

    public void Run()
    {
        foreach (SourceSpot row in table.UnreadableRows) report(Errors.UnreadableRow.At(row));
        foreach (SavedType type in savedTypes.Types)
        {
            if (table.Find(type.Name.Full) is { } listed) Compare(type, listed);
            else ReportUnlisted(type);
        }
        foreach (TableType listed in table.Types.Where(IsMissing)) report(Errors.MissingType.At(listed.Spot, listed.Name));
    }

    // A type that exists but can't be saved as it is declared has an error of its own.
    private bool IsMissing(TableType listed) => listed.NeedsSaveCode
        && !savedTypes.HasSaveCodeFor(listed.Name)
        && savedTypes.Rejected.All(type => type.Name.Full != listed.Name);

    private void Compare(SavedType type, TableType listed)
    {
        var kind = KindOf(type) + (listed.IsEngine ? ", engine" : "");
        if (kind != listed.Kind) report(Errors.OtherKind.At(type.Spot, type.Name.Full, kind, listed.Kind));
        CheckSealing(type, listed);
        _fields.Compare(type, listed);
    }

    // A field whose type has a slot is saved with the code of just that type, so no other type may derive from it. For any other type that
    // fields refer to, the code is looked up by the object's own type, and derived types must stay possible.
    private void CheckSealing(SavedType type, TableType listed)
    {
        bool hasSlot = listed.Slot is not null;
        if (hasSlot && !type.IsSealed)
            report(Errors.Sealing.At(type.Spot, type.Name.Full, "must be sealed: it has a slot"));
        else if (!hasSlot && type.IsSealed && !type.IsRecord && savedTypes.IsTypeOfAnyField(type))
            report(Errors.Sealing.At(type.Spot, type.Name.Full, "must not be sealed: fields refer to it, and it has no slot"));
    }

    /// <summary>
    /// Reports a type that the table doesn't list. If the table has a type of that name in another namespace, the type has probably moved.
    /// </summary>
    private void ReportUnlisted(SavedType type)
    {
        var name = TypeName.WithoutNamespace(type.Name.Full);
        var namesakes = table.Types.Where(listed => TypeName.WithoutNamespace(listed.Name) == name).ToList();
        if (namesakes.Count == 0)
        {
            foreach (var row in NewRow.ForType(type, savedTypes)) report(Errors.NewType.At(type.Spot, type.Name.Full, row));
            return;
        }

        var namespaces = namesakes.Select(listed => listed.Name.Substring(0, listed.Name.Length - name.Length).TrimEnd('.'));
        var homes = namespaces.Select(each => each == "" ? "no namespace" : $"namespace {each}");
        report(Errors.TypeInOtherNamespace.At(type.Spot, type.Name.Full, string.Join(" or ", homes)));
    }
}
