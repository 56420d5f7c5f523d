/*
 * Saves a sprite mask in eight numbered fields: its cutoff, its sorting range, its enabled state
 * and its sprite. The range consists of a front and a back end, each with a layer id and an order.
 * All but the sprite are plain values; the sprite is an object that the tree writes and later
 * resolves as a reference.
 */
namespace Quorrel;

/// <summary>Saves and loads sprite masks.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class SpriteMaskSerializer
{
    public static void Initialize() => EngineRecord.Register<SpriteMask>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var mask = (SpriteMask)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteFloatField(1, mask.AlphaCutoff);
        // The four fields of the range are written even if this is false, so its limits are kept
        // for a mask that doesn't use them at the moment.
        writer.WriteBoolField(2, mask.HasCustomRange);
        writer.WriteBoolField(3, mask.IsEnabled);
        writer.WriteIntField(4, mask.FrontSortingLayerId);
        writer.WriteIntField(5, mask.FrontSortingOrder);
        writer.WriteIntField(6, mask.BackSortingLayerId);
        writer.WriteIntField(7, mask.BackSortingOrder);
        // The sprite is passed with its own function for writing its data, while a load needs only
        // ReadReference for it.
        tree.SerializeObject(8, mask.Sprite, SpriteSerialization.SerializeData);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var mask = (SpriteMask)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: mask.AlphaCutoff = reader.ReadFloatField(); break;
                case 2: mask.HasCustomRange = reader.ReadBoolField(); break;
                case 3: mask.IsEnabled = reader.ReadBoolField(); break;
                case 4: mask.FrontSortingLayerId = reader.ReadIntField(); break;
                case 5: mask.FrontSortingOrder = reader.ReadIntField(); break;
                case 6: mask.BackSortingLayerId = reader.ReadIntField(); break;
                case 7: mask.BackSortingOrder = reader.ReadIntField(); break;
                case 8: mask.Sprite = tree.ReadReference<Sprite>(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}
