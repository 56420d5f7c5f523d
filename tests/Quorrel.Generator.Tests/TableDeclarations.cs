using System.Text;

namespace Quorrel.Generator.Tests;

/// <summary>
/// Writes C# code that declares every game type of the real table of the save format, as bare classes of fields. Fields that a type
/// inherits in the game are declared in the type itself.
/// </summary>
internal static class TableDeclarations
{
    // The full names of types, such as "Framework.Core.Zone".
    private static readonly string[] Types = [.. SavedTable.Rows.Select(rows => rows.Key)];
    private static readonly string[] GameTypes = [.. Types.Where(type => !type.StartsWith("Engine."))];

    public static string Source()
    {
        var source = new StringBuilder("using System; public enum Choice { First, Second, Third }\n");
        foreach (string type in GameTypes) source.AppendLine(Enclose(type, Declare(type)));

        // Fields may also refer to a base class that is never saved itself, and so has no rows.
        var referredTo = GameTypes.SelectMany(type => SavedTable.Rows[type])
            .Where(row => row.Form.StartsWith("ref")).Select(ShortNameOfElement).Distinct();
        var unsavedBases = referredTo.Where(name => !FindTypes(name, "ref").Any() && !IsOfTheEngine(name));
        foreach (string name in unsavedBases) source.AppendLine($"public abstract partial class {name} : Behaviour;");
        return source.ToString();
    }

    /// <summary>Writes the declaration of a type, without what encloses it.</summary>
    private static string Declare(string type)
    {
        var rows = SavedTable.Rows[type].ToList();
        SavedRow first = rows[0]; // says what the type is, as every row does
        string name = ShortNameOf(type);
        var bases = new List<string>();
        var members = rows.Where(row => row.Field != "").Select(row => DeclareField(type, row)).ToList();

        if (first.IsOfComponent) bases.Add("Behaviour");
        if (first.IsOfAsset) bases.Add("DataAsset");

        // A load must not call the constructor of such a type.
        if (first.IsUninitialised) members.Add($"public {name}(int unused) => throw new InvalidOperationException();");
        if (first.HasCallbacks)
        {
            bases.Add("ISaveCallbacks");
            members.Add("void ISaveCallbacks.BeforeSave() { } void ISaveCallbacks.AfterLoad() { }");
        }
        if (first.IsHandWritten)
        {
            members.Add($$"""
                public int number = 7;
                public static void Write({{name}} record, SerializationTree tree) => tree.writer.WriteInt(record.number);
                public static {{name}} Read(DeserializationTree tree, int end) => new() { number = tree.reader.ReadInt() };
                """);
        }

        string mark = first.IsHandWritten ? $"[SavedBy(typeof({name}))]" : "[Saved]";
        string modifiers = first.Slot == "" ? "public" : "public sealed"; // types with a slot must be sealed
        string baseList = bases.Count == 0 ? "" : " : " + string.Join(", ", bases);
        return $"{mark} {modifiers} partial {KeywordOf(type)} {name}{baseList} {{\n{string.Join("\n", members)}\n}}";
    }

    private static string DeclareField(string owner, SavedRow row)
    {
        string element = FindTypeOfElement(owner, row);
        string type = row.Form.EndsWith(" list") ? $"List<{element}>" : row.Form.EndsWith("[]") ? $"{element}[]" : element;
        string id = row.Field == "_completedAnimation" ? $"[SavedId(0x{row.Id})] " : ""; // the only id that is no hash of name and type
        string access = row.Field[0] == '_' ? "[Saved] private" : "public";
        return $"{id}{access} {type} @{row.Field};";
    }

    /// <summary>Finds the type of a field, or of the elements of an array or list, as it is written in code.</summary>
    private static string FindTypeOfElement(string owner, SavedRow row)
    {
        string name = ShortNameOfElement(row);
        if (row.Form == "enum[]") return "Choice"; // the table doesn't tell the enumeration's name
        if (row.Form.StartsWith("plain")) return name; // a type of .NET, such as Single

        // Several types may have this name. One that is nested in the field's owner comes first.
        string? declared = FindTypes(name, row.Form).OrderByDescending(type => type.StartsWith(owner + "+")).FirstOrDefault();
        if (declared is not null) return "global::" + declared.Replace('+', '.');
        return IsOfTheEngine(name) ? $"Engine.{name}" : $"global::{name}"; // the latter is a base class without rows
    }

    /// <summary>Finds the types of the table that have this short name, and suit the form of a field.</summary>
    private static IEnumerable<string> FindTypes(string shortName, string form)
    {
        return Types.Where(type => ShortNameOf(type) == shortName && SuitsForm(SavedTable.Rows[type].First()));

        bool SuitsForm(SavedRow row)
        {
            if (form.StartsWith("ref")) return row.IsOfComponent || row.IsOfAsset;
            return form.StartsWith("nested") ? row.IsOfNestedRecord : row.IsOfValueRecord;
        }
    }

    /// <summary>Puts a declaration into the classes and the namespace that the type's full name asks for.</summary>
    private static string Enclose(string type, string declaration)
    {
        // In "Toys.Kite+Bow", the class Kite encloses Bow.
        int plus = type.LastIndexOf('+');
        if (plus >= 0)
        {
            string outer = type[..plus];
            return Enclose(outer, $"public partial {KeywordOf(outer)} {ShortNameOf(outer)} {{ {declaration} }}");
        }

        int dot = type.LastIndexOf('.');
        return dot >= 0 ? $"namespace {type[..dot]} {{ {declaration} }}" : declaration;
    }

    private static string KeywordOf(string type) =>
        SavedTable.Rows[type].Any(row => row.Kind == "value record") ? "struct" : "class";

    private static bool IsOfTheEngine(string shortName) => typeof(Object).Assembly.GetType($"Engine.{shortName}") is not null;

    /// <summary>Returns the name of a field's type, or of the elements of an array or list.</summary>
    private static string ShortNameOfElement(SavedRow row) => row.TypeName.Replace("[]", "");

    /// <summary>Returns the name of a type without its namespace and the classes around it.</summary>
    private static string ShortNameOf(string type) => type[(type.LastIndexOfAny(['.', '+']) + 1)..];
}
