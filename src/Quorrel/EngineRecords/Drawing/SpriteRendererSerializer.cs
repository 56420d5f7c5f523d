/*
 * Saves a sprite renderer compactly: the flags and the draw mode are written only if they differ
 * from the usual state, the other fields every time. Deserialize doesn't reset what is missing, so
 * it relies on getting a renderer that is not flipped, uses the simple draw mode and is enabled.
 * Material and sprite go through the tree as objects.
 */
namespace Quorrel;

/// <summary>Saves and loads sprite renderers, except for the size of sliced and tiled sprites.</summary>
[SerializerClass(nameof(Initialize))]
public static class SpriteRendererSerializer
{
    public static void Initialize() => EngineRecord.Register<SpriteRenderer>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var renderer = (SpriteRenderer)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteColorField(1, renderer.Color);
        writer.WriteFlag(2, renderer.FlipX);
        writer.WriteFlag(3, renderer.FlipY);
        tree.SerializeObject(4, renderer.SharedMaterial);
        // If this field is missing, the load leaves the draw mode alone, so Simple must stay the
        // mode of a new renderer.
        if (renderer.DrawMode != SpriteDrawMode.Simple) writer.WriteIntField(5, (int)renderer.DrawMode);
        writer.WriteIntField(6, renderer.SortingLayerId);
        writer.WriteIntField(7, renderer.SortingOrder);
        writer.WriteIntField(8, (int)renderer.MaskInteraction);
        // The flag is inverted so that the common case takes no field. A disabled renderer writes
        // true, and the load turns this into IsEnabled = !true, which is false; an enabled one
        // writes nothing.
        writer.WriteFlag(9, !renderer.IsEnabled);
        tree.SerializeObject(10, renderer.Sprite, SpriteSerialization.SerializeData);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var renderer = (SpriteRenderer)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                case 1: renderer.Color = reader.ReadColorField(); break;
                case 2: renderer.FlipX = reader.ReadFlag(); break;
                case 3: renderer.FlipY = reader.ReadFlag(); break;
                case 4: renderer.SharedMaterial = tree.ReadReference<Material>(); break;
                case 5: renderer.DrawMode = (SpriteDrawMode)reader.ReadIntField(); break;
                case 6: renderer.SortingLayerId = reader.ReadIntField(); break;
                case 7: renderer.SortingOrder = reader.ReadIntField(); break;
                case 8: renderer.MaskInteraction = (MaskInteraction)reader.ReadIntField(); break;
                case 9: renderer.IsEnabled = !reader.ReadFlag(); break;
                case 10: renderer.Sprite = tree.ReadReference<Sprite>(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}
