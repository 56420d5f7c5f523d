using Content;

namespace Play;

/// <summary>A test of a prop, which stands alone on a workbench.</summary>
public abstract class PropTest : PlaceTest
{
    /// <param name="furnish">
    /// A static method of the test's class, whose workbench the gallery shows too. None if each test calls <see cref="Furnish"/>.
    /// </param>
    protected PropTest(Action<Stage>? furnish = null)
    {
        if (furnish is not null) Furnish(furnish);
    }

    /// <summary>Begins a new game, in a small room that holds only this.</summary>
    protected void Furnish(Action<Stage> furnish)
    {
        PlaceDefinition bench = new Workbench(furnish).Define();
        StartGame(GameContent.GoingOnTo(bench));
        Enter(bench);
    }
}
