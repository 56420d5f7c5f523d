namespace Framework.Core;

/// <summary>
/// Collects which games were shown, until they are reported. Each report is a bundle of games that one view has shown. As the length of a
/// report is limited, a view may need several bundles.
/// </summary>
public class ImpressionBatcher
{
    private readonly List<BundledImpressionData> _bundledImpressions = [];

    /// <param name="sender">The view that showed the game, such as "verticalbanner.element".</param>
    /// <param name="index">The number of the version in which the game's picture was shown, or -1 if there is only one.</param>
    /// <param name="target">The short name of the game.</param>
    public void AddImpression(string sender, int index, string target)
    {
        foreach (BundledImpressionData bundle in _bundledImpressions)
        {
            if (bundle.Sender == sender && bundle.TryAdd(target, index)) return;
        }
        var newBundle = new BundledImpressionData(sender);
        if (newBundle.TryAdd(target, index)) _bundledImpressions.Add(newBundle);
        else Debug.LogError($"'{target}' is too long to be reported.");
    }

    /// <summary>Returns all bundles that were collected since <see cref="ClearImpressions"/>.</summary>
    public IEnumerable<BundledImpressionData> IterateImpressions() => _bundledImpressions;

    public void ClearImpressions() => _bundledImpressions.Clear();
}

/// <summary>Games that one view has shown, as many as fit into one report.</summary>
/// <param name="sender">The view, such as "verticalbanner.element".</param>
public class BundledImpressionData(string sender)
{
    private const int MAX_TEXT_LENGTH = 99; // characters that the analytics service takes

    private readonly List<(string Target, int Index)> _shownGames = []; // with the numbers of their pictures' versions

    public string Sender => sender;

    /// <summary>The short names of the games.</summary>
    public IReadOnlyList<string> Targets => [.. _shownGames.Select(game => game.Target)];

    /// <summary>For each of the <see cref="Targets"/>, the version in which its picture was shown, or -1 if there is only one.</summary>
    public IReadOnlyList<int> Indexes => [.. _shownGames.Select(game => game.Index)];

    /// <summary>Adds a game if the report has room for it.</summary>
    /// <returns>False if it has none.</returns>
    public bool TryAdd(string target, int index)
    {
        _shownGames.Add((target, index));
        if (GetTargetString().Length <= MAX_TEXT_LENGTH) return true;
        _shownGames.RemoveAt(_shownGames.Count - 1);
        return false;
    }

    /// <summary>Lists the games for the report, such as "a1:-1;b7:0".</summary>
    public string GetTargetString() => string.Join(';', _shownGames.Select(game => $"{game.Target}:{game.Index}"));
}
