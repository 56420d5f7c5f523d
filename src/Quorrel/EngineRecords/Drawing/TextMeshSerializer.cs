/*
 * Saves the text, layout, font and colour of a text mesh as twelve numbered fields, and assigns
 * them again one by one on a load. All fields are written every time, even those with usual
 * values. Only the font is a separate object and goes through the tree; the rest is stored in the
 * record itself.
 */
namespace Quorrel;

/// <summary>Saves and loads texts in the scene.</summary>
[SerializerClass(nameof(Initialize))]
public static class TextMeshSerializer
{
    public static void Initialize() => EngineRecord.Register<TextMesh>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var mesh = (TextMesh)obj;
        SerializationWriter writer = tree.writer;
        writer.WriteStringField(1, mesh.Text);
        writer.WriteFloatField(2, mesh.OffsetZ);
        writer.WriteFloatField(3, mesh.CharacterSize);
        writer.WriteFloatField(4, mesh.LineSpacing);
        // Anchor, alignment and font style are saved as the numbers of their enums, so the values
        // of these enums must stay the same for saves to keep their meaning.
        writer.WriteIntField(5, (int)mesh.Anchor);
        writer.WriteIntField(6, (int)mesh.Alignment);
        // The tab size is a float, but the font size below is an int; the read methods in
        // Deserialize have to keep to this difference.
        writer.WriteFloatField(7, mesh.TabSize);
        writer.WriteIntField(8, mesh.FontSize);
        writer.WriteIntField(9, (int)mesh.FontStyle);
        writer.WriteBoolField(10, mesh.RichText);
        tree.SerializeObject(11, mesh.Font);
        writer.WriteColorField(12, mesh.Color);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int end)
    {
        var mesh = (TextMesh)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadFieldId())
            {
                // The text can come back from the save as null, and is then set to an empty
                // string.
                case 1: mesh.Text = reader.ReadStringField() ?? ""; break;
                case 2: mesh.OffsetZ = reader.ReadFloatField(); break;
                case 3: mesh.CharacterSize = reader.ReadFloatField(); break;
                case 4: mesh.LineSpacing = reader.ReadFloatField(); break;
                case 5: mesh.Anchor = (TextAnchor)reader.ReadIntField(); break;
                case 6: mesh.Alignment = (TextAlignment)reader.ReadIntField(); break;
                case 7: mesh.TabSize = reader.ReadFloatField(); break;
                case 8: mesh.FontSize = reader.ReadIntField(); break;
                case 9: mesh.FontStyle = (FontStyle)reader.ReadIntField(); break;
                case 10: mesh.RichText = reader.ReadBoolField(); break;
                case 11: mesh.Font = tree.ReadReference<Font>(); break;
                case 12: mesh.Color = reader.ReadColorField(); break;
                default: reader.IgnoreField(); break;
            }
        }
    }
}
