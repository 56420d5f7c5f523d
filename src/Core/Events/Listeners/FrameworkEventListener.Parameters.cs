namespace Framework.Utility;

// The arguments of the call. Each parameter of the method has a slot, which is numbered from 0. A slot has a holder with a constant, and
// may get one of the event's values instead: "remap" says which.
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

    /// <summary>Returns whether a listener can store values of all these types.</summary>
    public static bool CanCreateFromTypes(Type[] types) => types.All(type => GetInstantiator(type) is not null);

    /// <summary>Returns the type of each value. A null counts as any object.</summary>
    public static Type[] GetTypes(object?[] values) => [.. values.Select(value => value?.GetType() ?? typeof(object))];

    /// <summary>Makes an empty holder for each type.</summary>
    /// <returns>The holders, or null if one of the types cannot be stored.</returns>
    public static ParameterBase[]? GetFromTypes(Type[] types)
    {
        var holders = new ParameterBase[types.Length];
        for (int i = 0; i < types.Length; i++)
        {
            if (GetInstantiator(types[i]) is not { } newHolder)
            {
                Log.Information("null for " + types[i].FullName);
                return null;
            }
            holders[i] = newHolder();
            holders[i].SetSerializedType(types[i]);
        }
        return holders;
    }

    /// <summary>Replaces all slots by one for each type. Their constants are the default values of these types.</summary>
    /// <returns>
    /// Whether all types can be stored. If not, the slots stay and keep their constants, but get no values of the event any more.
    /// </returns>
    public bool CreateFromTypes(Type[] types)
    {
        remap = [];
        if (!CanCreateFromTypes(types)) return false;
        SaveParametersToArrays(GetFromTypes(types)!);
        return true;
    }

    /// <summary>Replaces all slots by one for each value, which becomes the slot's constant.</summary>
    /// <inheritdoc cref="CreateFromTypes" path="/returns"/>
    public bool CreateFromValues(object[] values)
    {
        if (!CreateFromTypes(GetTypes(values))) return false;
        for (int slot = 0; slot < values.Length; slot++) GetParameterFromArray(slot)!.SetValue(values[slot]);
        return true;
    }

    /// <summary>Sets the method to call, and replaces all slots: see <see cref="CreateFromTypes"/>.</summary>
    public bool CreateMethodFromTypes(string methodName, Type[] types)
    {
        this.methodName = methodName;
        return CreateFromTypes(types);
    }

    /// <summary>Sets the method to call, and replaces all slots: see <see cref="CreateFromValues"/>.</summary>
    public bool CreateMethodFromValues(string methodName, object[] values)
    {
        this.methodName = methodName;
        return CreateFromValues(values);
    }

    /// <summary>Replaces all slots by one for each holder, in this order.</summary>
    public void SaveParametersToArrays(ParameterBase[] holders)
    {
        foreach (ParameterKind kind in _kinds) kind.RemoveHolders(this);
        for (int slot = 0; slot < holders.Length; slot++)
        {
            holders[slot].Index = (byte)slot;
            AddParameterToArray(holders[slot]);
        }
    }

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

    /// <summary>Makes a slot get one of the event's values.</summary>
    /// <param name="argumentIndex">The index of that value.</param>
    public void SetRemap(byte slot, byte argumentIndex)
    {
        int pair = FindPair(slot);
        if (pair >= 0) remap![pair + 1] = argumentIndex;
        else remap = [.. remap ?? [], slot, argumentIndex];
    }

    /// <summary>Makes a slot use its constant again.</summary>
    public void RemoveRemap(byte slot)
    {
        int pair = FindPair(slot);
        if (pair >= 0) remap = [.. remap![..pair], .. remap[(pair + 2)..]];
    }

    /// <summary>Returns the index of the event's value that a slot gets, or -1 if it uses its constant.</summary>
    public int TryGetDynamicParameterIndex(byte slot)
    {
        int pair = FindPair(slot);
        return pair >= 0 ? remap![pair + 1] : -1;
    }

    /// <summary>Returns the value of the event that a slot gets, or null if the slot uses its constant.</summary>
    /// <param name="arguments">All values of the event.</param>
    public object? TryGetDynamicParameter(byte slot, object?[] arguments) =>
        arguments.ElementAtOrDefault(TryGetDynamicParameterIndex(slot));

    /// <summary>Returns the types of all slots, by which the method is found.</summary>
    /// <returns>An array that belongs to this listener. The next call of this method fills the same array anew.</returns>
    public Type?[] GetInvokeTypes() =>
        FillSlots(ref _types, dynamicTypesProvider?.Invoke(), static holder => holder.GetSerializedType());

    /// <summary>Returns the values of all slots, with which the method is called.</summary>
    /// <param name="arguments">The event's values.</param>
    /// <inheritdoc cref="GetInvokeTypes" path="/returns"/>
    public object?[] GetInvokeValues(ReadOnlySpan<object?> arguments) =>
        FillSlots(ref _values, arguments, static holder => holder.GetValue());

    /// <summary>Fills an array with what each slot gets: from the event, or from its holder.</summary>
    private T?[] FillSlots<T>(ref T?[] slots, ReadOnlySpan<T?> fromEvent, Func<ParameterBase, T?> fromHolder) where T : class
    {
        int count = Math.Min(GetSize(), byte.MaxValue); // the number of a slot is saved as a byte
        Array.Resize(ref slots, count); // does nothing if the array has that size already
        for (byte slot = 0; slot < slots.Length; slot++)
        {
            int argument = TryGetDynamicParameterIndex(slot);
            if (argument >= 0 && argument < fromEvent.Length) slots[slot] = fromEvent[argument];
            else slots[slot] = GetParameterFromArray(slot) is { } holder ? fromHolder(holder) : null;
        }
        return slots;
    }

    /// <summary>Returns where the pair of a slot begins in <see cref="remap"/>, or -1 if it has none.</summary>
    private int FindPair(byte slot)
    {
        for (int pair = 0; pair + 1 < remap?.Length; pair += 2)
        {
            if (remap[pair] == slot) return pair;
        }
        return -1;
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
