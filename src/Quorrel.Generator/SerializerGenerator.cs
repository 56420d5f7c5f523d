using System.Collections.Immutable;

namespace Quorrel.Generator;

/// <summary>
/// Writes the save and load code of every type marked <c>[Saved]</c>, and checks the declarations against the table of the
/// save format where the project has one.
/// </summary>
[Generator]
public sealed class SerializerGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var table = context.AdditionalTextsProvider
            .Where(file => Path.GetFileName(file.Path) == FormatTable.FILE_NAME)
            .Select((file, cancel) => new FormatTable(file.Path, file.GetText(cancel) ?? SourceText.From("")))
            .Collect()
            .Select((tables, _) => tables.FirstOrDefault());
        var surroundings = context.CompilationProvider.Combine(table).Select((both, _) => ProjectSurvey.Of(both.Left, both.Right));

        var family = TypesMarked(Symbols.SAVED, context).Combine(TypesMarked(Symbols.SAVED_BY, context))
            .Select((both, _) => new ValueList<SavedType>(both.Left.Concat(both.Right)))
            .Combine(surroundings).Combine(table)
            .Select((all, _) => new SavedTypeSet(all.Left.Left, all.Left.Right, all.Right));

        context.RegisterSourceOutput(family, Emit);
        context.RegisterSourceOutput(family.Combine(table), (output, both) => Check(output, both.Left, both.Right));
    }

    private static IncrementalValueProvider<ImmutableArray<SavedType>> TypesMarked(
        string attribute, IncrementalGeneratorInitializationContext context) =>
        context.SyntaxProvider.ForAttributeWithMetadataName(
            attribute,
            (node, _) => node is TypeDeclarationSyntax,
            (marked, _) => MarkedTypes.Describe((INamedTypeSymbol)marked.TargetSymbol)).Collect();

    private static void Emit(SourceProductionContext output, SavedTypeSet family)
    {
        if (family.Types.Count > 0) output.AddSource($"{family.ClassName}.g.cs", new SaveClassWriter(family).Emit());
    }

    private static void Check(SourceProductionContext output, SavedTypeSet family, FormatTable? table)
    {
        foreach (Diagnostic obstacle in family.FindErrors()) output.ReportDiagnostic(obstacle);
        if (table is not null) new TableCheck(table, family, output.ReportDiagnostic).Run();
    }
}
