// These types are in no namespace, because their full names are part of the save format.

[Saved]
public class StringStringDictionary : SerializableDictionary<string, string>;

[Saved]
public class ObjectColorDictionary : SerializableDictionary<Object, Color>;

/// <summary>An example of a component with dictionaries that are saved. The game itself doesn't use it.</summary>
[Saved]
public class SerializableDictionaryExample : Behaviour
{
    public StringStringDictionary m_stringStringDictionary = [];
    public ObjectColorDictionary m_objectColorDictionary = [];

    protected override void SetDefaults()
    {
        m_stringStringDictionary = new() { ["first key"] = "value A", ["second key"] = "value B", ["third key"] = "value C" };
        m_objectColorDictionary = new() { [GameObject] = Color.Blue, [this] = Color.Red };
    }
}
