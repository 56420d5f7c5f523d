using System.Globalization;

namespace Quorrel.Generator;

/// <summary>
/// The table of the save format: all saved types with their fields, as released versions of the game have written them. The file
/// <see cref="FILE_NAME"/> explains its columns in its first lines.
/// </summary>
internal sealed class FormatTable
{
    public const string FILE_NAME = "SavedFormat.tsv";

    /// <summary>
    /// The columns of the file, in their order. <see cref="TableType"/> and <see cref="TableField"/> tell what they contain.
    /// </summary>
    private enum Column { Type, Kind, Slot, Number, Field, Word, Form, Id, From }

    private readonly Dictionary<string, TableType> _typesByName;

    public FormatTable(string path, SourceText text)
    {
        const int HEADINGS = 1; // the first row that is no comment names the columns
        var rows = text.Lines.Select(line => new Row(path, line)).Where(row => !row.IsComment).Skip(HEADINGS).ToList();
        UnreadableRows = [.. rows.Where(row => !row.IsReadable).Select(row => row.Spot)];
        Types = [.. rows.Where(row => row.IsReadable).GroupBy(row => row[Column.Type]).Select(ToType)];
        _typesByName = Types.ToDictionary(type => type.Name);
    }

    public IReadOnlyList<TableType> Types { get; }

    public IReadOnlyList<SourceSpot> UnreadableRows { get; }

    /// <summary>How long the cache of the generated class has to be.</summary>
    public int SlotCount => Types.Max(type => type.Slot) is { } lastSlot ? lastSlot + 1 : 0; // Max leaves out types without a slot

    /// <summary>Returns null if the table doesn't list the type.</summary>
    public TableType? Find(string fullName) => _typesByName.TryGetValue(fullName, out TableType? type) ? type : null;

    /// <summary>Makes a type from its rows. Each contains a field, but a type without fields has a single row without one.</summary>
    private static TableType ToType(IEnumerable<Row> rows)
    {
        Row first = rows.First();
        var fields = rows.Where(row => row.HasField).Select(row =>
            new TableField(row[Column.Field], row[Column.Word], row[Column.Form], row.Id!.Value, row.BaseClass, row.Spot));
        return new TableType(first[Column.Type], first[Column.Kind], first.Slot, first.HandWrittenBy, [.. fields], first.Spot);
    }

    private sealed class Row(string path, TextLine line)
    {
        private readonly string[] _cells = line.ToString().Split('\t');

        /// <summary>The text in a column; empty if the row ends before.</summary>
        public string this[Column column] => (int)column < _cells.Length ? _cells[(int)column] : "";

        public SourceSpot Spot => new(path, line.Span, new(new(line.LineNumber, 0), new(line.LineNumber, line.Span.Length)));

        /// <summary>Whether the row is a comment or empty.</summary>
        public bool IsComment => _cells[0] == "" || _cells[0][0] == '#';

        public bool HasField => this[Column.Field] != "";

        public bool IsReadable => this[Column.Kind] != "" && (!HasField || Id is not null);

        public int? Slot => int.TryParse(this[Column.Slot], out var slot) ? slot : null;

        // The last column names a base class in a row with a field, and the class with the hand-written save code in a row without one.

        /// <summary>The base class that declares the field; empty if the type itself does.</summary>
        public string BaseClass => HasField ? this[Column.From] : "";

        /// <summary>The class with the hand-written save code; null if there is none.</summary>
        public string? HandWrittenBy => HasField || this[Column.From] == "" ? null : this[Column.From];

        /// <summary>The id of the field; null if it isn't a hexadecimal number.</summary>
        public int? Id =>
            int.TryParse(this[Column.Id], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var id) ? id : null;
    }
}
