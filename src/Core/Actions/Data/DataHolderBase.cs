using System.Globalization;

namespace Framework.Extensions;

/// <summary>
/// A list of values that a thing carries with it, such as the colours of its paints or a word that says what it is. Content and other
/// components read them by their index, in turn or at random.
/// </summary>
public abstract class DataHolderBase<T> : Behaviour, ISaveCallbacks
{
    /// <summary>The index at which <see cref="AddValue"/> adds a value behind the last one.</summary>
    public const int APPEND = -1;

    // Only the save format asks for these two.
    public string actionEditorLabel = "DefaultLabel";
    public bool showEvents;

    public List<T> values = []; // null if a save file lacks them; Values is never null
    public int currentIndex; // of the value that was read last
    public FrameworkEvent ValueAdded = new();
    public FrameworkEvent ValueRemoved = new();
    public FrameworkEvent ValueChanged = new();
    public FrameworkEvent CountChanged = new();
    public FrameworkEventListener[] ValueRequested = []; // called with each value that is read
    public FrameworkEventListener[] ValueTransferred = []; // called with each value that comes from another holder

    public int Count => values?.Count ?? 0;

    protected List<T> Values => values ??= [];

    public virtual void OnBeforeSerialize() { }

    public virtual void OnAfterDeserialize()
    {
        // The listeners must know which type of value they get. This isn't saved.
        foreach (FrameworkEventListener? listener in (ValueRequested ?? []).Concat(ValueTransferred ?? []))
            listener?.dynamicTypesProvider = TypeProvider;
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    /// <summary>
    /// Reads the value after the one that was read last, and the first one after the last. A holder that has never been read begins with
    /// its second value, because its index is 0 already.
    /// </summary>
    /// <returns>The value, or the default if there is none.</returns>
    public virtual T? GetValue()
    {
        if (Count == 0) return default;
        long next = Math.Max(currentIndex + 1L, 0); // a save file may hold any index
        return GetValue((int)(next % Count));
    }

    public virtual string GetValueAsString() => TextOf(GetValue());

    /// <summary>Reads a value. This counts as the one that was read last, and <see cref="ValueRequested"/> is told.</summary>
    /// <returns>The value, or the default if there is none with this index.</returns>
    public virtual T? GetValue(int index)
    {
        if (!Has(index)) return default;
        currentIndex = index;
        T value = values[index];
        Invoke(ValueRequested, value);
        return value;
    }

    public virtual string GetValueAsString(int index) => TextOf(GetValue(index));

    /// <summary>Reads a random value, but not the one that was read last if there is another.</summary>
    public virtual T? GetRandomValue()
    {
        if (Count == 0) return default;
        int drawn = DrawRandomIndex();
        while (Count > 1 && drawn == currentIndex) drawn = DrawRandomIndex();
        return GetValue(drawn);
    }

    public virtual string GetRandomValueAsString() => TextOf(GetRandomValue());

    /// <summary>Replaces a value. Nothing happens if there is none with this index.</summary>
    /// <param name="add">Whether the value is added instead if the index is the one right behind the last value.</param>
    public virtual void SetValue(T value, int index, bool add)
    {
        if (add && index >= Count)
        {
            AddValue(value, index);
        }
        else if (Has(index))
        {
            values[index] = value;
            ValueChanged?.Invoke();
        }
    }

    /// <summary>Adds a value. The index of the value that was read last stays, even if that value moves on by this.</summary>
    /// <param name="index">Where the value is inserted, or <see cref="APPEND"/>.</param>
    public virtual void AddValue(T value, int index)
    {
        if (index < APPEND || index > Count) return;
        Values.Insert(index == APPEND ? Count : index, value);
        ValueAdded?.Invoke();
        CountChanged?.Invoke();
    }

    public virtual void RemoveValue(int index)
    {
        if (!Has(index)) return;
        values.RemoveAt(index);
        ValueRemoved?.Invoke();
        CountChanged?.Invoke();
    }

    public virtual void RemoveCurrentValue() => RemoveValue(currentIndex);

    public virtual bool ValueExists(T value) => Values.Contains(value);

    /// <summary>Reads a value from the target's holder of the same kind, and passes it to <see cref="ValueTransferred"/>.</summary>
    /// <param name="saveValue">Whether this holder also adds the value to its own.</param>
    /// <param name="saveToIndex">Where the value is inserted, or <see cref="APPEND"/>.</param>
    public virtual void TransferValue(Transform? target, int index, bool saveValue, int saveToIndex)
    {
        if (HolderOn(target) is { } other) Take(other.GetValue(index), saveValue, saveToIndex);
    }

    /// <summary>Does the same as <see cref="TransferValue"/> with a random value.</summary>
    public virtual void TransferRandomValue(Transform? target, bool saveValue, int saveToIndex)
    {
        if (HolderOn(target) is { } other) Take(other.GetRandomValue(), saveValue, saveToIndex);
    }

    /// <summary>Returns the types of the arguments that the listeners are called with: one value.</summary>
    public Type[] TypeProvider() => [typeof(T)];

    /// <summary>Calls each listener with a value.</summary>
    /// <returns>What each listener has returned.</returns>
    public object?[] Invoke(FrameworkEventListener?[]? listeners, T? value)
    {
        if (listeners is not { Length: > 0 }) return [];
        var results = new object?[listeners.Length];
        for (int i = 0; i < results.Length; i++) results[i] = listeners[i]?.Invoke([value]);
        return results;
    }

    protected bool Has(int index) => index >= 0 && index < Count;

    protected int DrawRandomIndex() => Chance.Range(0, Count);

    private static DataHolderBase<T>? HolderOn(Transform? target) => target.OrNone()?.GetComponent<DataHolderBase<T>>();

    private static string TextOf(T? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private void Take(T? value, bool saveValue, int saveToIndex)
    {
        Invoke(ValueTransferred, value);
        if (saveValue) AddValue(value!, saveToIndex);
    }
}
