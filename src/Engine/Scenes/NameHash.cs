using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>
/// SHA-256, for the few letters of a name. The runtime has it too, but from a library of the system's that would then stay in
/// memory: some 6 MB.
/// </summary>
internal static class NameHash
{
    // Bytes; of the state.
    private const int BLOCK = 64;
    private const int WORDS = 8;

    private static readonly uint[] _start =
        [0x6a09e667, 0xbb67ae85, 0x3c6ef372, 0xa54ff53a, 0x510e527f, 0x9b05688c, 0x1f83d9ab, 0x5be0cd19];

    private static readonly uint[] _rounds =
    [
        0x428a2f98, 0x71374491, 0xb5c0fbcf, 0xe9b5dba5, 0x3956c25b, 0x59f111f1, 0x923f82a4, 0xab1c5ed5,
        0xd807aa98, 0x12835b01, 0x243185be, 0x550c7dc3, 0x72be5d74, 0x80deb1fe, 0x9bdc06a7, 0xc19bf174,
        0xe49b69c1, 0xefbe4786, 0x0fc19dc6, 0x240ca1cc, 0x2de92c6f, 0x4a7484aa, 0x5cb0a9dc, 0x76f988da,
        0x983e5152, 0xa831c66d, 0xb00327c8, 0xbf597fc7, 0xc6e00bf3, 0xd5a79147, 0x06ca6351, 0x14292967,
        0x27b70a85, 0x2e1b2138, 0x4d2c6dfc, 0x53380d13, 0x650a7354, 0x766a0abb, 0x81c2c92e, 0x92722c85,
        0xa2bfe8a1, 0xa81a664b, 0xc24b8b70, 0xc76c51a3, 0xd192e819, 0xd6990624, 0xf40e3585, 0x106aa070,
        0x19a4c116, 0x1e376c08, 0x2748774c, 0x34b0bcb5, 0x391c0cb3, 0x4ed8aa4a, 0x5b9cca4f, 0x682e6ff3,
        0x748f82ee, 0x78a5636f, 0x84c87814, 0x8cc70208, 0x90befffa, 0xa4506ceb, 0xbef9a3f7, 0xc67178f2,
    ];

    public static byte[] Of(string name)
    {
        byte[] text = Encoding.UTF8.GetBytes(name);
        var padded = new byte[(text.Length + sizeof(ulong)) / BLOCK * BLOCK + BLOCK];
        text.CopyTo(padded, 0);
        padded[text.Length] = 0x80;
        BinaryPrimitives.WriteUInt64BigEndian(padded.AsSpan(^sizeof(ulong)..), (ulong)text.Length * 8);

        uint[] state = [.. _start];
        for (int at = 0; at < padded.Length; at += BLOCK) Mix(state, padded.AsSpan(at, BLOCK));
        var hash = new byte[WORDS * sizeof(uint)];
        for (int i = 0; i < WORDS; i++) BinaryPrimitives.WriteUInt32BigEndian(hash.AsSpan(i * sizeof(uint)), state[i]);
        return hash;
    }

    private static void Mix(uint[] state, ReadOnlySpan<byte> block)
    {
        Span<uint> words = stackalloc uint[_rounds.Length];
        for (int i = 0; i < BLOCK / sizeof(uint); i++) words[i] = BinaryPrimitives.ReadUInt32BigEndian(block[(i * sizeof(uint))..]);
        for (int i = BLOCK / sizeof(uint); i < words.Length; i++)
            words[i] = words[i - 16] + Spread(words[i - 15], 7, 18, 3) + words[i - 7] + Spread(words[i - 2], 17, 19, 10);

        uint a = state[0];
        uint b = state[1];
        uint c = state[2];
        uint d = state[3];
        uint e = state[4];
        uint f = state[5];
        uint g = state[6];
        uint h = state[7];
        for (int i = 0; i < words.Length; i++)
        {
            uint first = h + Turn(e, 6, 11, 25) + ((e & f) ^ (~e & g)) + _rounds[i] + words[i];
            uint second = Turn(a, 2, 13, 22) + ((a & b) ^ (a & c) ^ (b & c));
            h = g;
            g = f;
            f = e;
            e = d + first;
            d = c;
            c = b;
            b = a;
            a = first + second;
        }
        foreach ((int i, uint mixed) in (new uint[] { a, b, c, d, e, f, g, h }).Index()) state[i] += mixed;
    }

    private static uint Turn(uint word, int first, int second, int third) =>
        BitOperations.RotateRight(word, first) ^ BitOperations.RotateRight(word, second) ^ BitOperations.RotateRight(word, third);

    private static uint Spread(uint word, int first, int second, int shift) =>
        BitOperations.RotateRight(word, first) ^ BitOperations.RotateRight(word, second) ^ (word >> shift);
}
