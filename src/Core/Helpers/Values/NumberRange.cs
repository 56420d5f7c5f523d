namespace Framework.Utility;

/// <summary>A range of whole numbers with a name. Its ends must differ.</summary>
public class NumberRange(int min = 0, int max = 1, string name = "unnamed")
{
    /// <summary>Which ends belong to the range: only the minimum, only the maximum, none, or both.</summary>
    public enum ComparisonMethod { EqMinOnly, EqMaxOnly, EqNone, Eq }

    public int Minimum { get; } = min != max ? min : throw new ArgumentException("Minimum and maximum cannot be equal!");

    public int Maximum { get; } = max;

    public string Name { get; set; } = name;

    /// <summary>Returns whether a number lies in the range. If the minimum is larger than the maximum, no number does.</summary>
    /// <param name="ends">Which ends belong to the range.</param>
    public bool Verify(int number, ComparisonMethod ends = ComparisonMethod.Eq) => ends switch
    {
        ComparisonMethod.EqMinOnly => Minimum <= number && number < Maximum,
        ComparisonMethod.EqMaxOnly => Minimum < number && number <= Maximum,
        ComparisonMethod.EqNone => Minimum < number && number < Maximum,
        ComparisonMethod.Eq => Minimum <= number && number <= Maximum,
        _ => throw new ArgumentException("Bad comparison method!"),
    };

    /// <summary>Lists all numbers from the smaller end to the larger one, with both ends.</summary>
    public int[] GetArray() => [.. Enumerable.Range(Math.Min(Minimum, Maximum), Math.Abs(Maximum - Minimum) + 1)];

    public override string ToString() => $"[{Minimum}-{Maximum}]";
}
