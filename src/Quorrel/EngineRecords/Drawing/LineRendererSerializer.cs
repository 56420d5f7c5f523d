/*
 * Saves a line renderer as 21 numbered fields and applies them to a line on a load. Three kinds of
 * values take different ways: plain values go through the writer and reader, materials through the
 * tree as references, and the width curve through ClassSerialization with the functions of
 * AnimationCurveSerializer. Colour and curve need a small helper on a load, because one field sets
 * two properties and because the curve can come back as null.
 */
namespace Quorrel;

/// <summary>
/// Saves and loads lines. The save format has only one colour for a line. So that at the start of the line is saved, and a loaded line has
/// this colour everywhere.
/// </summary>
/// <remarks>Saves contain the ids of these fields, so they must never change.</remarks>
[SerializerClass(nameof(Initialize))]
public static class LineRendererSerializer
{
    public static void Initialize() => EngineRecord.Register<LineRenderer>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var line = (LineRenderer)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteIntField(1, line.ShadowMode);
        writer.WriteBoolField(2, line.ReceivesShadows);
        writer.WriteBoolField(3, line.AllowsOcclusion);
        writer.WriteIntField(4, line.MotionVectorMode);
        // This writes an array of objects under one id, so its counterpart is ReadReferences,
        // which gives back the whole array.
        tree.SerializeArrayObject(5, line.SharedMaterials);
        // The points are fetched and saved as one array, and SetPoints takes them as one array on
        // a load, so there is no separate field for their count.
        writer.WriteVector3ArrayField(6, line.GetPoints());
        writer.WriteBoolField(7, line.UsesWorldSpace);
        writer.WriteBoolField(8, line.Loops);
        writer.WriteFloatField(9, line.WidthMultiplier);
        writer.WriteColor32Field(10, line.StartColor);
        writer.WriteIntField(11, line.CornerVertices);
        writer.WriteIntField(12, line.CapVertices);
        // Alignment and texture mode are enums and are saved as their numbers, which makes the
        // values of LineAlignment and LineTextureMode a part of the save format.
        writer.WriteIntField(13, (int)line.Alignment);
        writer.WriteIntField(14, (int)line.TextureMode);
        writer.WriteBoolField(15, line.GeneratesLightingData);
        writer.WriteStringField(16, line.SortingLayerName);
        writer.WriteIntField(17, line.SortingOrder);
        writer.WriteIntField(18, line.LightProbeUsage);
        writer.WriteIntField(19, line.ReflectionProbeUsage);
        writer.WriteBoolField(20, line.IsEnabled);
        // The curve is neither a plain value nor passed to tree.SerializeObject, so the id 21 is
        // given to ClassSerialization together with the function that writes the content.
        ClassSerialization<AnimationCurve>.Serialize(
            21, line.WidthCurve, tree, AnimationCurveSerializer.SerializerForAnimationCurve);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var line = (LineRenderer)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                case 1: line.ShadowMode = reader.ReadIntField(); break;
                case 2: line.ReceivesShadows = reader.ReadBoolField(); break;
                case 3: line.AllowsOcclusion = reader.ReadBoolField(); break;
                case 4: line.MotionVectorMode = reader.ReadIntField(); break;
                case 5: line.SharedMaterials = tree.ReadReferences<Material>(); break;
                case 6: line.SetPoints(reader.ReadVector3ArrayField()); break;
                case 7: line.UsesWorldSpace = reader.ReadBoolField(); break;
                case 8: line.Loops = reader.ReadBoolField(); break;
                case 9: line.WidthMultiplier = reader.ReadFloatField(); break;
                case 10: SetColor(line, reader.ReadColor32Field()); break;
                case 11: line.CornerVertices = reader.ReadIntField(); break;
                case 12: line.CapVertices = reader.ReadIntField(); break;
                case 13: line.Alignment = (LineAlignment)reader.ReadIntField(); break;
                case 14: line.TextureMode = (LineTextureMode)reader.ReadIntField(); break;
                case 15: line.GeneratesLightingData = reader.ReadBoolField(); break;
                case 16: line.SortingLayerName = reader.ReadStringField() ?? ""; break;
                case 17: line.SortingOrder = reader.ReadIntField(); break;
                case 18: line.LightProbeUsage = reader.ReadIntField(); break;
                case 19: line.ReflectionProbeUsage = reader.ReadIntField(); break;
                case 20: line.IsEnabled = reader.ReadBoolField(); break;
                // The constant curve is used if field 21 is there but yields null. Without any
                // field 21, this case is not reached and the line keeps the curve it has.
                case 21: line.WidthCurve = ReadCurve(tree) ?? AnimationCurve.Constant(1); break; // the same width everywhere
                default: reader.IgnoreField(); break;
            }
        }
    }

    /// <summary>
    /// Sets both ends, as the save has a single colour. A line from red to blue is saved with red
    /// in field 10, and is red at both ends after the load.
    /// </summary>
    private static void SetColor(LineRenderer line, Color color)
    {
        line.StartColor = color;
        line.EndColor = color;
    }

    /// <summary>
    /// Must be called just after the id 21 was read, since it takes the curve from the current
    /// position of the tree's reader.
    /// </summary>
    private static AnimationCurve? ReadCurve(DeserializationTree tree) =>
        ClassSerialization<AnimationCurve>.Deserialize(tree, AnimationCurveSerializer.DeserializerForAnimationCurve);
}
