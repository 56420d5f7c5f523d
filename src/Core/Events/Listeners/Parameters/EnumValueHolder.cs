namespace Framework.Utility;

/// <summary>A parameter of any enumeration, stored as its type's id and its name.</summary>
public class EnumValueHolder() : SavedValueHolder<Enum>(valueId: TYPE_ID), ISaveCallbacks
{
    private const int NAME = 1718999258;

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
        if (value is not null)
        {
            stringValue = value.ToString();
            typeID = value.GetType().GetTypeID();
        }
    }

    /// <summary>A name that the type no longer has leaves the value unset: it must not cost the child a room.</summary>
    public void AfterLoad()
    {
        if (typeID == 0 || TypeExtensions.GetTypeFromID(typeID) is not { IsEnum: true } type) return;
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
