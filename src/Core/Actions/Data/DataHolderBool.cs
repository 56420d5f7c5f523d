namespace Framework.Extensions;

/// <summary>Flags that a thing carries: which of its lamps are lit, whether it stands in the blender.</summary>
[Saved]
public sealed class DataHolderBool : DataHolderBase<bool>
{
    public bool CheckAnyTrue() => Values.Contains(true);

    public bool CheckAllTrue() => !Values.Contains(false);

    /// <summary>Whether at <em>most</em> that many are true, whatever the name says.</summary>
    public bool CheckAtLeastTrue(int howMany) => Values.Count(value => value) <= howMany;

    public void SetOneRandomTrue()
    {
        if (Count == 0) return;
        int drawn = DrawIndex();
        for (int i = 0; i < Count; i++) values[i] = i == drawn;
        ValueChanged?.Invoke();
    }

    /// <summary>Turns one flag over, or all of them, and tells nobody.</summary>
    public void SwitchValue(int index, bool all)
    {
        for (int i = 0; i < Count; i++)
        {
            if (all || i == index) values[i] = !values[i];
        }
    }
}
