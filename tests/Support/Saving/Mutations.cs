using Quorrel;

namespace Support;

/// <summary>Seeded damage to a real file. <see cref="Effort"/> says how much of it.</summary>
public static class Mutations
{
    private static readonly int[] TellingWords =
        [0, 1, -1, -2, -8, -16, 255, 0x10000, 0x7FC00000, 0x7F800000, 0x3FFFFFFF, int.MaxValue, int.MinValue];

    /// <param name="oneIn">Thins the rounds out, for a test that has many files.</param>
    public static IEnumerable<(int Seed, byte[] Bytes)> Of(byte[] file, int oneIn = 1)
    {
        int rounds = Effort.MutationRounds;
        int first = (Effort.Seed - 1) * rounds;
        for (int seed = first; seed < first + rounds / oneIn; seed++) yield return (seed, Damage(file, seed));
    }

    /// <summary>A copy of the file with one to three wounds.</summary>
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
            case 0: return bytes[..at];
            case 1: return [.. bytes[..at], .. bytes[from..]]; // a stretch is lost or doubled
            case < 5: bytes[at] ^= (byte)(1 << random.Next(8)); break;
            case < 7: BitConverter.TryWriteBytes(bytes.AsSpan(at), TellingWords[random.Next(TellingWords.Length)]); break;
            case 7: SwapTypes(bytes, random); break;
            case 8: Array.Copy(bytes, from, bytes, at, sizeof(long)); break;
            default: Renumber(bytes, at, random); break;
        }
        return bytes;
    }

    // Most blind wounds end at the first length check. These two get past it, to the providers and the engine.
    private static void Renumber(byte[] bytes, int at, Random random)
    {
        const int IDENTIFIERS = 90;
        bool MayBeIdentifier() => BitConverter.ToInt32(bytes, at) is not (0 or 4) and > -IDENTIFIERS and < IDENTIFIERS;

        while (at < bytes.Length - sizeof(int) && !MayBeIdentifier()) at++;
        BitConverter.TryWriteBytes(bytes.AsSpan(at), random.Next(-IDENTIFIERS / 4, IDENTIFIERS));
    }

    private static void SwapTypes(byte[] bytes, Random random)
    {
        IReadOnlyList<Type> types = SerializationMappings.RegisteredTypes;
        long AnyTypeId() => types[random.Next(types.Count)].GetTypeID();

        int at = bytes.AsSpan().IndexOf(BitConverter.GetBytes(AnyTypeId()));
        if (at >= 0) BitConverter.TryWriteBytes(bytes.AsSpan(at), AnyTypeId());
    }
}
