namespace Framework.Extensions;

/// <summary>Whole numbers that a thing carries, and counts up and down.</summary>
[Saved]
public class DataHolderInt : DataHolderBase<int>
{
    public int direction = 1; // away from the bound that a ping-pong count overshot last; only the save format asks for it

    public enum ClampType { Clamp, Loop, PingPong }

    public void IncrementValue(int index, int increment)
    {
        if (!Has(index) || increment == 0) return;
        values[index] += increment;
        ValueChanged?.Invoke();
    }

    /// <summary>Counts between two bounds, given in any order. Listeners see the value before it is bounded.</summary>
    public void IncrementAndClampValue(int index, int increment, int clampMin, int clampMax, ClampType clampType)
    {
        if (!Has(index) || increment == 0) return;
        int minimum = Math.Min(clampMin, clampMax);
        int maximum = Math.Max(clampMin, clampMax);
        if (minimum == maximum) values[index] = minimum;
        IncrementValue(index, increment);
        if (Has(index)) Bound(index, minimum, maximum, clampType); // a listener may have taken it away
    }

    private void Bound(int index, int minimum, int maximum, ClampType clampType)
    {
        int value = values[index];
        if (value >= minimum && value <= maximum) return;
        bool isAbove = value > maximum;
        (int crossed, int opposite) = isAbove ? (maximum, minimum) : (minimum, maximum);
        values[index] = clampType == ClampType.Loop ? opposite : crossed;
        if (clampType == ClampType.PingPong) direction = isAbove ? -1 : 1;
    }
}
