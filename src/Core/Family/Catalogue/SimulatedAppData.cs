namespace Framework.Core;

/// <summary>
/// What a tester pretends on the page <see cref="Diagnostics.AppSimulationsTest"/>: whether one game of the family is installed and
/// published. Only that page reads this.
/// </summary>
public class SimulatedAppData(int gameId, bool installed, bool published)
{
    public int gameId = gameId;
    public bool simulatedIsInstalled = installed;
    public bool simulatedInPublished = published; // whether the game counts as published
}
