using Quorrel;

namespace Support;

/// <summary>
/// Makes damaged copies of a file, by chance. The same seed always leads to the same damage. <see cref="Effort"/> says how many copies
/// there are.
/// </summary>
public static class Mutations
{
    // Numbers that often show faults in code which reads files: lengths that can't be true, and the bits of NaN and infinity.
    private static readonly int[] TellingWords =
        [0, 1, -1, -2, -8, -16, 255, 0x10000, 0x7FC00000, 0x7F800000, 0x3FFFFFFF, int.MaxValue, int.MinValue];

    /// <summary>Makes the damaged copies.</summary>
    /// <param name="oneIn">Makes only one in so many of the usual number of copies, for a test that has many files.</param>
    public static IEnumerable<(int Seed, byte[] Bytes)> DamagedCopiesOf(byte[] file, int oneIn = 1)
    {
        int rounds = Effort.MutationRounds;
        int first = (Effort.Seed - 1) * rounds; // each seed of the whole run has seeds of its own here
        for (int seed = first; seed < first + rounds / oneIn; seed++) yield return (seed, Damage(file, seed));
    }

    /// <summary>Makes a copy of a file that is damaged in one to three places.</summary>
    public static byte[] Damage(byte[] file, int seed)
    {
        var random = new Random(seed);
        byte[] bytes = [.. file];
        int places = random.Next(1, 4);
        for (int i = 0; i < places && bytes.Length > sizeof(long); i++) bytes = DamageOnePlace(bytes, random);
        return bytes;
    }

    /// <summary>Damages some bytes at a random place. Some kinds of damage are more likely than others.</summary>
    /// <returns>The changed array, or a new one if its length is different.</returns>
    private static byte[] DamageOnePlace(byte[] bytes, Random random)
    {
        int at = random.Next(bytes.Length - sizeof(long));
        int from = random.Next(bytes.Length - sizeof(long));
        switch (random.Next(12))
        {
            case 0: // the end is cut off
                return bytes[..at];
            case 1: // a part is lost or doubled
                return [.. bytes[..at], .. bytes[from..]];
            case 2 or 3 or 4: // one bit has changed
                bytes[at] ^= (byte)(1 << random.Next(8));
                break;
            case 5 or 6:
                BitConverter.TryWriteBytes(bytes.AsSpan(at), TellingWords[random.Next(TellingWords.Length)]);
                break;
            case 7:
                ChangeTypeOfObject(bytes, random);
                break;
            case 8: // some bytes are those of another place
                Array.Copy(bytes, from, bytes, at, sizeof(long));
                break;
            default:
                ChangeIdentifier(bytes, at, random);
                break;
        }
        return bytes;
    }

    // Most damage by chance is noticed at once, because some length is wrong. The next two methods leave all lengths right, and so lead to
    // faults in the code that comes later: references to the wrong objects, and fields of another type.

    /// <summary>Replaces the next number that looks like the identifier of an object by another one.</summary>
    /// <param name="at">Where to begin to look for such a number.</param>
    private static void ChangeIdentifier(byte[] bytes, int at, Random random)
    {
        const int IDENTIFIERS = 90; // about as many as the files of the tests have
        while (at < bytes.Length - sizeof(int) && !MayBeIdentifier()) at++;
        BitConverter.TryWriteBytes(bytes.AsSpan(at), random.Next(-IDENTIFIERS / 4, IDENTIFIERS)); // fewer are those of assets, below 0

        // A 4 is left out, because it is mostly the length of a number.
        bool MayBeIdentifier() => BitConverter.ToInt32(bytes, at) is not (0 or 4) and > -IDENTIFIERS and < IDENTIFIERS;
    }

    /// <summary>Gives the first object of a random type another type. Does nothing if the file has no object of that type.</summary>
    private static void ChangeTypeOfObject(byte[] bytes, Random random)
    {
        IReadOnlyList<Type> types = SerializationMappings.RegisteredTypes;
        int at = bytes.AsSpan().IndexOf(BitConverter.GetBytes(AnyTypeId()));
        if (at >= 0) BitConverter.TryWriteBytes(bytes.AsSpan(at), AnyTypeId());

        long AnyTypeId() => types[random.Next(types.Count)].GetTypeID();
    }
}
