/*
 * Writes the state of a capsule collider as seven numbered fields and applies it to a collider on
 * a load. Both methods are handed to EngineRecord in Initialize, which has to run before capsules
 * can be handled through it. Plain values go directly through the writer and reader, while the
 * shared material goes through the tree.
 */
namespace Quorrel;

/// <summary>Saves and loads capsule colliders.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class CapsuleCollider2DSerializer
{
    public static void Initialize() => EngineRecord.Register<CapsuleCollider2D>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var capsule = (CapsuleCollider2D)obj;
        SerializationWriter writer = tree.writer;
        // The material is an object of its own, so it pairs with ReadReference on a load and not
        // with a method of the reader.
        tree.SerializeObject(1, capsule.SharedMaterial);
        writer.WriteBoolField(2, capsule.IsTrigger);
        writer.WriteBoolField(3, capsule.UsedByEffector);
        writer.WriteVector2Field(4, capsule.Offset);
        writer.WriteVector2Field(5, capsule.Size);
        // The direction is saved as the number behind the enum, so changing the values of
        // CapsuleDirection2D would change the meaning of existing saves.
        writer.WriteIntField(6, (int)capsule.Direction);
        writer.WriteBoolField(7, capsule.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var capsule = (CapsuleCollider2D)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: capsule.SharedMaterial = tree.ReadReference<PhysicsMaterial2D>(); break;
                case 2: capsule.IsTrigger = reader.ReadBoolField(); break;
                case 3: capsule.UsedByEffector = reader.ReadBoolField(); break;
                case 4: capsule.Offset = reader.ReadVector2Field(); break;
                case 5: capsule.Size = reader.ReadVector2Field(); break;
                case 6: capsule.Direction = (CapsuleDirection2D)reader.ReadIntField(); break;
                case 7: capsule.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}
