namespace Quorrel;

/// <summary>
/// Something to do once, after a load has built all its objects. Pass it to
/// <see cref="DeserializationTree.WhenCompletedDeserialization"/>.
/// </summary>
public abstract class DeserializeComplete
{
    public abstract void CompletedDeserialize();
}
