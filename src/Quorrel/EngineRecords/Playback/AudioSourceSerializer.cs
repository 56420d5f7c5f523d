/*
 * Stores the settings of a sound source as fields 1 to 20, and sets them again on an existing
 * source. Plain values go through the writer and reader, while the clip and the mixer group are
 * objects and go through the tree. Initialize registers both methods for AudioSource. Deserialize
 * handles one field per pass until the record ends, and sets each property at once, in the order
 * of the record.
 */
namespace Quorrel;

/// <summary>Saves and loads sound sources, but not whether a sound is playing.</summary>
/// <remarks>Saves contain the ids of these fields, so they must never change. Field 18 has always been the first one in a record.</remarks>
[SerializerClass(nameof(Initialize))]
public static class AudioSourceSerializer
{
    public static void Initialize() => EngineRecord.Register<AudioSource>(Serialize, Deserialize);

    public static void Serialize(Object obj, SerializationTree tree)
    {
        var source = (AudioSource)obj;
        SerializationWriter writer = tree.writer;
        // The ids don't show the order of a record: 18 comes first, then 1 to 17, then 19 and 20.
        // On a load, the source is therefore switched on or off before any other property is set.
        writer.WriteBoolField(18, source.IsEnabled);
        writer.WriteBoolField(1, source.IsMuted);
        writer.WriteBoolField(2, source.BypassEffects);
        writer.WriteBoolField(3, source.BypassListenerEffects);
        writer.WriteBoolField(4, source.BypassReverbZones);
        writer.WriteBoolField(5, source.PlayOnStart);
        writer.WriteBoolField(6, source.Loop);
        writer.WriteIntField(7, source.Priority);
        writer.WriteFloatField(8, source.Volume);
        writer.WriteFloatField(9, source.Pitch);
        writer.WriteFloatField(10, source.Pan);
        writer.WriteFloatField(11, source.SpatialBlend);
        writer.WriteFloatField(12, source.ReverbMix);
        writer.WriteFloatField(13, source.DopplerLevel);
        writer.WriteFloatField(14, source.Spread);
        // Saved as the number of the enum member, and cast back on a load, so the members of
        // AudioRolloff must keep their numbers.
        writer.WriteIntField(15, (int)source.Rolloff);
        writer.WriteFloatField(16, source.MinDistance);
        writer.WriteFloatField(17, source.MaxDistance);
        // The third argument passes along how clips are saved, as RectTransformSerializer does for
        // its child objects. The mixer group below goes without it.
        tree.SerializeObject(19, source.Clip, AudioClipSerialization.SerializeData);
        // AudioMixerGroup is a provider-only type, registered in NonSerializableSerializer, so
        // this field only refers to the group.
        tree.SerializeObject(20, source.MixerGroup);
    }

    public static void Deserialize(Object obj, DeserializationTree tree, int endPosition)
    {
        var source = (AudioSource)obj;
        SerializationReader reader = tree.reader;
        while (reader.InObject(endPosition))
        {
            switch (reader.ReadFieldId())
            {
                // The place of a case in the switch has no effect. This one stands first merely to
                // match the order in Serialize.
                case 18: source.IsEnabled = reader.ReadBoolField(); break;
                case 1: source.IsMuted = reader.ReadBoolField(); break;
                case 2: source.BypassEffects = reader.ReadBoolField(); break;
                case 3: source.BypassListenerEffects = reader.ReadBoolField(); break;
                case 4: source.BypassReverbZones = reader.ReadBoolField(); break;
                case 5: source.PlayOnStart = reader.ReadBoolField(); break;
                case 6: source.Loop = reader.ReadBoolField(); break;
                case 7: source.Priority = reader.ReadIntField(); break;
                case 8: source.Volume = reader.ReadFloatField(); break;
                case 9: source.Pitch = reader.ReadFloatField(); break;
                case 10: source.Pan = reader.ReadFloatField(); break;
                case 11: source.SpatialBlend = reader.ReadFloatField(); break;
                case 12: source.ReverbMix = reader.ReadFloatField(); break;
                case 13: source.DopplerLevel = reader.ReadFloatField(); break;
                case 14: source.Spread = reader.ReadFloatField(); break;
                case 15: source.Rolloff = (AudioRolloff)reader.ReadIntField(); break;
                case 16: source.MinDistance = reader.ReadFloatField(); break;
                case 17: source.MaxDistance = reader.ReadFloatField(); break;
                // The clip arrives near the end of a record, after PlayOnStart, volume and
                // distances are set. If the reference gives null, the source has no clip.
                case 19: source.Clip = tree.ReadReference<AudioClip>(); break;
                case 20: source.MixerGroup = tree.ReadReference<AudioMixerGroup>(); break;
                // Passes over the value of an unknown id, so that the loop goes on at the next id.
                default: reader.IgnoreField(); break;
            }
        }
    }
}
