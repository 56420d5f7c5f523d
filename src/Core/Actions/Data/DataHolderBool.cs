namespace Framework.Extensions;

/// <summary>Flags of a thing, such as which of its lamps are lit.</summary>
[Saved]
public sealed class DataHolderBool : DataHolderBase<bool>
{
    public bool CheckAnyTrue() => Values.Contains(true);

    /// <summary>Whether all flags are true. They are if there is none.</summary>
    public bool CheckAllTrue() => !Values.Contains(false);

    /// <summary>Whether at <em>most</em> so many flags are true. The name says the opposite, but saved events call it.</summary>
    public bool CheckAtLeastTrue(int howMany)
    {
        int trueFlags = Values.Count(flag => flag);
        return trueFlags <= howMany;
    }

    /// <summary>Makes one random flag true and all others false.</summary>
    public void SetOneRandomTrue()
    {
        if (Count == 0) return;
        int chosen = DrawRandomIndex();
        for (int i = 0; i < Count; i++) values[i] = i == chosen;
        ValueChanged?.Invoke();
    }

    /// <summary>
    /// Changes a flag to its opposite. Unlike other changes, this doesn't raise <see cref="DataHolderBase{T}.ValueChanged"/>.
    /// </summary>
    /// <param name="all">Whether all flags change. The index doesn't matter then.</param>
    public void SwitchValue(int index, bool all)
    {
        if (all)
        {
            for (int i = 0; i < Count; i++) values[i] = !values[i];
        }
        else if (Has(index))
        {
            values[index] = !values[index];
        }
    }
}
