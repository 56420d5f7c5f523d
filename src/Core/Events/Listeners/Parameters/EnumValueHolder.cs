namespace Framework.Utility;

/// <summary>
/// Holds an enumeration value with which an event calls a method. It is saved as the identifier of its type and its name.
/// </summary>
public class EnumValueHolder() : SavedValueHolder<Enum>(valueId: TYPE_ID), ISaveCallbacks
{
    private const int NAME = 1718999258; // the identifier of this field in a file

    // Both are up to date only after a save or a load.
    public long typeID;
    public string? stringValue;

    public override Type GetSerializedType() => value?.GetType() ?? typeof(Enum);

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

        // The enumeration may no longer have that name. Then there is no value, because an exception would keep the whole room from
        // loading.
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
