using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>
/// Copies sounds into the shared asset file, and creates sounds from these copies. A copy has a header with the name and the format of the
/// sound, and then its 16-bit samples, those of all channels in turn.
/// </summary>
public static class AudioClipEncoder
{
    private const float FULL_SCALE = short.MaxValue; // a stored sample that stands for 1.0

    public static bool CanSerialize(AudioClip clip) => clip.LoadType == AudioLoadType.DecompressOnLoad;

    /// <summary>Writes a copy of a sound. If its samples cannot be had, this logs a warning and writes nothing.</summary>
    /// <param name="pool">An array in which the header is built.</param>
    public static void Serialize(AudioClip clip, Stream stream, byte[] pool)
    {
        if (clip.Channels > byte.MaxValue || SamplesOf(clip) is not { } samples)
        {
            Debug.LogWarning("Could not serialize " + clip);
            return;
        }

        SerializationWriter header = EntryStreams.BeginHeader(pool);
        header.WriteString(clip.Name);
        header.WriteInt(samples.Length);
        header.WriteByte((byte)clip.Channels);
        header.WriteInt(clip.Frequency);
        stream.WriteHeader(header);

        short[] storedSamples = Array.ConvertAll(samples, ToStoredSample);
        stream.Write(MemoryMarshal.AsBytes(storedSamples.AsSpan()));
    }

    /// <summary>Creates a sound from the copy that begins at the stream's position.</summary>
    /// <param name="pool">An array that is used while the copy is read.</param>
    /// <exception cref="DamagedDataException">The copy is cut off or damaged.</exception>
    public static AudioClip Deserialize(Stream stream, byte[] pool) => Deserialize(stream, pool, stream.Length);

    /// <param name="end">Where the copy ends in the stream.</param>
    internal static AudioClip Deserialize(Stream stream, byte[] pool, long end)
    {
        SerializationReader header = stream.ReadHeader(pool, end);
        string name = header.ReadStringField() ?? "";
        int count = header.ReadInt();
        int channels = header.ReadByte();
        int frequency = header.ReadInt();
        if (channels == 0 || count % channels != 0 || frequency <= 0)
        {
            throw stream.DamageError($"there is no sound of {count} samples in {channels} channels at {frequency} Hz");
        }

        ArraySegment<byte> content = stream.ReadBlock((long)count * sizeof(short), pool, end);
        Span<short> storedSamples = MemoryMarshal.Cast<byte, short>(content.AsSpan());
        var samples = new float[count];
        for (int i = 0; i < count; i++) samples[i] = storedSamples[i] / FULL_SCALE;
        return AudioClip.FromSamples(name, samples, channels, frequency);
    }

    // Samples beyond the range are cut off. If they wrapped around, one would hear a loud crack.
    internal static short ToStoredSample(float sample) => (short)Math.Clamp(sample * FULL_SCALE, short.MinValue, short.MaxValue);

    private static float[]? SamplesOf(AudioClip clip)
    {
        try
        {
            var samples = new float[clip.Channels * clip.SampleCount];
            clip.ReadSamples(samples);
            return samples;
        }
        catch (Exception)
        {
            return null; // a sound that cannot be made reports its error when it is played
        }
    }
}
