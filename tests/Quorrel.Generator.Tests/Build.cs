using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Quorrel.Generator.Tests;

/// <summary>
/// Builds some declarations, and checks them against a table of the save format, as the build of the game does. This runs the generator
/// that writes the save code.
/// </summary>
internal sealed class Build
{
    // The namespaces that every file of the game may use without a word.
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

    /// <param name="source">The declarations, as C# code.</param>
    /// <param name="table">The table, as the text of its file.</param>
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

    /// <summary>The declarations together with the generated save code.</summary>
    public Compilation Output { get; }

    /// <summary>What the generator objects to: declarations and table don't agree.</summary>
    public ImmutableArray<Diagnostic> FormatErrors { get; }

    /// <summary>What the compiler objects to, in the declarations or in the generated code.</summary>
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
