namespace Quorrel;

/// <summary>A map from unsigned ints to values, with removal.</summary>
public sealed class UIntDictionary<T>(int capacity) : ChainedTable<uint, T>(capacity, null)
{
    /// <summary>Adds or replaces.</summary>
    public void Insert(uint key, T value) => Store(key, value);

    /// <summary>Makes room for this many more pairs.</summary>
    public void ReserveMore(int toReserve)
    {
        int needed = Count + toReserve;
        if ((uint)needed > PrimeHelpers.MaxPrimeArrayLength) Resize(PrimeHelpers.MaxPrimeArrayLength, false);
        else if (needed > Capacity) Resize(PrimeHelpers.GetPrime(needed), false);
    }
}
