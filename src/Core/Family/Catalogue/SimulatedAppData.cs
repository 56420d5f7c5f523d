namespace Framework.Core;

/// <summary>What a test pretends of an app of the family.</summary>
public class SimulatedAppData(int gameId, bool installed, bool published)
{
    public int gameId = gameId;
    public bool simulatedIsInstalled = installed;
    public bool simulatedInPublished = published;
}
