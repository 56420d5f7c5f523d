namespace Framework.Utility;

/// <summary>
/// Holds an object, a component or an asset with which an event calls a method. The method must accept the type of what is held at that
/// moment. The number identifies the value in a file, and must never change.
/// </summary>
public class ObjectValueHolder() : SavedValueHolder<Object>(valueId: 1412916121)
{
    public override Type? GetSerializedType()
    {
        if (valueProvider != null) return valueProvider.GetObjectType();
        return value.OrNone()?.GetType() ?? typeof(Object);
    }

    private protected override void Write(SerializationTree tree, int id)
    {
        if (value is not null) tree.SerializeObject(id, value);
    }

    private protected override void Read(DeserializationTree tree) =>
        value = tree.DeserializeObject(DeserializeLoadFlags.DependencyLoad);
}
