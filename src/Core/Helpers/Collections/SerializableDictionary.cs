namespace Framework.Utility;

/// <summary>
/// A dictionary that can be saved, and copied together with its component. For that, its content is put into two arrays: each key has the
/// same index as its value.
/// </summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ISaveCallbacks where TKey : notnull
{
    // The content as it was at the last save. Saves name these fields so.
    [Saved] protected TKey[]? m_keys;
    [Saved] protected TValue[]? m_values;

    /// <summary>Replaces the content by that of another dictionary.</summary>
    public void CopyFrom(IDictionary<TKey, TValue> other)
    {
        Clear();
        foreach ((TKey key, TValue value) in other) this[key] = value;
    }

    public void BeforeSave() => this.Serialize(out m_keys, out m_values);

    public void AfterLoad()
    {
        if (m_keys is null || m_values is null) return;
        bool isDamaged = m_keys.Length != m_values.Length;
        if (isDamaged) return;
        Clear();
        foreach ((TKey? key, TValue value) in m_keys.Zip(m_values))
        {
            if (key is not null) this[key] = value; // a key is null if it is an object that was not saved
        }
        m_keys = null;
        m_values = null;
    }
}

/// <summary>Turns dictionaries into arrays, which can be saved.</summary>
public static class DictionaryExtensions
{
    /// <summary>Copies the keys and the values of a dictionary into two arrays. Each key has the same index as its value.</summary>
    public static void Serialize<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, out TKey[] keys, out TValue[] values)
    {
        keys = [.. dictionary.Keys];
        values = [.. dictionary.Values];
    }
}
