namespace Quorrel;

/// <summary>
/// A decimal as save files have it: four words of 32 bits. In memory, a decimal has the same words in another order, so it cannot be copied
/// as it is.
/// </summary>
internal readonly record struct StoredDecimal(int Low, int Middle, int High, int Flags)
{
    public static StoredDecimal From(decimal value)
    {
        Span<int> words = stackalloc int[4];
        decimal.GetBits(value, words);
        return new StoredDecimal(words[0], words[1], words[2], words[3]);
    }

    /// <exception cref="DamagedDataException">The words are not those of any decimal.</exception>
    public decimal ToDecimal()
    {
        try
        {
            return new decimal([Low, Middle, High, Flags]);
        }
        catch (ArgumentException error)
        {
            throw new DamagedDataException($"Saved data is damaged: 0x{Flags:X8} is no decimal's sign and scale.", error);
        }
    }
}
