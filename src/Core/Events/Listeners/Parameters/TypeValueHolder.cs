namespace Framework.Utility;

/// <summary>Holds an argument that is itself a type, with which an event calls a method. What is saved is the type's identifier.</summary>
public class TypeValueHolder() : SavedValueHolder<Type>(valueId: TYPE_ID), ISaveCallbacks
{
    // What is saved; 0 for no type. BeforeSave computes this from the value, and AfterLoad the value from this. In between, it may be
    // outdated.
    public long typeID;

    public static implicit operator Type?(TypeValueHolder? holder) => holder?.value;

    public static implicit operator TypeValueHolder?(Type? type) => type is null ? null : new TypeValueHolder { value = type };

    public void BeforeSave() => typeID = value?.GetTypeID() ?? 0;

    public void AfterLoad() => value = typeID == 0 ? null : TypeExtensions.GetTypeFromID(typeID);

    private protected override void Write(SerializationTree tree, int id) => tree.writer.WriteLongField(id, typeID);

    private protected override void Read(DeserializationTree tree) => typeID = tree.reader.ReadLongField();
}
