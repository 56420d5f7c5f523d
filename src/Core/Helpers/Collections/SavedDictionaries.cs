// These lie in no namespace: their full names are part of the save format.

[Saved]
public class StringStringDictionary : SerializableDictionary<string, string>;

[Saved]
public class ObjectColorDictionary : SerializableDictionary<Object, Color>;

/// <summary>Shows how a component keeps dictionaries.</summary>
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
