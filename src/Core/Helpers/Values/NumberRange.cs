namespace Framework.Utility;

/// <summary>A range of whole numbers with a name.</summary>
public class NumberRange(int _min = 0, int _max = 1, string name = "unnamed")
{
    /// <summary>Which ends belong to the range: only the minimum, only the maximum, none, or both.</summary>
    public enum ComparisonMethod { EqMinOnly, EqMaxOnly, EqNone, Eq }

    private readonly int _nrMin = _min != _max ? _min : throw new ArgumentException("Minimum and maximum cannot be equal!");
    private readonly int _nrMax = _max;

    public int Minimum => _nrMin;

    public int Maximum => _nrMax;

    public string Name { get; set; } = name;

    /// <summary>Returns whether a number lies in the range.</summary>
    public bool Verify(int nr, ComparisonMethod m = ComparisonMethod.Eq) => m switch
    {
        ComparisonMethod.EqMinOnly => Minimum <= nr && nr < Maximum,
        ComparisonMethod.EqMaxOnly => Minimum < nr && nr <= Maximum,
        ComparisonMethod.EqNone => Minimum < nr && nr < Maximum,
        ComparisonMethod.Eq => Minimum <= nr && nr <= Maximum,
        _ => throw new ArgumentException("Bad comparison method!"),
    };

    /// <summary>Lists all numbers from the smaller end to the larger one, with both ends.</summary>
    public int[] GetArray() => [.. Enumerable.Range(Math.Min(Minimum, Maximum), Math.Abs(Maximum - Minimum) + 1)];

    public override string ToString() => $"[{Minimum}-{Maximum}]";
}
