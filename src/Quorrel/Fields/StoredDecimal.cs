namespace Quorrel;

/// <summary>A decimal's four words in the order of the format, which is not their order in memory.</summary>
internal readonly record struct StoredDecimal(int Low, int Middle, int High, int Flags)
{
    public static StoredDecimal From(decimal value)
    {
        Span<int> words = stackalloc int[4];
        decimal.GetBits(value, words);
        return new StoredDecimal(words[0], words[1], words[2], words[3]);
    }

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
