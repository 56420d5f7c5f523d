using System.Reflection;
using System.Runtime.Loader;

namespace Quorrel.Generator.Tests;

/// <summary>
/// A test with all saved types of the game, but without the game: their declarations are made from the table of the save format, built, and
/// loaded into this process.
/// </summary>
public abstract class WholeFormatTest : GameTest
{
    // The registry of saved types is filled once in a process, so these types must be loaded before anything asks for it.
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

    /// <summary>The build of all declarations.</summary>
    private protected static Build WholeFormat { get; }

    /// <summary>The types that have come out of that build.</summary>
    protected static Assembly Declared { get; }

    protected SaveStore Store { get; }

    public override void Dispose()
    {
        Store.Dispose();
        base.Dispose();
    }
}
