namespace Framework.Utility;

// The slots of the method's parameter list: their constants, and which of them the event's arguments fill.
public partial class FrameworkEventListener
{
    // In this order a type that is not listed falls to the first that accepts it.
    private static readonly OrderedDictionary<Type, Func<ParameterBase>> typeToInstance = new()
    {
        [typeof(bool)] = () => new BoolValueHolder(),
        [typeof(byte)] = () => new ByteValueHolder(),
        [typeof(float)] = () => new FloatValueHolder(),
        [typeof(int)] = () => new IntValueHolder(),
        [typeof(string)] = () => new StringValueHolder(),
        [typeof(Object)] = () => new ObjectValueHolder(),
        [typeof(Vector2)] = () => new Vector2ValueHolder(),
        [typeof(Vector3)] = () => new Vector3ValueHolder(),
        [typeof(Vector4)] = () => new Vector4ValueHolder(),
        [typeof(Color)] = () => new ColorValueHolder(),
        [typeof(Enum)] = () => new EnumValueHolder(),
        [typeof(Type)] = () => new TypeValueHolder(),
    };

    /// <summary>What makes a holder for values of the type; none if a listener cannot store them.</summary>
    public static Func<ParameterBase>? GetInstantiator(Type valueType) =>
        typeToInstance.FirstOrDefault(entry => entry.Key.IsAssignableFrom(valueType)).Value;

    public static bool CanCreateFromTypes(Type[] types) => types.All(type => GetInstantiator(type) is not null);

    public static Type[] GetTypes(object?[] values) => [.. values.Select(value => value?.GetType() ?? typeof(object))];

    /// <summary>A fresh holder for each type, or none if one of them cannot be stored.</summary>
    public static ParameterBase[]? GetFromTypes(Type[] types)
    {
        var holders = new ParameterBase[types.Length];
        for (int i = 0; i < types.Length; i++)
        {
            if (GetInstantiator(types[i]) is not { } instantiate)
            {
                Log.Information("null for " + types[i].FullName);
                return null;
            }
            holders[i] = instantiate();
            holders[i].SetSerializedType(types[i]);
        }
        return holders;
    }

    /// <summary>Gives it one slot a type, each with that type's default; false if one cannot be stored.</summary>
    public bool CreateFromTypes(Type[] types)
    {
        remap = [];
        if (!CanCreateFromTypes(types)) return false;
        SaveParametersToArrays(GetFromTypes(types)!);
        return true;
    }

    /// <summary>Gives it one slot a value; false if one cannot be stored.</summary>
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

    /// <summary>Makes the holders its slots, in their order.</summary>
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

    /// <summary>Files a holder with those of its kind; one of a kind without an array is dropped.</summary>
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

    /// <summary>The number of slots.</summary>
    public int GetSize()
    {
        int size = 0;
        for (int kind = 0; kind < typeToInstance.Count; kind++) size += HoldersOf(kind).Length;
        return size;
    }

    public ParameterBase? GetParameterFromArray(int slot)
    {
        for (int kind = 0; kind < typeToInstance.Count; kind++)
        {
            foreach (ParameterBase? holder in HoldersOf(kind))
            {
                if (holder?.Index == slot) return holder;
            }
        }
        return null;
    }

    /// <summary>Lets the event's argument with that index fill the slot.</summary>
    public void SetRemap(byte slot, byte argumentIndex)
    {
        if (FindPair(slot) is >= 0 and int pair) remap![pair + 1] = argumentIndex;
        else remap = [.. remap ?? [], slot, argumentIndex];
    }

    public void RemoveRemap(byte slot)
    {
        if (FindPair(slot) is >= 0 and int pair) remap = [.. remap![..pair], .. remap[(pair + 2)..]];
    }

    /// <summary>The index of the argument that fills the slot, or −1.</summary>
    public int TryGetDynamicParameterIndex(byte slot) => FindPair(slot) is >= 0 and int pair ? remap![pair + 1] : -1;

    public object? TryGetDynamicParameter(byte slot, object?[] arguments) =>
        arguments.ElementAtOrDefault(TryGetDynamicParameterIndex(slot));

    /// <summary>The slots' types, by which the method is found: the event's for its arguments, else the holders'.</summary>
    /// <returns>Its own array, which the next call fills anew.</returns>
    public Type?[] GetInvokeTypes() =>
        FillSlots(ref _types, dynamicTypesProvider?.Invoke(), static holder => holder.GetSerializedType());

    /// <inheritdoc cref="GetInvokeTypes" path="/returns"/>
    public object?[] GetInvokeValues(ReadOnlySpan<object?> arguments) =>
        FillSlots(ref _values, arguments, static holder => holder.GetValue());

    private T?[] FillSlots<T>(ref T?[] slots, ReadOnlySpan<T?> fromEvent, Func<ParameterBase, T?> fromHolder) where T : class
    {
        Array.Resize(ref slots, Math.Min(GetSize(), byte.MaxValue));
        for (byte slot = 0; slot < slots.Length; slot++)
        {
            int argument = TryGetDynamicParameterIndex(slot);
            if (argument >= 0 && argument < fromEvent.Length) slots[slot] = fromEvent[argument];
            else slots[slot] = GetParameterFromArray(slot) is { } holder ? fromHolder(holder) : null;
        }
        return slots;
    }

    private int FindPair(byte slot)
    {
        for (int pair = 0; pair + 1 < remap?.Length; pair += 2)
        {
            if (remap[pair] == slot) return pair;
        }
        return -1;
    }

    /// <param name="kind">A place in <see cref="typeToInstance"/>.</param>
    private ReadOnlySpan<ParameterBase?> HoldersOf(int kind) => (ParameterBase[]?)(kind switch
    {
        0 => boolParameters,
        1 => byteParameters,
        2 => floatParameters,
        3 => intParameters,
        4 => stringParameters,
        5 => objectParameters,
        6 => vector2Parameters,
        7 => vector3Parameters,
        8 => vector4Parameters,
        9 => colorParameters,
        10 => enumParameters,
        _ => typeParameters,
    });
}
