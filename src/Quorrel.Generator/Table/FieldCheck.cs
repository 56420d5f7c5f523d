namespace Quorrel.Generator;

/// <summary>Compares the saved fields of a type with its rows in the table.</summary>
internal sealed class FieldCheck(FormatTable table, SavedTypeSet family, Action<Diagnostic> report)
{
    private static readonly Dictionary<string, string> _keywords = new()
    {
        ["Boolean"] = "bool",
        ["Byte"] = "byte",
        ["Int32"] = "int",
        ["UInt32"] = "uint",
        ["Int64"] = "long",
        ["Single"] = "float",
        ["Double"] = "double",
        ["String"] = "string",
    };

    public void Compare(SavedType type, TableType listed)
    {
        var rows = listed.Fields.ToList();
        var matched = new List<(SavedField Field, TableField Row)>();
        foreach (SavedField field in type.Fields.Where(Counts))
        {
            TableField? row = rows.Find(row => row.Id == field.Id) ?? rows.Find(row => row.Name == field.Name);
            if (row is null)
            {
                var wanted = NewRow.ForField(type, field, matched.Count + 1);
                report(Errors.ExtraField.At(field.Place ?? type.Place, type.Name.Full, field.Name, wanted));
                continue;
            }
            rows.Remove(row);
            matched.Add((field, row));
            CompareTypes(type, field, row);
        }

        foreach (TableField row in rows)
        {
            SourceSpot? place = type.Fields.FirstOrDefault(field => field.Name == row.Name)?.Place ?? type.Place;
            report(Errors.MissingField.At(place, type.Name.Full, Spell(row), PositionOf(row, listed)));
        }
        CompareOrder(type, listed, matched);
    }

    // A record whose mark is missing is reported itself, and not each field that holds it.
    private bool Counts(SavedField field) => family.IsInFormat(field) || table.Find(field.Type.Element.Full) is not null;

    private void CompareTypes(SavedType type, SavedField field, TableField row)
    {
        SourceSpot? place = field.Place ?? type.Place;
        var form = field.Type.Form.ToString();
        if (field.Name != row.Name || field.Type.Word != row.Word || form != row.Form)
            report(Errors.OtherFieldType.At(place, type.Name.Full, Spell(field.Name, field.Type.Word, form), Spell(row)));
        else if (field.Id != row.Id)
            report(Errors.OtherId.At(place, type.Name.Full, field.Name, field.Id.ToString("x8"), row.Id.ToString("x8")));
    }

    private void CompareOrder(SavedType type, TableType listed, List<(SavedField Field, TableField Row)> matched)
    {
        var expected = listed.Fields.Where(row => matched.Exists(pair => ReferenceEquals(pair.Row, row))).ToList();
        for (var i = 0; i < matched.Count; i++)
        {
            var (field, row) = matched[i];
            if (ReferenceEquals(row, expected[i])) continue;
            report(Errors.OtherOrder.At(field.Place ?? type.Place, type.Name.Full, field.Name, expected[i].Name));
            return;
        }
    }

    private static string PositionOf(TableField row, TableType listed)
    {
        TableField? before = listed.Fields.TakeWhile(other => !ReferenceEquals(other, row)).LastOrDefault();
        return (before is null ? "first" : $"after '{before.Name}'") + (row.Base == "" ? "" : $", declared by {row.Base}");
    }

    private static string Spell(TableField row) => Spell(row.Name, row.Word, row.Form);

    /// <summary>A field as it would be declared, and its form.</summary>
    private static string Spell(string name, string word, string form)
    {
        var element = word.Replace("[]", "");
        if (form == "enum[]") element = "enum";
        else if (_keywords.TryGetValue(element, out var keyword)) element = keyword;

        var type = form.EndsWith(" list", StringComparison.Ordinal) ? $"List<{element}>"
            : form.EndsWith("[]", StringComparison.Ordinal) ? $"{element}[]"
            : element;
        return $"'{type} {name}' ({(type == "int" ? "or an enum" : form)})";
    }
}
