namespace Framework.Core;

/// <summary>Collects which apps were shown where.</summary>
public class ImpressionBatcher
{
    private readonly List<BundledImpressionData> _bundledImpressions = [];

    public void AddImpression(string sender, int index, string target)
    {
        if (_bundledImpressions.Exists(bundle => bundle.Sender == sender && bundle.TryAdd(target, index))) return;
        var fresh = new BundledImpressionData(sender);
        if (fresh.TryAdd(target, index)) _bundledImpressions.Add(fresh);
        else Debug.LogError($"'{target}' is too long to be reported.");
    }

    public IEnumerable<BundledImpressionData> IterateImpressions() => _bundledImpressions;

    public void ClearImpressions() => _bundledImpressions.Clear();
}

/// <summary>The apps that one place has shown: as many as one event can name.</summary>
public class BundledImpressionData(string sender)
{
    private const int LIMIT = 100; // letters of an event's text

    private readonly List<string> _targets = []; // by their short identifiers
    private readonly List<int> _indexes = [];

    public string Sender => sender;

    public IReadOnlyList<string> Targets => _targets;

    /// <summary>For each of the <see cref="Targets"/>, the value that this install saw; −1 if all see the same.</summary>
    public IReadOnlyList<int> Indexes => _indexes;

    /// <summary>False, and nothing changes, if it is full.</summary>
    public bool TryAdd(string target, int index)
    {
        _targets.Add(target);
        _indexes.Add(index);
        if (GetTargetString().Length < LIMIT) return true;
        _targets.RemoveAt(_targets.Count - 1);
        _indexes.RemoveAt(_indexes.Count - 1);
        return false;
    }

    /// <summary>Such as "a1:-1;b7:0".</summary>
    public string GetTargetString() => string.Join(';', _targets.Zip(_indexes, (target, index) => $"{target}:{index}"));
}
