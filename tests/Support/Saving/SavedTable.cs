namespace Support;

/// <summary>Reads the table of the save format, <c>SavedFormat.tsv</c>, so that tests can compare saved objects with it.</summary>
public static class SavedTable
{
    private const int COLUMNS = 9;

    public static string Text { get; } = ReadText();

    /// <summary>The rows of each type, by its full name. A type without saved fields has one row, whose field is empty.</summary>
    public static ILookup<string, SavedRow> Rows { get; } = Text.Split('\n')
        .Where(line => line != "" && line[0] != '#').Skip(1) // the names of the columns
        .Select(SplitIntoCells).ToLookup(cells => cells[0], ToRow);

    private static string ReadText()
    {
        using var reader = new StreamReader(typeof(SavedTable).Assembly.GetManifestResourceStream("SavedFormat.tsv")!);
        return reader.ReadToEnd();
    }

    private static string[] SplitIntoCells(string line)
    {
        string[] cells = line.Split('\t');
        int missing = Math.Max(0, COLUMNS - cells.Length); // a row ends after its last cell that isn't empty
        return [.. cells, .. Enumerable.Repeat("", missing)];
    }

    // The columns: type, kind, slot, n, field, word, form, id, from.
    private static SavedRow ToRow(string[] cells) =>
        new(Kind: cells[1], Slot: cells[2], Field: cells[4], TypeName: cells[5], Form: cells[6], Id: cells[7]);
}

/// <summary>
/// A row of the table: a saved field, and the type that has it. The comments at the top of the file say more about the columns.
/// </summary>
/// <param name="Kind">What the type is, such as "component" or "nested record", and more about it, as in "component, callbacks".</param>
/// <param name="Slot">The type's place in the cache of the generated code. Empty for most types.</param>
/// <param name="Field">The name of the field. Empty if the type has no saved fields.</param>
/// <param name="TypeName">The field's type without its namespace, such as "Single" or "Socket[]".</param>
/// <param name="Form">How the field is saved, such as "plain", "ref" or "nested list".</param>
/// <param name="Id">The id under which the field is saved, in hexadecimal digits.</param>
public sealed record SavedRow(string Kind, string Slot, string Field, string TypeName, string Form, string Id)
{
    public bool IsOfComponent => Kind.StartsWith("component");

    public bool IsOfAsset => Kind.StartsWith("asset");

    /// <summary>Whether the type is a class that is saved as a part of an object.</summary>
    public bool IsOfNestedRecord => Kind.StartsWith("nested");

    /// <summary>Whether the type is a struct.</summary>
    public bool IsOfValueRecord => Kind.StartsWith("value");

    /// <summary>Whether methods that were written by hand save the type, and not generated ones.</summary>
    public bool IsHandWritten => Kind.Contains("hand-written");

    /// <summary>Whether the save library itself saves the type, which belongs to the engine.</summary>
    public bool IsOfLibrary => Kind.StartsWith("library");

    /// <summary>Whether the type wants to be told of saves and loads.</summary>
    public bool HasCallbacks => Kind.Contains("callbacks");

    /// <summary>Whether the type has no constructor without parameters. A load makes its objects without running one.</summary>
    public bool IsUninitialised => Kind.Contains("uninitialised");
}
