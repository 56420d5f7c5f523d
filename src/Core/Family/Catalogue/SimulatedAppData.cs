namespace Framework.Core;

/// <summary>What a tester has chosen for a game of the family on a developer's page. The game itself doesn't use this.</summary>
public class SimulatedAppData(int gameId, bool installed, bool published)
{
    public int gameId = gameId;
    public bool simulatedIsInstalled = installed;
    public bool simulatedInPublished = published;
}
