namespace Quorrel.Generator;

/// <summary>Compares the saved fields of a type with those that the table lists, and reports each difference as a build error.</summary>
internal sealed class FieldCheck(FormatTable table, SavedTypeSet savedTypes, Action<Diagnostic> report)
{
    // How code spells the types that the table has under their full names.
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
        var missing = listed.Fields.ToList(); // the rows for which no field was found yet
        var matched = new List<(SavedField Field, TableField Row)>();
        foreach (SavedField field in type.Fields.Where(IsExpectedInTable))
        {
            // The id contains the name and the type. So after a change of only one of them, the other still tells which row is meant.
            TableField? row = missing.Find(other => other.Id == field.Id) ?? missing.Find(other => other.Name == field.Name);
            if (row is null)
            {
                var newRow = NewRow.ForField(type, field, number: matched.Count + 1);
                report(Errors.ExtraField.At(field.Spot ?? type.Spot, type.Name.Full, field.Name, newRow));
                continue;
            }
            missing.Remove(row);
            matched.Add((field, row));
            CompareTypeAndId(type, field, row);
        }

        foreach (TableField row in missing) ReportMissing(type, listed, row);
        CompareOrder(type, listed, matched);
    }

    // A class or struct that is in the table but not marked [Saved] is one error, which TableCheck reports. Without this rule, each field
    // that holds such an object would be reported as missing too.
    private bool IsExpectedInTable(SavedField field) =>
        savedTypes.IsInFormat(field) || table.Find(field.Type.Element.Full) is not null;

    private void CompareTypeAndId(SavedType type, SavedField field, TableField row)
    {
        SourceSpot? spot = field.Spot ?? type.Spot;
        var form = field.Type.Form.ToString();
        if (field.Name != row.Name || field.Type.Word != row.Word || form != row.Form)
            report(Errors.OtherFieldType.At(spot, type.Name.Full, Spell(field.Name, field.Type.Word, form), Spell(row)));
        else if (field.Id != row.Id)
            report(Errors.OtherId.At(spot, type.Name.Full, field.Name, field.Id.ToString("x8"), row.Id.ToString("x8")));
    }

    private void ReportMissing(SavedType type, TableType listed, TableField row)
    {
        // The field may exist, but be private or of a type that can't be saved.
        SourceSpot? spot = type.Fields.FirstOrDefault(field => field.Name == row.Name)?.Spot ?? type.Spot;
        report(Errors.MissingField.At(spot, type.Name.Full, Spell(row), PositionOf(row, listed)));
    }

    /// <summary>Reports the first field that stands in another order than its row.</summary>
    private void CompareOrder(SavedType type, TableType listed, List<(SavedField Field, TableField Row)> matched)
    {
        // The same rows, but in the order of the table.
        var expected = listed.Fields.Where(row => matched.Exists(pair => ReferenceEquals(pair.Row, row))).ToList();
        for (var i = 0; i < matched.Count; i++)
        {
            var (field, row) = matched[i];
            if (ReferenceEquals(row, expected[i])) continue;
            report(Errors.OtherOrder.At(field.Spot ?? type.Spot, type.Name.Full, field.Name, expected[i].Name));
            return;
        }
    }

    /// <summary>Says where a missing field has to stand, such as "after 'height', declared by Toy".</summary>
    private static string PositionOf(TableField row, TableType listed)
    {
        TableField? before = listed.Fields.TakeWhile(other => !ReferenceEquals(other, row)).LastOrDefault();
        return (before is null ? "first" : $"after '{before.Name}'") + (row.Base == "" ? "" : $", declared by {row.Base}");
    }

    private static string Spell(TableField row) => Spell(row.Name, row.Word, row.Form);

    /// <summary>Returns a field as it would be declared, and its form: "'List&lt;Bow&gt; _bows' (nested list)".</summary>
    /// <param name="word">The word for the field's type: see <see cref="FieldType"/>.</param>
    /// <param name="form">The form in which the field is saved, as the table has it: see <see cref="FieldForm.ToString"/>.</param>
    private static string Spell(string name, string word, string form)
    {
        var type = TypeInCode(word, form);
        var remark = type == "int" ? "or an enum" : form; // the table has the same word and form for both
        return $"'{type} {name}' ({remark})";
    }

    private static string TypeInCode(string word, string form)
    {
        var element = word.Replace("[]", "");
        if (form == "enum[]") element = "enum"; // its word is Int32
        else if (_keywords.TryGetValue(element, out var keyword)) element = keyword;

        if (form.EndsWith(" list", StringComparison.Ordinal)) return $"List<{element}>";
        return form.EndsWith("[]", StringComparison.Ordinal) ? $"{element}[]" : element;
    }
}
