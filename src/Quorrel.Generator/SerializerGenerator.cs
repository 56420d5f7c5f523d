using System.Collections.Immutable;

namespace Quorrel.Generator;

/// <summary>
/// Writes the code that saves and loads each type marked <c>[Saved]</c>. In the project that has the table of the save format, it also
/// reports each declaration that no longer agrees with the table as a build error.
/// </summary>
/// <remarks>
/// <c>Declarations</c> reads the marked types from the project, and <c>Table</c> reads and checks the table. <c>Emission</c> writes the
/// code. The compiler repeats only those of the steps below whose input has changed. Marked types and facts are gathered anew
/// whenever the code changes, but they are compared by their values (<c>Model</c>). So the later steps are repeated only if one of these
/// values differs, or if the table was edited.
/// </remarks>
[Generator]
public sealed class SerializerGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValueProvider<FormatTable?> table = context.AdditionalTextsProvider
            .Where(file => Path.GetFileName(file.Path) == FormatTable.FILE_NAME)
            .Select((file, cancel) => new FormatTable(file.Path, file.GetText(cancel) ?? SourceText.From("")))
            .Collect()
            .Select((tables, _) => tables.FirstOrDefault());

        IncrementalValueProvider<ProjectFacts> facts = context.CompilationProvider.Combine(table)
            .Select((both, _) => ProjectSurvey.Of(compilation: both.Left, table: both.Right));

        IncrementalValueProvider<ValueList<SavedType>> markedTypes = TypesMarked(Symbols.SAVED, context)
            .Combine(TypesMarked(Symbols.SAVED_BY, context))
            .Select((both, _) => new ValueList<SavedType>(both.Left.Concat(both.Right)));

        IncrementalValueProvider<SavedTypeSet> savedTypes = markedTypes.Combine(facts).Combine(table).Select((all, _) =>
        {
            var ((marked, projectFacts), formatTable) = all;
            return new SavedTypeSet(marked, projectFacts, formatTable);
        });

        context.RegisterSourceOutput(savedTypes, WriteCode);
        context.RegisterSourceOutput(savedTypes.Combine(table), (output, both) => ReportErrors(output, both.Left, both.Right));
    }

    private static IncrementalValueProvider<ImmutableArray<SavedType>> TypesMarked(
        string attribute, IncrementalGeneratorInitializationContext context) =>
        context.SyntaxProvider.ForAttributeWithMetadataName(
            attribute,
            (node, _) => node is TypeDeclarationSyntax,
            (marked, _) => MarkedTypes.Describe((INamedTypeSymbol)marked.TargetSymbol)).Collect();

    private static void WriteCode(SourceProductionContext output, SavedTypeSet savedTypes)
    {
        if (savedTypes.Types.Count == 0) return;
        output.AddSource($"{savedTypes.ClassName}.g.cs", new SaveClassWriter(savedTypes).Write());
    }

    private static void ReportErrors(SourceProductionContext output, SavedTypeSet savedTypes, FormatTable? table)
    {
        foreach (Diagnostic error in savedTypes.FindErrors()) output.ReportDiagnostic(error);
        if (table is not null) new TableCheck(table, savedTypes, output.ReportDiagnostic).Run();
    }
}
