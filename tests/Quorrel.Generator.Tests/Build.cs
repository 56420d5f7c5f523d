using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Quorrel.Generator.Tests;

/// <summary>A build of some declarations against a table, as that of the game would run.</summary>
internal sealed class Build
{
    private const string USINGS = "global using System.Collections.Generic; global using System.Numerics; global using Engine; "
        + "global using Quorrel; global using Object = Engine.Object;";

    private static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(path => Path.GetFileName(path).Split('.') is ["System", ..] or ["Engine" or "Quorrel", "dll"])
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

    private readonly CSharpCompilation _input;
    private readonly GeneratorDriver _driver;

    public Build(string source, string table)
    {
        _input = CSharpCompilation.Create(
            "Core",
            [CSharpSyntaxTree.ParseText(USINGS), CSharpSyntaxTree.ParseText(source, path: "Game.cs")],
            References,
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        _driver = CSharpGeneratorDriver
            .Create(
                [new SerializerGenerator().AsSourceGenerator()],
                [new Table(table)],
                driverOptions: new(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true))
            .RunGeneratorsAndUpdateCompilation(_input, out var output, out var errors);
        Output = output;
        FormatErrors = errors;
    }

    public Compilation Output { get; }

    public ImmutableArray<Diagnostic> FormatErrors { get; }

    public IEnumerable<Diagnostic> CompilerErrors =>
        Output.GetDiagnostics().Where(diagnostic => diagnostic.Severity == DiagnosticSeverity.Error);

    public string GeneratedCode => _driver.GetRunResult().GeneratedTrees.Single().ToString();

    /// <summary>Whether adding a file makes the generator write its code anew.</summary>
    public bool RegeneratesAfterAdding(string source) =>
        _driver.RunGenerators(_input.AddSyntaxTrees(CSharpSyntaxTree.ParseText(source))).GetRunResult().Results.Single()
            .TrackedOutputSteps.SelectMany(steps => steps.Value).SelectMany(step => step.Outputs)
            .Any(output => output.Reason != IncrementalStepRunReason.Cached);

    private sealed class Table(string text) : AdditionalText
    {
        public override string Path => "SavedFormat.tsv";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
