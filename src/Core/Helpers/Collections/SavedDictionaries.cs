// The game uses none of these types. They are kept for the save format, and are in no namespace, because their full names belong to it too.

[Saved]
public class StringStringDictionary : SerializableDictionary<string, string>;

[Saved]
public class ObjectColorDictionary : SerializableDictionary<Object, Color>;

/// <summary>An example of a component with dictionaries that are saved.</summary>
[Saved]
public class SerializableDictionaryExample : Behaviour
{
    public StringStringDictionary m_stringStringDictionary = [];
    public ObjectColorDictionary m_objectColorDictionary = [];

    /// <summary>Fills the dictionaries with examples.</summary>
    protected override void SetDefaults()
    {
        m_stringStringDictionary = new() { ["first key"] = "value A", ["second key"] = "value B", ["third key"] = "value C" };
        m_objectColorDictionary = new() { [GameObject] = Color.Blue, [this] = Color.Red };
    }
}
