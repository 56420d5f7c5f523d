namespace Quorrel;

/// <summary>Writes and reads layer masks that a saved object has in its fields.</summary>
public static class LayerMaskSerializer
{
    private const int VALUE_FIELD = 1; // the id of the only field

    public static void SerializerForLayerMask(LayerMask instance, SerializationTree tree) =>
        tree.writer.WriteIntField(VALUE_FIELD, instance.Value);

    public static LayerMask DeserializerForLayerMask(DeserializationTree tree, int end)
    {
        LayerMask mask = default;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            if (reader.ReadFieldId() == VALUE_FIELD) mask = new LayerMask(reader.ReadIntField());
            else reader.IgnoreField();
        }
        return mask;
    }
}
