namespace Quorrel;

/// <summary>Returns whether an object that was queued for a save gets a record.</summary>
public delegate bool ShouldWriteDelegate(Object obj, int runtimeIdentifier, SerializationTree serializationTree, bool isRoot);

/// <summary>
/// Finds or creates the objects of some types when a file is loaded: GameObjects are created, components are added to them, and assets are
/// found again. For this purpose, a provider writes a header of its own into each record, before the fields of the object.
/// </summary>
/// <remarks>The game creates one provider of each kind at the start, and asks them in their order which types they serve.</remarks>
public abstract class InstanceProvider
{
    /// <summary>Decides which objects get a record. If it is null, all do.</summary>
    public ShouldWriteDelegate? ShouldWrite { get; protected init; }

    /// <summary>If several providers can serve a type, the one with the lowest order does.</summary>
    public abstract int Order { get; }

    public abstract bool CanProvide(Type type);

    /// <summary>Reads the header of a record, and finds or creates its object.</summary>
    /// <param name="runtimeIdentifier">By which the file knows the object.</param>
    /// <param name="flags">Why the object is loaded, and whether others may be loaded for it.</param>
    /// <param name="shouldDeserialize">Whether the fields of the object are to be read from the record.</param>
    /// <returns>Null if there is no such object. Fields that refer to it are then null.</returns>
    public abstract Object? GetInstance(
        DeserializationTree tree, Type type, int runtimeIdentifier, DeserializeLoadFlags flags, out bool shouldDeserialize);

    /// <summary>Writes the header of an object's record.</summary>
    /// <param name="isRoot">Whether the object is to be saved itself, and not only because another object refers to it.</param>
    /// <returns>Whether the fields of the object are to be written behind the header.</returns>
    public abstract bool SetupInstance(Object obj, int runtimeIdentifier, SerializationTree tree, bool isRoot);
}
