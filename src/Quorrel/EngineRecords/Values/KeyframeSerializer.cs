namespace Quorrel;

/// <summary>Writes and reads one key of a curve, without field ids.</summary>
public static class KeyframeSerializer
{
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
