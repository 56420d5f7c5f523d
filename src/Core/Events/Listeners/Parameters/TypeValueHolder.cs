namespace Framework.Utility;

/// <summary>Holds a type with which an event calls a method. It is saved as the identifier of that type.</summary>
public class TypeValueHolder() : SavedValueHolder<Type>(valueId: TYPE_ID), ISaveCallbacks
{
    public long typeID; // up to date only after a save or a load; 0 for no type

    public static implicit operator Type?(TypeValueHolder? holder) => holder?.value;

    public static implicit operator TypeValueHolder?(Type? type) => type is null ? null : new TypeValueHolder { value = type };

    public void BeforeSave() => typeID = value?.GetTypeID() ?? 0;

    public void AfterLoad() => value = typeID == 0 ? null : TypeExtensions.GetTypeFromID(typeID);

    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteLongField(id, typeID);

    private protected override void Read(DeserializationTree tree) => typeID = tree.reader.ReadLongField();
}
