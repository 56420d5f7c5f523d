/*
 * Saves the layer, the order and the enabled state of a sorting group, and sets them again from
 * the field ids on a load.
 */
namespace Quorrel;

/// <summary>Saves and loads sorting groups. The field id 2 is not used.</summary>
[SerializerClass(nameof(Initialize))]
public static class SortingGroupSerializer
{
    public static void Initialize() => EngineRecord.Register<SortingGroup>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var group = (SortingGroup)obj;
        SerializationWriter writer = tree.writer;
        // The layer is saved by its numeric id and not by its name, so a save fits only as long as
        // the layer keeps this id.
        writer.WriteIntField(1, group.SortingLayerId);
        writer.WriteIntField(3, group.SortingOrder);
        writer.WriteBoolField(4, group.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var group = (SortingGroup)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: group.SortingLayerId = reader.ReadIntField(); break;
                case 3: group.SortingOrder = reader.ReadIntField(); break;
                case 4: group.IsEnabled = reader.ReadBoolField(); break;
                // A field with the id 2 would end up here as well and be skipped.
                default: reader.IgnoreField(); break;
            }
        }
    }
}
