using System.Globalization;

namespace Quorrel.Generator;

/// <summary>The save format as its table lays it down. The table's own head explains the columns.</summary>
internal sealed class FormatTable
{
    public const string FILE_NAME = "SavedFormat.tsv";

    private enum Column { Type, Kind, Slot, Number, Field, Word, Form, Id, From }

    private readonly Dictionary<string, TableType> _byName;

    public FormatTable(string path, SourceText text)
    {
        var rows = text.Lines.Select(line => new Row(path, line)).Where(row => !row.IsRemark).Skip(1).ToList();
        Unreadable = [.. rows.Where(row => !row.IsReadable).Select(row => row.Place)];
        Types = [.. rows.Where(row => row.IsReadable).GroupBy(row => row[Column.Type]).Select(ToType)];
        _byName = Types.ToDictionary(type => type.Name);
    }

    public IReadOnlyList<TableType> Types { get; }

    /// <summary>The rows that make no sense.</summary>
    public IReadOnlyList<SourceSpot> Unreadable { get; }

    public int SlotCount => Types.Max(type => type.Slot) + 1 ?? 0;

    public TableType? Find(string fullName) => _byName.TryGetValue(fullName, out TableType? type) ? type : null;

    private static TableType ToType(IEnumerable<Row> rows)
    {
        Row first = rows.First();
        var slot = int.TryParse(first[Column.Slot], out var number) ? number : (int?)null;
        var author = first.HasField || first[Column.From] == "" ? null : first[Column.From];
        var fields = rows.Where(row => row.HasField).Select(row =>
            new TableField(row[Column.Field], row[Column.Word], row[Column.Form], row.Id!.Value, row[Column.From], row.Place));
        return new TableType(first[Column.Type], first[Column.Kind], slot, author, [.. fields], first.Place);
    }

    private sealed class Row(string path, TextLine line)
    {
        private readonly string[] _cells = line.ToString().Split('\t');

        public string this[Column column] => (int)column < _cells.Length ? _cells[(int)column] : "";

        public SourceSpot Place => new(path, line.Span, new(new(line.LineNumber, 0), new(line.LineNumber, line.Span.Length)));

        public bool IsRemark => _cells[0] == "" || _cells[0][0] == '#';

        public bool HasField => this[Column.Field] != "";

        public bool IsReadable => this[Column.Kind] != "" && (!HasField || Id is not null);

        public int? Id =>
            int.TryParse(this[Column.Id], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var id) ? id : null;
    }
}
