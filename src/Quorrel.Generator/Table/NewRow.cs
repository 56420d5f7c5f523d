namespace Quorrel.Generator;

/// <summary>
/// Writes the rows that the table lacks for a new type or field. Error messages contain them, so that they can be pasted into the table.
/// </summary>
internal static class NewRow
{
    /// <summary>Returns the rows of a whole type: one for each field, or a single row if the type has no fields.</summary>
    public static IEnumerable<string> ForType(SavedType type, SavedTypeSet savedTypes)
    {
        var fields = type.Fields.Where(savedTypes.IsInFormat).ToList();
        return fields.Count == 0 ? [Write(type, number: 0)] : fields.Select((field, index) => ForField(type, field, number: index + 1));
    }

    /// <param name="number">The position of the field among those of the type, from 1.</param>
    public static string ForField(SavedType type, SavedField field, int number)
    {
        var id = field.Id.ToString("x8");
        var owner = field.Owner.Code;
        var baseClass = owner == type.Name.Code ? "" : TypeName.SimpleName(owner);
        return Write(type, number, field.Name, field.Type.Word, field.Type.Form, id, baseClass);
    }

    private static string Write(SavedType type, int number, params object[] fieldColumns)
    {
        const string SLOT = ""; // only types that the build asks for get one, by hand
        return string.Join("\t", [type.Name.Full, TableCheck.KindOf(type), SLOT, number, .. fieldColumns]).TrimEnd();
    }
}
