using System.Buffers.Binary;
using System.Text;

namespace Engine;

/// <summary>
/// Computes the SHA-256 hash of a short name. The runtime can do this too, but it loads a library of the operating system for it,
/// which would then take up some 6 MB of memory.
/// </summary>
internal static class NameHash
{
    // The text is hashed in blocks, and each block changes a state of eight words.
    private const int BLOCK_BYTES = 64;
    private const int BLOCK_WORDS = BLOCK_BYTES / sizeof(uint);
    private const int STATE_WORDS = 8;
    private const byte END_OF_TEXT = 0x80;

    /// <summary>The state with which the standard begins.</summary>
    private static readonly uint[] _initialState =
        [0x6a09e667, 0xbb67ae85, 0x3c6ef372, 0xa54ff53a, 0x510e527f, 0x9b05688c, 0x1f83d9ab, 0x5be0cd19];

    /// <summary>The constants of the standard, one for each of the rounds in which a block is mixed into the state.</summary>
    private static readonly uint[] _roundConstants =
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

    /// <returns>The 32 bytes of the hash.</returns>
    public static byte[] Of(string name)
    {
        byte[] text = Encoding.UTF8.GetBytes(name);

        // The blocks hold the text, a mark for its end, zeros, and the text's length in bits in the last 8 bytes.
        var blocks = new byte[(text.Length + sizeof(ulong)) / BLOCK_BYTES * BLOCK_BYTES + BLOCK_BYTES];
        text.CopyTo(blocks, 0);
        blocks[text.Length] = END_OF_TEXT;
        BinaryPrimitives.WriteUInt64BigEndian(blocks.AsSpan(^sizeof(ulong)..), (ulong)text.Length * 8);

        uint[] state = [.. _initialState];
        for (int start = 0; start < blocks.Length; start += BLOCK_BYTES) Mix(state, blocks.AsSpan(start, BLOCK_BYTES));
        var hash = new byte[STATE_WORDS * sizeof(uint)];
        for (int i = 0; i < STATE_WORDS; i++) BinaryPrimitives.WriteUInt32BigEndian(hash.AsSpan(i * sizeof(uint)), state[i]);
        return hash;
    }

    /// <summary>Mixes a block into the state. The letters a to h are the names that the standard gives to the words of the state.</summary>
    private static void Mix(uint[] state, ReadOnlySpan<byte> block)
    {
        Span<uint> words = stackalloc uint[_roundConstants.Length];
        for (int i = 0; i < BLOCK_WORDS; i++) words[i] = BinaryPrimitives.ReadUInt32BigEndian(block[(i * sizeof(uint))..]);
        for (int i = BLOCK_WORDS; i < words.Length; i++)
        {
            uint first = RotateAndShift(words[i - 15], rotation1: 7, rotation2: 18, shift: 3);
            uint second = RotateAndShift(words[i - 2], rotation1: 17, rotation2: 19, shift: 10);
            words[i] = words[i - 16] + first + words[i - 7] + second;
        }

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
            uint first = h + Rotate(e, 6, 11, 25) + ((e & f) ^ (~e & g)) + _roundConstants[i] + words[i];
            uint second = Rotate(a, 2, 13, 22) + ((a & b) ^ (a & c) ^ (b & c));
            h = g;
            g = f;
            f = e;
            e = d + first;
            d = c;
            c = b;
            b = a;
            a = first + second;
        }
        state[0] += a;
        state[1] += b;
        state[2] += c;
        state[3] += d;
        state[4] += e;
        state[5] += f;
        state[6] += g;
        state[7] += h;
    }

    private static uint Rotate(uint word, int rotation1, int rotation2, int rotation3) =>
        BitOperations.RotateRight(word, rotation1)
        ^ BitOperations.RotateRight(word, rotation2)
        ^ BitOperations.RotateRight(word, rotation3);

    private static uint RotateAndShift(uint word, int rotation1, int rotation2, int shift) =>
        BitOperations.RotateRight(word, rotation1) ^ BitOperations.RotateRight(word, rotation2) ^ (word >> shift);
}
