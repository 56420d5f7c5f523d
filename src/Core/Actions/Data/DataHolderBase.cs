using System.Globalization;

namespace Framework.Extensions;

/// <summary>A short list of values that a thing carries with it, and the place that reading has got to in it.</summary>
public abstract class DataHolderBase<T> : Behaviour, ISaveCallbacks
{
    /// <summary>As an index to add at: behind the last value.</summary>
    public const int APPEND = -1;

    public string actionEditorLabel = "DefaultLabel"; // only the save format asks for it
    public bool showEvents; // only the save format asks for it
    public List<T> values = [];
    public int currentIndex; // of the value read last
    public FrameworkEvent ValueAdded = new();
    public FrameworkEvent ValueRemoved = new();
    public FrameworkEvent ValueChanged = new();
    public FrameworkEvent CountChanged = new();
    public FrameworkEventListener[] ValueRequested = [];
    public FrameworkEventListener[] ValueTransferred = [];

    public int Count => values?.Count ?? 0;

    /// <summary>The values; none for a file that held no list.</summary>
    protected List<T> Values => values ??= [];

    public virtual void OnBeforeSerialize() { }

    public virtual void OnAfterDeserialize()
    {
        foreach (FrameworkEventListener? listener in (ValueRequested ?? []).Concat(ValueTransferred ?? []))
            listener?.dynamicTypesProvider = TypeProvider;
    }

    void ISaveCallbacks.BeforeSave() => OnBeforeSerialize();

    void ISaveCallbacks.AfterLoad() => OnAfterDeserialize();

    /// <summary>The value after the one read last, round and round: a fresh holder begins with its second.</summary>
    public virtual T? GetValue() => Count == 0 ? default : GetValue((int)(Math.Max(currentIndex + 1L, 0) % Count));

    public virtual string GetValueAsString() => TextOf(GetValue());

    public virtual T? GetValue(int index)
    {
        if (!Has(index)) return default;
        currentIndex = index;
        T value = values[index];
        Invoke(ValueRequested, value);
        return value;
    }

    public virtual string GetValueAsString(int index) => TextOf(GetValue(index));

    /// <summary>Any value but the one read last, unless there is no other.</summary>
    public virtual T? GetRandomValue()
    {
        if (Count == 0) return default;
        int drawn = DrawIndex();
        while (Count > 1 && drawn == currentIndex) drawn = DrawIndex();
        return GetValue(drawn);
    }

    public virtual string GetRandomValueAsString() => TextOf(GetRandomValue());

    /// <param name="add">The index right behind the last value appends.</param>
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

    /// <summary>Reads a value of the target's holder of this kind, passes it on, and keeps it if asked to.</summary>
    public virtual void TransferValue(Transform? target, int index, bool saveValue, int saveToIndex)
    {
        if (HolderOn(target) is { } other) Take(other.GetValue(index), saveValue, saveToIndex);
    }

    public virtual void TransferRandomValue(Transform? target, bool saveValue, int saveToIndex)
    {
        if (HolderOn(target) is { } other) Take(other.GetRandomValue(), saveValue, saveToIndex);
    }

    public Type[] TypeProvider() => [typeof(T)];

    /// <summary>Calls each listener with the value; each slot of the result holds what one returned.</summary>
    public object?[] Invoke(FrameworkEventListener?[]? listeners, T? value)
    {
        if (listeners is not { Length: > 0 }) return [];
        var results = new object?[listeners.Length];
        for (int i = 0; i < results.Length; i++) results[i] = listeners[i]?.Invoke([value]);
        return results;
    }

    protected bool Has(int index) => index >= 0 && index < Count;

    protected int DrawIndex() => Chance.Range(0, Count);

    private static DataHolderBase<T>? HolderOn(Transform? target) => target.OrNone()?.GetComponent<DataHolderBase<T>>();

    private static string TextOf(T? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private void Take(T? value, bool saveValue, int saveToIndex)
    {
        Invoke(ValueTransferred, value);
        if (saveValue) AddValue(value!, saveToIndex);
    }
}
