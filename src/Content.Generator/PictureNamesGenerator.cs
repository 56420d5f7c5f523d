using Microsoft.CodeAnalysis;

namespace Content.Generator;

/// <summary>
/// Writes a name in code for each picture, such as <c>Pictures.Kitchen.Fridge</c>, and for each icon, such as <c>Icons.Abacus</c>. So the
/// compiler reports a picture that is gone.
/// </summary>
[Generator]
public sealed class PictureNamesGenerator : IIncrementalGenerator
{
    private const string FOLDER = "/Pictures/";
    private const string ENDING = ".svg";
    private const string ICON_TABLE = "Icons.tsv"; // its first column has the names of the icons

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var pictures = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith(ENDING, StringComparison.Ordinal))
            .Select(static (file, _) => PathInPictures(file))
            .Collect();
        context.RegisterSourceOutput(pictures, static (output, paths) =>
            output.AddSource("Pictures.g.cs", NameWriter.Write("Pictures", paths)));

        var icons = context.AdditionalTextsProvider
            .Where(static file => Path.GetFileName(file.Path) == ICON_TABLE)
            .Select(static (file, cancellation) => file.GetText(cancellation)?.ToString() ?? "");
        context.RegisterSourceOutput(icons, static (output, table) =>
            output.AddSource("Icons.g.cs", NameWriter.Write("Icons", FirstColumn(table))));
    }

    /// <summary>Returns the path below the folder Pictures, without the ending, such as "kitchen/fridge".</summary>
    private static string PathInPictures(AdditionalText file)
    {
        var path = file.Path.Replace('\\', '/');
        var start = path.LastIndexOf(FOLDER, StringComparison.Ordinal) + FOLDER.Length;
        return path.Substring(start, path.Length - start - ENDING.Length);
    }

    private static IEnumerable<string> FirstColumn(string table) =>
        table.Split('\n').Where(line => line.Contains('\t') && line[0] != '#').Select(line => line.Split('\t')[0]);
}
