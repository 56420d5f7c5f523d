namespace Quorrel;

/// <summary>Writes and reads a layer mask inside the record of its owner.</summary>
public static class LayerMaskSerializer
{
    public static void SerializerForLayerMask(LayerMask instance, SerializationTree tree) =>
        tree.writer.WriteIntField(1, instance.Value);

    public static LayerMask DeserializerForLayerMask(DeserializationTree tree, int end)
    {
        LayerMask mask = default;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            if (reader.ReadInt() == 1) mask = new LayerMask(reader.ReadIntField());
            else reader.IgnoreField();
        }
        return mask;
    }
}
