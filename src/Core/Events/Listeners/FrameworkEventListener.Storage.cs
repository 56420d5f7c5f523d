namespace Framework.Utility;

// How the holders of the constants are stored. The save format has an array for each type of arguments. All other code goes through the
// list below, and so needn't know these arrays.
public partial class FrameworkEventListener
{
    /// <summary>
    /// The types of arguments that can be stored, each with the array for its holders. A value is stored as the first of these types to
    /// which it can be assigned: any asset or component, for example, as an Object.
    /// </summary>
    private static readonly ParameterKind[] _kinds =
    [
        new ParameterKind<BoolValueHolder>(typeof(bool), static listener => ref listener.boolParameters),
        new ParameterKind<ByteValueHolder>(typeof(byte), static listener => ref listener.byteParameters),
        new ParameterKind<FloatValueHolder>(typeof(float), static listener => ref listener.floatParameters),
        new ParameterKind<IntValueHolder>(typeof(int), static listener => ref listener.intParameters),
        new ParameterKind<StringValueHolder>(typeof(string), static listener => ref listener.stringParameters),
        new ParameterKind<ObjectValueHolder>(typeof(Object), static listener => ref listener.objectParameters),
        new ParameterKind<Vector2ValueHolder>(typeof(Vector2), static listener => ref listener.vector2Parameters),
        new ParameterKind<Vector3ValueHolder>(typeof(Vector3), static listener => ref listener.vector3Parameters),
        new ParameterKind<Vector4ValueHolder>(typeof(Vector4), static listener => ref listener.vector4Parameters),
        new ParameterKind<ColorValueHolder>(typeof(Color), static listener => ref listener.colorParameters),
        new ParameterKind<EnumValueHolder>(typeof(Enum), static listener => ref listener.enumParameters),
        new ParameterKind<TypeValueHolder>(typeof(Type), static listener => ref listener.typeParameters),
    ];

    /// <summary>Returns what makes a holder for values of a type, or null if a listener cannot store them.</summary>
    public static Func<ParameterBase>? GetInstantiator(Type valueType) =>
        Array.Find(_kinds, kind => kind.Type.IsAssignableFrom(valueType)) is { } found ? found.NewHolder : null;

    /// <summary>Adds a holder to the array of its type. Nothing happens if its type has no array.</summary>
    public void AddParameterToArray(ParameterBase holder)
    {
        foreach (ParameterKind kind in _kinds) kind.AddIfOfThisKind(this, holder);
    }

    /// <summary>Returns the number of slots.</summary>
    public int GetSize()
    {
        int size = 0;
        foreach (ParameterKind kind in _kinds) size += kind.HoldersOf(this)?.Length ?? 0;
        return size;
    }

    /// <summary>Returns the holder of a slot, or null if there is none.</summary>
    public ParameterBase? GetParameterFromArray(int slot)
    {
        foreach (ParameterKind kind in _kinds)
        {
            foreach (ParameterBase? holder in kind.HoldersOf(this) ?? [])
            {
                if (holder?.Index == slot) return holder;
            }
        }
        return null;
    }

    /// <summary>A type of arguments that can be stored. Each listener has an array for the holders of this type.</summary>
    private abstract class ParameterKind(Type type)
    {
        public Type Type => type;

        public abstract ParameterBase NewHolder();

        public abstract ParameterBase?[]? HoldersOf(FrameworkEventListener listener);

        public abstract void RemoveHolders(FrameworkEventListener listener);

        /// <summary>Adds a holder to the listener's array, if the holder is for this type.</summary>
        public abstract void AddIfOfThisKind(FrameworkEventListener listener, ParameterBase holder);
    }

    /// <inheritdoc/>
    /// <param name="arrayOf">Returns the field of a listener that contains the array.</param>
    private sealed class ParameterKind<THolder>(Type type, ParameterKind<THolder>.ArrayField arrayOf) : ParameterKind(type)
        where THolder : ParameterBase, new()
    {
        public delegate ref THolder[]? ArrayField(FrameworkEventListener listener);

        public override ParameterBase NewHolder() => new THolder();

        public override ParameterBase?[]? HoldersOf(FrameworkEventListener listener) => arrayOf(listener);

        public override void RemoveHolders(FrameworkEventListener listener) => arrayOf(listener) = [];

        public override void AddIfOfThisKind(FrameworkEventListener listener, ParameterBase holder)
        {
            if (holder is THolder added) arrayOf(listener) = [.. arrayOf(listener) ?? [], added];
        }
    }
}
