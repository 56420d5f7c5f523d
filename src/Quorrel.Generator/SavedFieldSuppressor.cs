using System.Collections.Immutable;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Quorrel.Generator;

/// <summary>
/// Suppresses the warnings that a private field marked <c>[Saved]</c> is never set or never read. The compiler doesn't see that loading
/// sets such a field, and that saving reads it.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class SavedFieldSuppressor : DiagnosticSuppressor
{
    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions { get; } =
    [
        new("SAVE101", "CS0649", "Loading sets a saved field."),
        new("SAVE102", "CS0169", "Saving and loading use a saved field."),
        new("SAVE103", "CS0414", "Saving reads a saved field."),
    ];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (Diagnostic warning in context.ReportedDiagnostics)
        {
            if (warning.Location.SourceTree is not { } tree) continue;

            SyntaxNode declaration = tree.GetRoot(context.CancellationToken).FindNode(warning.Location.SourceSpan);
            ISymbol? field = context.GetSemanticModel(tree).GetDeclaredSymbol(declaration, context.CancellationToken);
            if (field?.HasAttribute(Symbols.SAVED) != true) continue;

            SuppressionDescriptor reason = SupportedSuppressions.First(each => each.SuppressedDiagnosticId == warning.Id);
            context.ReportSuppression(Suppression.Create(reason, warning));
        }
    }
}
