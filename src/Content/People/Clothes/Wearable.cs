namespace Content;

/// <summary>Something to wear, described; <see cref="Make"/> gives the toy.</summary>
/// <param name="Name">That of its pictures.</param>
public abstract record Wearable(string Name)
{
    /// <summary>Itself, or the two of a pair.</summary>
    public virtual IReadOnlyList<Wearable> Pieces => [this];

    /// <summary>The tag of the socket in which it is worn.</summary>
    internal abstract SocketTag? WornAt { get; }

    public abstract Toy Make();
}
