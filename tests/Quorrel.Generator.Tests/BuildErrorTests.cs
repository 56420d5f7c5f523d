using Microsoft.CodeAnalysis;

namespace Quorrel.Generator.Tests;

/// <summary>
/// Tests what the build says if the declarations of saved types don't agree with the table of the save format. The declarations and the
/// table below agree. Each test changes one of them.
/// </summary>
public class BuildErrorTests
{
    // In these tests, "|" stands for a tab of the table. SavedFormat.tsv says what the columns mean.
    private static readonly string Table = """
        type|kind|slot|n|field|word|form|id|from
        Toys.Kite|component||1|height|Single|plain|e53ddde6
        Toys.Kite|component||2|_bows|Bow[]|nested list|33bb261b
        Toys.Kite|component||3|reel|Reel|ref|25b3846b
        Toys.Kite|component||4|tag|Label|ref|238a7891|Toy
        Toys.Kite+Bow|nested record||0
        Toys.Label|asset|0|0
        """.Replace('|', '\t');

    private const string SOURCE = """
        namespace Toys;
        [Saved] public class Kite : Toy
        {
            public float height;
            [Saved] private List<Bow> _bows;
            public Reel reel;
            [Saved] public class Bow { }
        }
        public abstract class Toy : Behaviour
        {
            public Label tag;
        }
        [Saved] public sealed class Label : DataAsset { }
        public abstract class Reel : Behaviour { }
        """;

    // Each line: what is replaced in the source, by what, the error, its line in the source, and a part of its message. In the first two, a
    // "|" separates several replacements.
    //
    // SAVE001: a type is not in the table.             SAVE006: a field has another id.
    // SAVE002: a field of the table is missing.        SAVE007: a type is of another kind.
    // SAVE003: a field is not in the table.            SAVE008: a type with a slot must be sealed.
    // SAVE004: fields have another order.              SAVE009: a type can't be saved.
    // SAVE005: a field has another type.               SAVE010: a field can't be saved.
    [Theory]
    [InlineData("class Bow { }", "class Bow { } [Saved] public class Knot { }", "SAVE001", 7, "Toys.Kite+Knot|nested record||0")]
    [InlineData("public float height;", "", "SAVE002", 2, "'float height' (plain) first")]
    [InlineData("[Saved] private List", "private List", "SAVE002", 2, "'List<Bow> _bows' (nested list) after 'height'")]
    [InlineData("public Label tag;", "", "SAVE002", 2, "after 'reel', declared by Toy")]
    [InlineData("public Reel reel;", "public Reel reel; public int wind;", "SAVE003", 6, "Toys.Kite|component||4|wind|Int32|plain|")]
    [InlineData("float height|Reel reel", "Reel reel|float height", "SAVE004", 4, "'height' is expected")]
    [InlineData("float height", "int height", "SAVE005", 4, "'float height' (plain) is expected")]
    [InlineData("List<Bow>", "Bow[]", "SAVE005", 5, "'List<Bow> _bows' (nested list) is expected")]
    [InlineData("public Reel", "[SavedId(1)] public Reel", "SAVE006", 6, "25b3846b is expected")]
    [InlineData("Label : DataAsset", "Label : Behaviour", "SAVE007", 13, "\"asset\" is expected")]
    [InlineData("class Bow { }", "class Bow(int size) { }", "SAVE007", 7, "nested record, uninitialised")]
    [InlineData("sealed class", "class", "SAVE008", 13, "must be sealed")]
    [InlineData("public abstract class Toy", "[Saved] public abstract class Toy", "SAVE009", 9, "abstract")]
    [InlineData("[Saved] public class Kite", "[Saved] internal class Kite", "SAVE009", 2, "must be public")]
    [InlineData("[Saved] public class Bow", "[SavedBy(typeof(Bow))] public class Bow", "SAVE009", 7, "two public or internal")]
    [InlineData("public float", "public readonly float", "SAVE010", 4, "read-only")]
    [InlineData("class Kite|public Reel", "partial class Kite|} partial class Kite { public Reel", "SAVE010", 6, "another part")]
    public void A_drifting_declaration_is_one_error_at_its_line(string oldText, string newText, string id, int line, string message)
    {
        var build = new Build(Edit(oldText, newText), Table);

        Diagnostic error = Assert.Single(build.FormatErrors);
        Assert.Equal(id, error.Id);
        Assert.Equal(line, error.Location.GetLineSpan().StartLinePosition.Line + 1); // the compiler counts lines from 0
        Assert.Contains(message, error.GetMessage().Replace('\t', '|'));
        Assert.Empty(build.CompilerErrors);
    }

