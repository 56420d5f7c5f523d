namespace Framework.Utility;

/// <summary>
/// A dictionary that can be saved, and copied together with its component. For that, its content is put into two arrays: each key has the
/// same index as its value.
/// </summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ISaveCallbacks where TKey : notnull
{
    // The content at the last save. Both are null after a load.
    [Saved] protected TKey[]? m_keys;
    [Saved] protected TValue[]? m_values;

    /// <summary>Replaces the content by that of another dictionary.</summary>
    public void CopyFrom(IDictionary<TKey, TValue> dict)
    {
        Clear();
        foreach ((TKey key, TValue value) in dict) this[key] = value;
    }

    public void BeforeSave() => this.Serialize(out m_keys, out m_values);

    public void AfterLoad()
    {
        if (m_keys is null || m_keys.Length != m_values?.Length) return;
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
    /// <summary>Copies the keys and the values of a dictionary. Each key has the same index as its value.</summary>
    public static void Serialize<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, out TKey[] keys, out TValue[] values)
    {
        keys = [.. dictionary.Keys];
        values = [.. dictionary.Values];
    }
}
