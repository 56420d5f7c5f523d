namespace Quorrel;

/// <summary>Writes and reads the keys of curves. The values of a key have no field ids, so both methods need the same order.</summary>
public static class KeyframeSerializer
{
    /// <summary>The bytes that a key takes: six floats and a byte.</summary>
    internal const int SIZE = 6 * sizeof(float) + sizeof(byte);

    public static void Serialize(Keyframe instance, SerializationTree tree)
    {
        SerializationWriter writer = tree.writer;
        writer.WriteFloat(instance.Time);
        writer.WriteFloat(instance.Value);
        writer.WriteFloat(instance.InTangent);
        writer.WriteFloat(instance.OutTangent);
        writer.WriteFloat(instance.InWeight);
        writer.WriteFloat(instance.OutWeight);
        writer.WriteByte((byte)instance.WeightedMode);
    }

    public static Keyframe Deserialize(DeserializationTree tree, int end) => new()
    {
        Time = tree.reader.ReadFloat(),
        Value = tree.reader.ReadFloat(),
        InTangent = tree.reader.ReadFloat(),
        OutTangent = tree.reader.ReadFloat(),
        InWeight = tree.reader.ReadFloat(),
        OutWeight = tree.reader.ReadFloat(),
        WeightedMode = (WeightedMode)tree.reader.ReadByte(),
    };
}
