namespace Quorrel.Generator;

/// <summary>Rows that the table lacks, spelt out for whoever is to add them.</summary>
internal static class NewRow
{
    /// <summary>Those of a whole type: at least one, as the table wants it.</summary>
    public static IEnumerable<string> ForType(SavedType type, SavedTypeSet family)
    {
        var fields = type.Fields.Where(family.IsInFormat).ToList();
        return fields.Count == 0 ? [Spell(type, 0)] : fields.Select((field, index) => ForField(type, field, index + 1));
    }

    public static string ForField(SavedType type, SavedField field, int number)
    {
        var (owner, id) = (field.Owner.Code, field.Id.ToString("x8"));
        var from = owner == type.Name.Code ? "" : TypeName.SimpleName(owner);
        return Spell(type, number, field.Name, field.Type.Word, field.Type.Form, id, from);
    }

    private static string Spell(SavedType type, int number, params object[] field) =>
        string.Join("\t", [type.Name.Full, TableCheck.KindOf(type), "", number, .. field]).TrimEnd();
}