    [Theory]
    [InlineData("public Reel reel;", "public Reel reel; [NotSaved] public int wind; private int _gust; public static int all;")]
    [InlineData("public Reel reel;", "public Reel reel; public Vector3[] path; public List<long> at; public System.Type type;")]
    [InlineData("public Reel reel;", "public Reel reel; public System.Action landed; public int[][] grid; public Bounds box;")]
    public void What_is_not_saved_is_no_error(string oldText, string newText)
    {
        var build = new Build(Edit(oldText, newText), Table);

        Assert.Empty(build.FormatErrors.Concat(build.CompilerErrors));
    }

    [Fact]
    public void A_type_in_the_wrong_namespace_is_told_the_right_one()
    {
        var errors = new Build(Edit("namespace Toys", "namespace Games"), Table).FormatErrors;

        Assert.Equal(3, errors.Count(error => error.GetMessage().EndsWith("It belongs in namespace Toys.")));
    }

    [Fact]
    public void A_sealed_type_that_fields_refer_to_needs_a_slot()
    {
        string tableWithoutSlot = Table.Replace("asset\t0", "asset\t");

        Diagnostic error = Assert.Single(new Build(SOURCE, tableWithoutSlot).FormatErrors);

        Assert.Contains("must not be sealed", error.GetMessage());
    }

    [Fact]
    public void A_type_of_the_table_that_is_missing_or_unmarked_is_an_error_at_its_row()
    {
        string source = Edit("[Saved] public sealed class Label|[Saved] public class Bow", "public sealed class Label|public class Bow");

        var errors = new Build(source, Table).FormatErrors.Select(error => $"{error}").ToList();

        Assert.Equal(2, errors.Count);
        Assert.StartsWith("SavedFormat.tsv(6,1): error SAVE011: 'Toys.Kite+Bow' does not exist", errors[0]);
        Assert.StartsWith("SavedFormat.tsv(7,1): error SAVE011: 'Toys.Label' does not exist", errors[1]);
    }

    [Fact]
    public void An_unreadable_row_is_an_error_at_its_line()
    {
        Diagnostic error = Assert.Single(new Build(SOURCE, Table + "\nToys.Ball\tcomponent\t\t1\tsize").FormatErrors);

        Assert.StartsWith("SavedFormat.tsv(8,1): error SAVE012", $"{error}");
    }

    [Fact]
    public void Only_a_change_to_what_is_saved_writes_the_code_anew()
    {
        var build = new Build(SOURCE, Table);

        Assert.False(build.RegeneratesAfterAdding("class Ball { }"));
        Assert.True(build.RegeneratesAfterAdding("[Saved] class Ball { }"));
    }

    /// <summary>Replaces some texts of the source, all at once, so that two of them can change places.</summary>
    /// <param name="oldText">The texts to replace, separated by "|".</param>
    /// <param name="newText">What comes in their place, in the same order.</param>
    private static string Edit(string oldText, string newText)
    {
        string[] oldTexts = oldText.Split('|');
        string[] newTexts = newText.Split('|');
        string source = SOURCE;
        for (int i = 0; i < oldTexts.Length; i++)
        {
            Assert.Contains(oldTexts[i], SOURCE);
            source = source.Replace(oldTexts[i], $"<{i}>");
        }
        for (int i = 0; i < newTexts.Length; i++) source = source.Replace($"<{i}>", newTexts[i]);
        return source;
    }
}
