namespace Quorrel.Generator;

/// <summary>
/// Writes the rows that <see cref="FormatTable.FILE_NAME"/> lacks for a new type or field. Error messages contain them, so that they can be
/// pasted into that table.
/// </summary>
/// <example>
/// The columns are type, kind, slot, number, field, word, form, id and base class, separated by tabs:
/// <c>Toys.Kite	component		1	height	Single	plain	e53ddde6</c>
/// </example>
internal static class NewRow
{
    private const int NO_FIELD = 0; // the number in the row of a type without fields

    /// <summary>Returns the rows of a whole type: one for each field, or a single row if the type has no fields.</summary>
    public static IEnumerable<string> ForType(SavedType type, SavedTypeSet savedTypes)
    {
        var fields = type.Fields.Where(savedTypes.IsInFormat).ToList();
        return fields.Count == 0 ? [Write(type, NO_FIELD)] : fields.Select((field, index) => ForField(type, field, number: index + 1));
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
        const string NO_SLOT = ""; // slots are given by hand, to types that must be sealed
        var row = string.Join("\t", [type.Name.Full, TableCheck.KindOf(type), NO_SLOT, number, .. fieldColumns]);
        return row.TrimEnd(); // without empty columns at the end
    }
}
