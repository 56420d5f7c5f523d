using System.Text;

namespace Quorrel.Generator.Tests;

/// <summary>
/// Writes C# code that declares every game type of the real table of the save format, as bare classes of fields. Fields that a type
/// inherits in the game are declared in the type itself.
/// </summary>
internal static class TableDeclarations
{
    private static readonly string[] Types = [.. SavedTable.Rows.Select(rows => rows.Key)];
    private static readonly string[] GameTypes = [.. Types.Where(type => !type.StartsWith("Engine."))];

    public static string Source()
    {
        var source = new StringBuilder("using System; public enum Choice { First, Second, Third }\n");
        foreach (string type in GameTypes) source.AppendLine(Enclosed(type, Declaration(type)));

        // Fields may also refer to a base class that is never saved itself, and so has no rows.
        var referredTo = GameTypes.SelectMany(type => SavedTable.Rows[type])
            .Where(row => row.Form.StartsWith("ref")).Select(ElementOf);
        foreach (string word in referredTo.Distinct().Where(word => !Candidates(word, "ref").Any() && !IsOfTheEngine(word)))
            source.AppendLine($"public abstract partial class {word} : Behaviour;");
        return source.ToString();
    }

    private static string Declaration(string type)
    {
        var rows = SavedTable.Rows[type].ToList();
        string kind = rows[0].Kind;
        string name = Innermost(type);
        bool isHandWritten = kind.Contains("hand-written");
        var bases = new List<string>();
        var members = rows.Where(row => row.Field != "").Select(row => Field(type, row)).ToList();

        if (kind.StartsWith("component")) bases.Add("Behaviour");
        if (kind.StartsWith("asset")) bases.Add("DataAsset");
        if (kind.Contains("uninitialised")) members.Add($"public {name}(int unused) => throw new InvalidOperationException();");
        if (kind.Contains("callbacks"))
        {
            bases.Add("ISaveCallbacks");
            members.Add("void ISaveCallbacks.BeforeSave() { } void ISaveCallbacks.AfterLoad() { }");
        }
        if (isHandWritten)
        {
            members.Add($$"""
                public int number = 7;
                public static void Write({{name}} record, SerializationTree tree) => tree.writer.WriteInt(record.number);
                public static {{name}} Read(DeserializationTree tree, int end) => new() { number = tree.reader.ReadInt() };
                """);
        }

        string mark = isHandWritten ? $"[SavedBy(typeof({name}))]" : "[Saved]";
        string modifiers = rows[0].Slot == "" ? "public" : "public sealed"; // types with a slot must be sealed
        string baseList = bases.Count == 0 ? "" : " : " + string.Join(", ", bases);
        return $"{mark} {modifiers} partial {KeywordOf(type)} {name}{baseList} {{\n{string.Join("\n", members)}\n}}";
    }

    private static string Field(string owner, SavedRow row)
    {
        string element = TypeOfElement(owner, row);
        string type = row.Form.EndsWith(" list") ? $"List<{element}>" : row.Form.EndsWith("[]") ? $"{element}[]" : element;
        string id = row.Field == "_completedAnimation" ? $"[SavedId(0x{row.Id})] " : ""; // the only id that is no hash of name and type
        string access = row.Field[0] == '_' ? "[Saved] private" : "public";
        return $"{id}{access} {type} @{row.Field};";
    }

    /// <summary>Finds the type of a field, or of the elements of an array or list, as it is written in code.</summary>
    private static string TypeOfElement(string owner, SavedRow row)
    {
        string word = ElementOf(row);
        if (row.Form == "enum[]") return "Choice";
        if (row.Form.StartsWith("plain")) return word;

        // Several types may have this name. One that is nested in the field's owner comes first.
        string? declared = Candidates(word, row.Form).OrderByDescending(type => type.StartsWith(owner + "+")).FirstOrDefault();
        if (declared is not null) return InCode(declared);
        return IsOfTheEngine(word) ? $"Engine.{word}" : $"global::{word}";
    }

    /// <summary>Finds the types of the table that have a name without its namespace, and suit the form of a field.</summary>
    private static IEnumerable<string> Candidates(string word, string form)
    {
        string[] kinds = form.StartsWith("ref") ? ["component", "asset"] : form.StartsWith("nested") ? ["nested"] : ["value"];
        return Types.Where(type => Innermost(type) == word && kinds.Any(SavedTable.Rows[type].First().Kind.StartsWith));
    }

    /// <summary>Puts a declaration into the classes and the namespace that its full name asks for.</summary>
    private static string Enclosed(string type, string declaration)
    {
        for (; type.Contains('+'); type = type[..type.LastIndexOf('+')])
        {
            string outer = type[..type.LastIndexOf('+')];
            declaration = $"public partial {KeywordOf(outer)} {Innermost(outer)} {{ {declaration} }}";
        }
        return type.Contains('.') ? $"namespace {type[..type.LastIndexOf('.')]} {{ {declaration} }}" : declaration;
    }

    private static string KeywordOf(string type) =>
        SavedTable.Rows[type].Any(row => row.Kind == "value record") ? "struct" : "class";

    private static bool IsOfTheEngine(string word) => typeof(Object).Assembly.GetType($"Engine.{word}") is not null;

    private static string ElementOf(SavedRow row) => row.Word.Replace("[]", "");

    private static string Innermost(string type) => type[(type.LastIndexOfAny(['.', '+']) + 1)..];

    private static string InCode(string type) => "global::" + type.Replace('+', '.');
}
