/*
 * Saves the lighting, shadow and material settings of a mesh renderer under the ids 1 to 9 and
 * restores them by these ids. Numbers and bools are written directly, while the probe anchor, the
 * materials and the probe volume override are other objects and go through the tree. Since saves
 * contain the ids, a new property needs a new id, with a line in Serialize and a case in
 * Deserialize.
 */
namespace Quorrel;

/// <summary>Saves and loads mesh renderers, except for their meshes, sorting layers and sorting orders.</summary>
[SerializerClass(nameof(Initialize))]
public static class MeshRendererSerializer
{
    public static void Initialize() => EngineRecord.Register<MeshRenderer>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var renderer = (MeshRenderer)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteIntField(1, renderer.LightProbeUsage);
        writer.WriteIntField(2, renderer.ReflectionProbeUsage);
        // This is read back as a Transform, whereas the object in field 8 is read back as a
        // GameObject; the type argument of ReadReference has to fit the property.
        tree.SerializeObject(3, renderer.ProbeAnchor);
        writer.WriteIntField(4, renderer.ShadowMode);
        writer.WriteBoolField(5, renderer.ReceivesShadows);
        writer.WriteIntField(6, renderer.MotionVectorMode);
        // The renderer can have several materials, so they are saved as an array under one id.
        tree.SerializeArrayObject(7, renderer.SharedMaterials);
        tree.SerializeObject(8, renderer.ProbeVolumeOverride);
        writer.WriteBoolField(9, renderer.IsEnabled);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var renderer = (MeshRenderer)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: renderer.LightProbeUsage = reader.ReadIntField(); break;
                case 2: renderer.ReflectionProbeUsage = reader.ReadIntField(); break;
                case 3: renderer.ProbeAnchor = tree.ReadReference<Transform>(); break;
                case 4: renderer.ShadowMode = reader.ReadIntField(); break;
                case 5: renderer.ReceivesShadows = reader.ReadBoolField(); break;
                case 6: renderer.MotionVectorMode = reader.ReadIntField(); break;
                case 7: renderer.SharedMaterials = tree.ReadReferences<Material>(); break;
                case 8: renderer.ProbeVolumeOverride = tree.ReadReference<GameObject>(); break;
                case 9: renderer.IsEnabled = reader.ReadBoolField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}
