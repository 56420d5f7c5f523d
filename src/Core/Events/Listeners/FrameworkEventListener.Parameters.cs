namespace Framework.Utility;

// The arguments of the call. Each parameter of the method has a slot, which is numbered from 0. A slot has a holder with a constant. It may
// get one of the event's values instead: see the file Remap. The file Storage keeps the holders.
public partial class FrameworkEventListener
{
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
}
