namespace Quorrel;

/// <summary>A dictionary whose keys are unsigned ints. Any key can be used, and entries can be removed.</summary>
public sealed class UIntDictionary<T>(int capacity) : ChainedTable<uint, T>(capacity, comparer: null)
{
    /// <summary>Adds or replaces a value.</summary>
    public void Insert(uint key, T value) => Store(key, value);

    /// <summary>Makes room for this many further values.</summary>
    public void ReserveMore(int toReserve)
    {
        int needed = Count + toReserve;
        if ((uint)needed > PrimeHelpers.MaxPrimeArrayLength) Resize(PrimeHelpers.MaxPrimeArrayLength, forceNewHashCodes: false);
        else if (needed > Capacity) Resize(PrimeHelpers.GetPrime(needed), forceNewHashCodes: false);
    }
}
