namespace Framework.Utility;

// The arguments of the call. Each parameter of the method has a slot, which is numbered from 0. A slot has a holder with a constant, and
// may get one of the event's values instead.
public partial class FrameworkEventListener
{
    /// <summary>
    /// The types of arguments that can be stored. A value is stored as the first of these types to which it can be assigned: any asset or
    /// component, for example, as an Object.
    /// </summary>
    private static readonly ParameterKind[] _kinds =
    [
        new(typeof(bool), () => new BoolValueHolder(), listener => listener.boolParameters),
        new(typeof(byte), () => new ByteValueHolder(), listener => listener.byteParameters),
        new(typeof(float), () => new FloatValueHolder(), listener => listener.floatParameters),
        new(typeof(int), () => new IntValueHolder(), listener => listener.intParameters),
        new(typeof(string), () => new StringValueHolder(), listener => listener.stringParameters),
        new(typeof(Object), () => new ObjectValueHolder(), listener => listener.objectParameters),
        new(typeof(Vector2), () => new Vector2ValueHolder(), listener => listener.vector2Parameters),
        new(typeof(Vector3), () => new Vector3ValueHolder(), listener => listener.vector3Parameters),
        new(typeof(Vector4), () => new Vector4ValueHolder(), listener => listener.vector4Parameters),
        new(typeof(Color), () => new ColorValueHolder(), listener => listener.colorParameters),
        new(typeof(Enum), () => new EnumValueHolder(), listener => listener.enumParameters),
        new(typeof(Type), () => new TypeValueHolder(), listener => listener.typeParameters),
    ];

    /// <summary>Returns what makes a holder for values of a type, or null if a listener cannot store them.</summary>
    public static Func<ParameterBase>? GetInstantiator(Type valueType) =>
        Array.Find(_kinds, kind => kind.Type.IsAssignableFrom(valueType))?.NewHolder;

    public static bool CanCreateFromTypes(Type[] types) => types.All(type => GetInstantiator(type) is not null);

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
    /// <returns>Whether all types can be stored. If not, the slots keep their constants.</returns>
    public bool CreateFromTypes(Type[] types)
    {
        remap = [];
        if (!CanCreateFromTypes(types)) return false;
        SaveParametersToArrays(GetFromTypes(types)!);
        return true;
    }

    /// <summary>Replaces all slots by one for each value.</summary>
    /// <returns>Whether all values can be stored. If not, the slots keep their constants.</returns>
    public bool CreateFromValues(object[] values)
    {
        if (!CreateFromTypes(GetTypes(values))) return false;
        for (int slot = 0; slot < values.Length; slot++) GetParameterFromArray(slot)!.SetValue(values[slot]);
        return true;
    }

    public bool CreateMethodFromTypes(string methodName, Type[] types)
    {
        this.methodName = methodName;
        return CreateFromTypes(types);
    }

    public bool CreateMethodFromValues(string methodName, object[] values)
    {
        this.methodName = methodName;
        return CreateFromValues(values);
    }

    /// <summary>Replaces all slots by one for each holder, in this order.</summary>
    public void SaveParametersToArrays(ParameterBase[] holders)
    {
        boolParameters = [];
        byteParameters = [];
        floatParameters = [];
        intParameters = [];
        stringParameters = [];
        objectParameters = [];
        enumParameters = [];
        typeParameters = [];
        vector2Parameters = [];
        vector3Parameters = [];
        vector4Parameters = [];
        colorParameters = [];
        for (int slot = 0; slot < holders.Length; slot++)
        {
            holders[slot].Index = (byte)slot;
            AddParameterToArray(holders[slot]);
        }
    }

    /// <summary>Adds a holder to the array of its type. Nothing happens if its type has no array.</summary>
    public void AddParameterToArray(ParameterBase holder)
    {
        switch (holder)
        {
            case BoolValueHolder held: boolParameters = [.. boolParameters ?? [], held]; break;
            case ByteValueHolder held: byteParameters = [.. byteParameters ?? [], held]; break;
            case FloatValueHolder held: floatParameters = [.. floatParameters ?? [], held]; break;
            case IntValueHolder held: intParameters = [.. intParameters ?? [], held]; break;
            case StringValueHolder held: stringParameters = [.. stringParameters ?? [], held]; break;
            case ObjectValueHolder held: objectParameters = [.. objectParameters ?? [], held]; break;
            case Vector2ValueHolder held: vector2Parameters = [.. vector2Parameters ?? [], held]; break;
            case Vector3ValueHolder held: vector3Parameters = [.. vector3Parameters ?? [], held]; break;
            case Vector4ValueHolder held: vector4Parameters = [.. vector4Parameters ?? [], held]; break;
            case ColorValueHolder held: colorParameters = [.. colorParameters ?? [], held]; break;
            case EnumValueHolder held: enumParameters = [.. enumParameters ?? [], held]; break;
            case TypeValueHolder held: typeParameters = [.. typeParameters ?? [], held]; break;
        }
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

    public object? TryGetDynamicParameter(byte slot, object?[] arguments) =>
        arguments.ElementAtOrDefault(TryGetDynamicParameterIndex(slot));

    /// <summary>Returns the types of all slots, by which the method is found.</summary>
    /// <returns>An array that the next call of this method fills anew.</returns>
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
        Array.Resize(ref slots, Math.Min(GetSize(), byte.MaxValue)); // does nothing if the array has that size already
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

    /// <summary>A type of arguments that can be stored.</summary>
    /// <param name="HoldersOf">Returns the array in which a listener keeps its arguments of this type.</param>
    private sealed record ParameterKind(
        Type Type, Func<ParameterBase> NewHolder, Func<FrameworkEventListener, ParameterBase?[]?> HoldersOf);
}
