namespace Quorrel;

/// <summary>Chooses the sizes of hash tables. These are prime numbers, because keys then spread well over the table.</summary>
public static class PrimeHelpers
{
    /// <summary>The largest prime number that an array can have as its length.</summary>
    public const int MaxPrimeArrayLength = 0x7FEFFFFD;

    // Each is about 1.2 times the one before. GetPrime calculates larger ones.
    private static ReadOnlySpan<int> Primes =>
    [
        3, 7, 11, 17, 23, 29, 37, 47, 59, 71, 89, 107, 131, 163, 197, 239, 293, 353, 431, 521, 631, 761, 919, 1103, 1327,
        1597, 1931, 2333, 2801, 3371, 4049, 4861, 5839, 7013, 8419, 10103, 12143, 14591, 17519, 21023, 25229, 30293, 36353,
        43627, 52361, 62851, 75431, 90523, 108631, 130363, 156437, 187751, 225307, 270371, 324449, 389357, 467237, 560689,
        672827, 807403, 968897, 1162687, 1395263, 1674319, 2009191, 2411033, 2893249, 3471899, 4166287, 4999559, 5999471,
        7199369,
    ];

    public static bool IsPrime(int candidate)
    {
        if (candidate % 2 == 0) return candidate == 2;
        int limit = (int)Math.Sqrt(candidate);
        for (int divisor = 3; divisor <= limit; divisor += 2)
        {
            if (candidate % divisor == 0) return false;
        }
        return true;
    }

    /// <summary>Returns a prime number that is at least as large as the given number, and not much larger.</summary>
    public static int GetPrime(int min)
    {
        foreach (int prime in Primes)
        {
            if (prime >= min) return prime;
        }
        for (int candidate = min | 1; candidate < int.MaxValue; candidate += 2)
        {
            if (IsPrime(candidate)) return candidate;
        }
        return min;
    }

    /// <summary>Returns the next size for a table that is full: a prime number of about twice the old size.</summary>
    public static int ExpandPrime(int oldSize)
    {
        int newSize = 2 * oldSize;
        return (uint)newSize > MaxPrimeArrayLength ? MaxPrimeArrayLength : GetPrime(newSize);
    }
}
