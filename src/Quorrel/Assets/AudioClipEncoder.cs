using System.Runtime.InteropServices;

namespace Quorrel;

/// <summary>A sound as one stretch of bytes: a header with its name and shape, then its interleaved 16-bit samples.</summary>
public static class AudioClipEncoder
{
    private const float FULL_SCALE = short.MaxValue;

    public static bool CanSerialize(AudioClip clip) => clip.LoadType == AudioLoadType.DecompressOnLoad;

    /// <summary>Writes the clip, or warns and writes nothing if it has no samples to give.</summary>
    /// <param name="pool">A buffer that the header is built in.</param>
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
        stream.Write(MemoryMarshal.AsBytes(Array.ConvertAll(samples, ToStoredSample).AsSpan()));
    }

    /// <summary>Makes a new clip of the entry at the stream's position.</summary>
    /// <exception cref="DamagedDataException">The entry is cut off or damaged.</exception>
    public static AudioClip Deserialize(Stream stream, byte[] pool) => Deserialize(stream, pool, stream.Length);

    internal static AudioClip Deserialize(Stream stream, byte[] pool, long end)
    {
        SerializationReader header = stream.ReadHeader(pool, end);
        string name = header.ReadStringField() ?? "";
        int count = header.ReadInt();
        int channels = header.ReadByte();
        int frequency = header.ReadInt();
        if (channels == 0 || count % channels != 0 || frequency <= 0)
        {
            throw stream.Damage($"there is no sound of {count} samples in {channels} channels at {frequency} Hz");
        }

        Span<short> stored = MemoryMarshal.Cast<byte, short>(stream.ReadBlock((long)count * sizeof(short), pool, end).AsSpan());
        var samples = new float[count];
        for (int i = 0; i < count; i++) samples[i] = stored[i] / FULL_SCALE;
        return AudioClip.FromSamples(name, samples, channels, frequency);
    }

    // Held to the range: a peak that wrapped around would be a loud crack.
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
            return null; // its recipe fails, which is reported to whoever plays it
        }
    }
}
