using Quorrel;

namespace Support;

/// <summary>
/// Makes damaged copies of a file, by chance. The same seed always leads to the same damage. <see cref="Effort"/> says how many copies
/// there are.
/// </summary>
public static class Mutations
{
    // Words that often show faults in code which reads files: lengths that can't be true, and numbers that are none.
    private static readonly int[] TellingWords =
        [0, 1, -1, -2, -8, -16, 255, 0x10000, 0x7FC00000, 0x7F800000, 0x3FFFFFFF, int.MaxValue, int.MinValue];

    /// <summary>Makes the damaged copies.</summary>
    /// <param name="oneIn">Makes only one in so many of the usual number of copies, for a test that has many files.</param>
    public static IEnumerable<(int Seed, byte[] Bytes)> Of(byte[] file, int oneIn = 1)
    {
        int rounds = Effort.MutationRounds;
        int first = (Effort.Seed - 1) * rounds;
        for (int seed = first; seed < first + rounds / oneIn; seed++) yield return (seed, Damage(file, seed));
    }

    /// <summary>Makes a copy of a file that is damaged in one to three places.</summary>
    public static byte[] Damage(byte[] file, int seed)
    {
        var random = new Random(seed);
        byte[] bytes = [.. file];
        int wounds = random.Next(1, 4);
        while (wounds-- > 0 && bytes.Length > sizeof(long)) bytes = Wound(bytes, random);
        return bytes;
    }

    private static byte[] Wound(byte[] bytes, Random random)
    {
        int at = random.Next(bytes.Length - sizeof(long));
        int from = random.Next(bytes.Length - sizeof(long));
        switch (random.Next(12))
        {
            case 0: return bytes[..at]; // the end is cut off
            case 1: return [.. bytes[..at], .. bytes[from..]]; // a part is lost or doubled
            case < 5: bytes[at] ^= (byte)(1 << random.Next(8)); break; // one bit has changed
            case < 7: BitConverter.TryWriteBytes(bytes.AsSpan(at), TellingWords[random.Next(TellingWords.Length)]); break;
            case 7: SwapTypes(bytes, random); break;
            case 8: Array.Copy(bytes, from, bytes, at, sizeof(long)); break; // some bytes are those of another place
            default: Renumber(bytes, at, random); break;
        }
        return bytes;
    }

    // Most damage by chance is noticed at once, because some length is wrong. The next two methods leave all lengths right, and so lead to
    // faults in the code that comes later: references to the wrong objects, and fields of another type.

    /// <summary>Replaces a number that looks like the identifier of an object by another one.</summary>
    private static void Renumber(byte[] bytes, int at, Random random)
    {
        const int IDENTIFIERS = 90; // about as many as the files of the tests have
        while (at < bytes.Length - sizeof(int) && !MayBeIdentifier()) at++;
        BitConverter.TryWriteBytes(bytes.AsSpan(at), random.Next(-IDENTIFIERS / 4, IDENTIFIERS));

        // A 4 is mostly the length of a number.
        bool MayBeIdentifier() => BitConverter.ToInt32(bytes, at) is not (0 or 4) and > -IDENTIFIERS and < IDENTIFIERS;
    }

    /// <summary>Makes an object one of another type, if the file has an object of the type that is drawn by lot.</summary>
    private static void SwapTypes(byte[] bytes, Random random)
    {
        IReadOnlyList<Type> types = SerializationMappings.RegisteredTypes;
        int at = bytes.AsSpan().IndexOf(BitConverter.GetBytes(AnyTypeId()));
        if (at >= 0) BitConverter.TryWriteBytes(bytes.AsSpan(at), AnyTypeId());

        long AnyTypeId() => types[random.Next(types.Count)].GetTypeID();
    }
}
