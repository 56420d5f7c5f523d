namespace Framework.Utility;

// Its record in a room's file. Written by hand, because empty arrays of parameters are left out.
public partial class FrameworkEventListener
{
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
        if (listener.targetObject is not null) tree.SerializeObject(TARGET, listener.targetObject);
        tree.writer.WriteStringField(METHOD, listener.methodName);
        Write(BOOLS, listener.boolParameters, tree);
        Write(BYTES, listener.byteParameters, tree);
        Write(FLOATS, listener.floatParameters, tree);
        Write(INTS, listener.intParameters, tree);
        Write(STRINGS, listener.stringParameters, tree);
        Write(OBJECTS, listener.objectParameters, tree);
        Write(VECTOR2S, listener.vector2Parameters, tree);
        Write(VECTOR3S, listener.vector3Parameters, tree);
        Write(VECTOR4S, listener.vector4Parameters, tree);
        Write(COLORS, listener.colorParameters, tree);
        Write(ENUMS, listener.enumParameters, tree);
        Write(TYPES, listener.typeParameters, tree);
        tree.writer.WriteByteArrayField(REMAP, listener.remap);
    }

    public static FrameworkEventListener Deserialize(DeserializationTree tree, int end)
    {
        var listener = new FrameworkEventListener();
        SerializationReader reader = tree.reader;
        while (reader.InObject(end))
        {
            switch (reader.ReadInt())
            {
                case USE_DYNAMIC: listener.useDynamicParameter = reader.ReadBoolField(); break;
                case TARGET: listener.targetObject = tree.DeserializeObject(DeserializeLoadFlags.DependencyLoad); break;
                case METHOD: listener.methodName = reader.ReadStringField(); break;
                case BOOLS: listener.boolParameters = Read<BoolValueHolder>(tree); break;
                case BYTES: listener.byteParameters = Read<ByteValueHolder>(tree); break;
                case FLOATS: listener.floatParameters = Read<FloatValueHolder>(tree); break;
                case INTS: listener.intParameters = Read<IntValueHolder>(tree); break;
                case STRINGS: listener.stringParameters = Read<StringValueHolder>(tree); break;
                case OBJECTS: listener.objectParameters = Read<ObjectValueHolder>(tree); break;
                case VECTOR2S: listener.vector2Parameters = Read<Vector2ValueHolder>(tree); break;
                case VECTOR3S: listener.vector3Parameters = Read<Vector3ValueHolder>(tree); break;
                case VECTOR4S: listener.vector4Parameters = Read<Vector4ValueHolder>(tree); break;
                case COLORS: listener.colorParameters = Read<ColorValueHolder>(tree); break;
                case ENUMS: listener.enumParameters = Read<EnumValueHolder>(tree); break;
                case TYPES: listener.typeParameters = Read<TypeValueHolder>(tree); break;
                case REMAP: listener.remap = reader.ReadByteArrayField(); break;
                default: reader.IgnoreField(); break;
            }
        }
        return listener;
    }

    private static void Write<T>(int id, T[]? holders, SerializationTree tree) where T : class, ISavedParameter
    {
        if (holders is { Length: > 0 })
            ClassSerialization<T>.SerializeArray(id, holders, tree, static (holder, to) => holder.Serialize(to));
    }

    private static T[]? Read<T>(DeserializationTree tree) where T : class, ISavedParameter, new() =>
        ClassSerialization<T>.DeserializeArray(tree, static (from, end) =>
        {
            var holder = new T();
            holder.Deserialize(from, end);
            return holder;
        });
}
