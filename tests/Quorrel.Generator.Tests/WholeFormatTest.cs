using System.Reflection;
using System.Runtime.Loader;

namespace Quorrel.Generator.Tests;

/// <summary>A test in a process whose game is the whole table, declared and built on the spot.</summary>
public abstract class WholeFormatTest : GameTest
{
    // The registry is filled once, so this game must be loaded before anything asks for it.
    static WholeFormatTest()
    {
        WholeFormat = new Build(TableDeclarations.Source(), SavedTable.Text);
        using var image = new MemoryStream();
        var result = WholeFormat.Output.Emit(image);
        Assert.True(result.Success, string.Join('\n', WholeFormat.CompilerErrors.Take(10)));
        image.Position = 0;
        Declared = AssemblyLoadContext.Default.LoadFromStream(image);
    }

    protected WholeFormatTest() => Store = new SaveStore();

    private protected static Build WholeFormat { get; }

    protected static Assembly Declared { get; }

    protected SaveStore Store { get; }

    public override void Dispose()
    {
        Store.Dispose();
        base.Dispose();
    }
}
