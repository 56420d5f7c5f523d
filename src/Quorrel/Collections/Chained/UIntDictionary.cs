namespace Quorrel;

/// <summary>A dictionary whose keys are unsigned ints. Any key can be used, and entries can be removed.</summary>
public sealed class UIntDictionary<T>(int capacity) : ChainedTable<uint, T>(capacity, comparer: null)
{
    /// <summary>Adds or replaces a value.</summary>
    public void Insert(uint key, T value) => Store(key, value);

    /// <summary>Makes room for this many further values, as far as an array can have so many.</summary>
    public void ReserveMore(int toReserve)
    {
        int needed = Count + toReserve;
        bool isTooMuch = needed < 0 || needed > PrimeHelpers.MaxPrimeArrayLength; // the sum is negative if it exceeds an int
        if (isTooMuch) Resize(PrimeHelpers.MaxPrimeArrayLength, forceNewHashCodes: false);
        else if (needed > Capacity) Resize(PrimeHelpers.GetPrime(needed), forceNewHashCodes: false);
    }
}
