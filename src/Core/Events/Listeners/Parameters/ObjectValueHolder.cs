namespace Framework.Utility;

/// <summary>
/// Holds an argument that is an object of a scene, a component or an asset. The type of the object that it holds decides which method is
/// called.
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
