namespace Framework.Utility;

/// <summary>A dictionary that survives clones and saves as two parallel arrays.</summary>
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ISaveCallbacks where TKey : notnull
{
    [Saved] protected TKey[]? m_keys;
    [Saved] protected TValue[]? m_values;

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
            if (key is not null) this[key] = value; // an object that was not saved comes back as none
        }
        m_keys = null;
        m_values = null;
    }
}

/// <summary>Takes a dictionary apart into what can be saved.</summary>
public static class DictionaryExtensions
{
    /// <summary>Its keys and its values, each pair at the same place.</summary>
    public static void Serialize<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, out TKey[] keys, out TValue[] values)
    {
        keys = [.. dictionary.Keys];
        values = [.. dictionary.Values];
    }
}
