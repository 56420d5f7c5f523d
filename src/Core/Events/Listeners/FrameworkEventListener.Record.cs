/*
 * Writes a listener as a row of fields, each marked by an identifier, and builds a new listener
 * from such a row. Serialize hands over the fields in a fixed order, but Deserialize chooses by
 * the identifier it has read, so it does not rely on that order. WriteHolders and ReadHolders do
 * the same work for each kind of constant, and leave the content of a holder to the holder itself.
 * A new kind of constant needs an identifier, a line in Serialize and a case in Deserialize.
 */
namespace Framework.Utility;

// How a listener is written into a room's file and read from it. The build generates such code for most saved types, but that would also
// write the arrays of arguments that are empty.
public partial class FrameworkEventListener
{
    // The identifiers of the fields in the file. They must never change.
    private const int USE_DYNAMIC = 84681326;
    private const int TARGET = -1669970970;
    private const int METHOD = -985387948;
    private const int REMAP = 2037743004;
    private const int BOOLS = 1688193738;
    private const int BYTES = 136445070;
    private const int FLOATS = -359440270;
    private const int INTS = -1115112558;
    private const int STRINGS = -2105727556;
    private const int OBJECTS = 897020128;
    private const int VECTOR2S = -1856380398;
    private const int VECTOR3S = -2011139086;
    private const int VECTOR4S = 2129069522;
    private const int COLORS = -1484078254;
    private const int ENUMS = -1731469924;
    private const int TYPES = 532967978;

    public static void Serialize(FrameworkEventListener listener, SerializationTree tree)
    {
        tree.writer.WriteBoolField(USE_DYNAMIC, listener.useDynamicParameter);
        // Without a target there is no field at all, and the loaded listener keeps the value that
        // its constructor gives.
        if (listener.targetObject is not null) tree.SerializeObject(TARGET, listener.targetObject);
        tree.writer.WriteStringField(METHOD, listener.methodName);
        // The arrays are split by kind, so a holder's place in its array is not its slot. For an
        // int, a bool and another int, SaveParametersToArrays gives the second int the Index 2,
        // though there are only two ints.
        WriteHolders(BOOLS, listener.boolParameters, tree);
        WriteHolders(BYTES, listener.byteParameters, tree);
        WriteHolders(FLOATS, listener.floatParameters, tree);
        WriteHolders(INTS, listener.intParameters, tree);
        WriteHolders(STRINGS, listener.stringParameters, tree);
        WriteHolders(OBJECTS, listener.objectParameters, tree);
        WriteHolders(VECTOR2S, listener.vector2Parameters, tree);
        WriteHolders(VECTOR3S, listener.vector3Parameters, tree);
        WriteHolders(VECTOR4S, listener.vector4Parameters, tree);
        WriteHolders(COLORS, listener.colorParameters, tree);
        WriteHolders(ENUMS, listener.enumParameters, tree);
        WriteHolders(TYPES, listener.typeParameters, tree);
        // Pairs of slot and argument index: the bytes 1, 0 make slot 1 get the event's first
        // value.
        tree.writer.WriteByteArrayField(REMAP, listener.remap);
    }

    public static FrameworkEventListener Deserialize(DeserializationTree tree, int end)
    {
        var listener = new FrameworkEventListener();
        SerializationReader reader = tree.reader;
        // Each pass must use up one whole field, identifier and value, or the next ReadInt would
        // take part of a value for an identifier.
        while (reader.InObject(end))
        {
            switch (reader.ReadInt())
            {
                case USE_DYNAMIC: listener.useDynamicParameter = reader.ReadBoolField(); break;
                case TARGET: listener.targetObject = tree.DeserializeObject(DeserializeLoadFlags.DependencyLoad); break;
                case METHOD: listener.methodName = reader.ReadStringField(); break;
                case BOOLS: listener.boolParameters = ReadHolders<BoolValueHolder>(tree); break;
                case BYTES: listener.byteParameters = ReadHolders<ByteValueHolder>(tree); break;
                case FLOATS: listener.floatParameters = ReadHolders<FloatValueHolder>(tree); break;
                case INTS: listener.intParameters = ReadHolders<IntValueHolder>(tree); break;
                case STRINGS: listener.stringParameters = ReadHolders<StringValueHolder>(tree); break;
                case OBJECTS: listener.objectParameters = ReadHolders<ObjectValueHolder>(tree); break;
                case VECTOR2S: listener.vector2Parameters = ReadHolders<Vector2ValueHolder>(tree); break;
                case VECTOR3S: listener.vector3Parameters = ReadHolders<Vector3ValueHolder>(tree); break;
                case VECTOR4S: listener.vector4Parameters = ReadHolders<Vector4ValueHolder>(tree); break;
                case COLORS: listener.colorParameters = ReadHolders<ColorValueHolder>(tree); break;
                case ENUMS: listener.enumParameters = ReadHolders<EnumValueHolder>(tree); break;
                case TYPES: listener.typeParameters = ReadHolders<TypeValueHolder>(tree); break;
                case REMAP: listener.remap = reader.ReadByteArrayField(); break;
                // Skips the value of an unknown identifier, so that the fields after it can still
                // be read. The skipped value is not kept, so saving again drops it.
                default: reader.IgnoreField(); break;
            }
        }
        // The dynamicTypesProvider is not among the fields. TypedFrameworkEvent sets it in
        // AfterLoad.
        return listener;
    }

    private static void WriteHolders<T>(int id, T[]? holders, SerializationTree tree) where T : class, ISavedParameter
    {
        // The pattern is false for null as well as for an empty array, so both look the same after
        // loading.
        if (holders is { Length: > 0 })
            ClassSerialization<T>.SerializeArray(id, holders, tree, static (holder, to) => holder.Serialize(to));
    }

    private static T[]? ReadHolders<T>(DeserializationTree tree) where T : class, ISavedParameter, new() =>
        ClassSerialization<T>.DeserializeArray(tree, static (from, end) =>
        {
            // The holder has to exist before it can read its own fields, hence the new()
            // constraint. Here, end bounds this one holder, not the whole listener.
            var holder = new T();
            holder.Deserialize(from, end);
            return holder;
        });
}
