namespace Quorrel;

/// <summary>Whether a queued object gets a record at all.</summary>
public delegate bool ShouldWriteDelegate(Object obj, int runtimeIdentifier, SerializationTree serializationTree, bool isRoot);

/// <summary>Decides how the objects of some types come back on a load, by a header at the start of their records.</summary>
public abstract class InstanceProvider
{
    /// <summary>Without one, every object is written.</summary>
    public ShouldWriteDelegate? ShouldWrite { get; protected init; }

    /// <summary>Of the providers that accept a type, the one of lowest order serves it.</summary>
    public abstract int Order { get; }

    public abstract bool CanProvide(Type type);

    /// <summary>Reads the header, finds or makes the object, and says whether its fields are to be read.</summary>
    public abstract Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize);

    /// <summary>Writes the header, and says whether the object's fields are to follow.</summary>
    public abstract bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot);
}
