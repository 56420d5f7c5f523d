namespace Quorrel.Generator;

/// <summary>Reports every declaration that has drifted from the table.</summary>
internal sealed class TableCheck(FormatTable table, SavedTypeSet family, Action<Diagnostic> report)
{
    private readonly FieldCheck _fields = new(table, family, report);

    /// <summary>As the table has it.</summary>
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
        foreach (SourceSpot row in table.Unreadable) report(Errors.UnreadableRow.At(row));
        foreach (SavedType type in family.Types)
        {
            if (table.Find(type.Name.Full) is { } listed) Compare(type, listed);
            else ReportUnlisted(type);
        }
        foreach (TableType listed in table.Types.Where(IsMissing)) report(Errors.MissingType.At(listed.Place, listed.Name));
    }

    private bool IsMissing(TableType listed) =>
        listed.NeedsSaveCode && !family.HasSaveCodeFor(listed.Name) && family.Rejected.All(type => type.Name.Full != listed.Name);

    private void Compare(SavedType type, TableType listed)
    {
        var kind = KindOf(type) + (listed.IsEngine ? ", engine" : "");
        if (kind != listed.Kind) report(Errors.OtherKind.At(type.Place, type.Name.Full, kind, listed.Kind));

        if (listed.Slot is not null && !type.IsSealed)
            report(Errors.Sealing.At(type.Place, type.Name.Full, "must be sealed: it has a slot"));
        else if (listed.Slot is null && type.IsSealed && !type.IsRecord && family.IsReferredTo(type))
            report(Errors.Sealing.At(type.Place, type.Name.Full, "must not be sealed: fields refer to it, and it has no slot"));

        _fields.Compare(type, listed);
    }

    private void ReportUnlisted(SavedType type)
    {
        var name = TypeName.WithoutNamespace(type.Name.Full);
        var namesakes = table.Types.Where(listed => TypeName.WithoutNamespace(listed.Name) == name).ToList();
        if (namesakes.Count == 0)
        {
            foreach (var row in NewRow.ForType(type, family)) report(Errors.NewType.At(type.Place, type.Name.Full, row));
            return;
        }

        var spaces = namesakes.Select(listed => listed.Name.Substring(0, listed.Name.Length - name.Length).TrimEnd('.'));
        var homes = spaces.Select(space => space == "" ? "no namespace" : $"namespace {space}");
        report(Errors.StrayType.At(type.Place, type.Name.Full, string.Join(" or ", homes)));
    }
}
