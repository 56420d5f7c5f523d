namespace Quorrel;

/// <summary>Something to do once, when a whole load has finished.</summary>
public abstract class DeserializeComplete
{
    public abstract void CompletedDeserialize();
}
