namespace Framework.Utility;

/// <summary>A parameter that is an object or asset. The method is found by the type of what it holds just now.</summary>
public class ObjectValueHolder() : SavedValueHolder<Object>(valueId: 1412916121)
{
    public override Type? GetSerializedType() =>
        valueProvider != null ? valueProvider.GetObjectType() : value.OrNone()?.GetType() ?? typeof(Object);

    private protected override void Write(SerializationTree tree, int id)
    {
        if (value is not null) tree.SerializeObject(id, value);
    }

    private protected override void Read(DeserializationTree tree) =>
        value = tree.DeserializeObject(DeserializeLoadFlags.DependencyLoad);
}
