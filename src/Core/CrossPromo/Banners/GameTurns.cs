namespace Framework.Core;

/// <summary>Chooses which game is next, where several take turns on one spot. A game whose pictures can't be loaded is skipped.</summary>
internal sealed class GameTurns
{
    private readonly HashSet<GameInfo> _gamesWithBrokenPictures = [];
    private int? _activeGameIndex;
    private int _triesSinceActiveGame; // how many games were tried since the one on the screen was shown

    /// <summary>The index of the game on the screen. Null before the first game.</summary>
    public int? ActiveGameIndex => _activeGameIndex;

    /// <summary>Remembers which game is on the screen now. The next turn goes to the game after it.</summary>
    public void SetActiveGame(int index)
    {
        _activeGameIndex = index;
        ForgetTries();
    }

    /// <summary>Makes the next turn go to the game after the one on the screen, whatever was tried since.</summary>
    public void ForgetTries() => _triesSinceActiveGame = 0;

    /// <summary>Chooses the game after the last that was tried, and counts that as another try.</summary>
    /// <param name="gameCount">How many games take turns now.</param>
    public int TakeNextIndex(int gameCount)
    {
        int indexAfterActive = _activeGameIndex is { } active ? active + 1 : 0;
        int next = (indexAfterActive + _triesSinceActiveGame) % gameCount;
        _triesSinceActiveGame++;
        return next;
    }

    /// <summary>Remembers that a game's pictures are broken.</summary>
    /// <returns>Whether this is the game's first error. Only that one should be logged, and not one at each turn.</returns>
    public bool AddBroken(GameInfo game) => _gamesWithBrokenPictures.Add(game);
}
