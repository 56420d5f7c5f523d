namespace Framework.Extensions;

/// <summary>Whole numbers that a thing stores and counts up and down, such as how many slices are on a pizza.</summary>
[Saved]
public class DataHolderInt : DataHolderBase<int>
{
    // 1 if a PingPong count has passed its lower bound last, and -1 if it has passed its upper one. Only the save format asks for this.
    public int direction = 1;

    /// <summary>What happens to a value that is counted past a bound.</summary>
    public enum ClampType
    {
        /// <summary>The value stays at the bound.</summary>
        Clamp,

        /// <summary>The value goes on from the other bound.</summary>
        Loop,

        /// <summary>The value stays at the bound, as for Clamp. <see cref="direction"/> then says which way leads back.</summary>
        PingPong,
    }

    /// <summary>Adds to a value.</summary>
    public void IncrementValue(int index, int increment)
    {
        if (!Has(index) || increment == 0) return;
        values[index] += increment;
        ValueChanged?.Invoke();
    }

    /// <summary>
    /// Adds to a value, but keeps it between two bounds. Listeners of the change are called before the second step, and may see a value
    /// outside the bounds.
    /// </summary>
    /// <param name="clampMin">One bound, which may also be the higher one.</param>
    /// <param name="clampMax">The other bound.</param>
    public void IncrementAndClampValue(int index, int increment, int clampMin, int clampMax, ClampType clampType)
    {
        if (!Has(index) || increment == 0) return;
        int minimum = Math.Min(clampMin, clampMax);
        int maximum = Math.Max(clampMin, clampMax);

        // Between equal bounds, the old value mustn't matter, neither for what listeners see nor for the direction.
        if (minimum == maximum) values[index] = minimum;
        IncrementValue(index, increment);
        if (Has(index)) KeepBetween(minimum, maximum, index, clampType); // a listener may have removed the value
    }

    private void KeepBetween(int minimum, int maximum, int index, ClampType clampType)
    {
        if (values[index] > maximum)
        {
            values[index] = clampType == ClampType.Loop ? minimum : maximum;
            if (clampType == ClampType.PingPong) direction = -1;
        }
        else if (values[index] < minimum)
        {
            values[index] = clampType == ClampType.Loop ? maximum : minimum;
            if (clampType == ClampType.PingPong) direction = 1;
        }
    }
}
