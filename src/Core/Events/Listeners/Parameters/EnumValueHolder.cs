namespace Framework.Utility;

/// <summary>
/// Holds an enumeration value with which an event calls a method. What is saved is the identifier of the enumeration, and the name of the
/// value in it.
/// </summary>
public class EnumValueHolder() : SavedValueHolder<Enum>(valueId: TYPE_ID), ISaveCallbacks
{
    private const int NAME = 1718999258; // identifies the name in a file, and must never change

    // What is saved. BeforeSave computes both from the value, and AfterLoad computes the value from them. In between, they may be outdated.
    public long typeID; // 0 for none
    public string? stringValue;

    public override Type GetSerializedType() => value?.GetType() ?? typeof(Enum);

    /// <summary>Sets the enumeration. If there is no value yet, the first one of the enumeration becomes the value.</summary>
    public override void SetSerializedType(Type type)
    {
        if (type.IsEnum) value ??= Enum.GetValues(type).Cast<Enum>().FirstOrDefault();
        typeID = type.GetTypeID();
    }

    public void BeforeSave()
    {
        if (value is null) return;
        stringValue = value.ToString();
        typeID = value.GetType().GetTypeID();
    }

    public void AfterLoad()
    {
        bool hasType = typeID != 0;
        if (!hasType || TypeExtensions.GetTypeFromID(typeID) is not { IsEnum: true } type) return;

        // If the enumeration no longer has that name, there is no value. An exception would keep the whole room from loading.
        if (Enum.TryParse(type, stringValue, out object? named)) value = (Enum)named;
    }

    private protected override void Write(SerializationTree tree, int id)
    {
        tree.writer.WriteLongField(id, typeID);
        tree.writer.WriteStringField(NAME, stringValue);
    }

    private protected override void Read(DeserializationTree tree) => typeID = tree.reader.ReadLongField();

    private protected override void ReadOther(DeserializationTree tree, int id)
    {
        if (id == NAME) stringValue = tree.reader.ReadStringField();
        else base.ReadOther(tree, id);
    }
}
