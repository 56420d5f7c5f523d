namespace Content;

/// <summary>
/// The description of something to wear: a <see cref="Garment"/> for the body, an <see cref="Accessory"/>, or a <see cref="Pair"/>. Each
/// call of <see cref="Make"/> turns it into a new toy.
/// </summary>
/// <param name="Name">The name of its pictures, such as "pyjama-top".</param>
public abstract record Wearable(string Name)
{
    /// <summary>What has to be made to get all of it: both shoes of a pair, or only this.</summary>
    public virtual IReadOnlyList<Wearable> Pieces => [this];

    /// <summary>The tag of the socket on a body in which it is worn.</summary>
    internal abstract SocketTag? WornAt { get; }

    /// <summary>Makes a toy that lies nowhere yet.</summary>
    public abstract Toy Make();
}
