namespace Support;

/// <summary>Reads the table of the save format, <c>SavedFormat.tsv</c>, so that tests can compare saved objects with it.</summary>
public static class SavedTable
{
    public static string Text { get; } =
        new StreamReader(typeof(SavedTable).Assembly.GetManifestResourceStream("SavedFormat.tsv")!).ReadToEnd();

    /// <summary>The rows of each type, by its full name. A type without saved fields has one row, whose field is empty.</summary>
    public static ILookup<string, SavedRow> Rows { get; } = Text.Split('\n')
        .Where(line => line != "" && line[0] != '#').Skip(1) // the names of the columns
        .Select(line => (line + new string('\t', 8)).Split('\t')) // rows may end before the last column
        .ToLookup(cells => cells[0], cells => new SavedRow(cells[1], cells[2], cells[4], cells[5], cells[6], cells[7]));
}

/// <summary>A row of the table. The comments at its beginning say what the columns mean.</summary>
public sealed record SavedRow(string Kind, string Slot, string Field, string Word, string Form, string Id);
