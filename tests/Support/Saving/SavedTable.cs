namespace Support;

/// <summary>The table of the save format, for tests to hold saved objects against.</summary>
public static class SavedTable
{
    public static string Text { get; } =
        new StreamReader(typeof(SavedTable).Assembly.GetManifestResourceStream("SavedFormat.tsv")!).ReadToEnd();

    /// <summary>By full name. A type without saved fields has one row, whose field is empty.</summary>
    public static ILookup<string, SavedRow> Rows { get; } = Text.Split('\n')
        .Where(line => line != "" && line[0] != '#').Skip(1)
        .Select(line => (line + new string('\t', 8)).Split('\t'))
        .ToLookup(cells => cells[0], cells => new SavedRow(cells[1], cells[2], cells[4], cells[5], cells[6], cells[7]));
}

public sealed record SavedRow(string Kind, string Slot, string Field, string Word, string Form, string Id);
