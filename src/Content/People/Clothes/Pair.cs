namespace Content;

/// <summary>
/// Two shoes, mittens or the like. They are two toys, which are carried one by one. Each fits only one foot or hand of the wearer.
/// </summary>
/// <param name="Right">The one for the wearer's own right side.</param>
public sealed record Pair(Wearable Right, Wearable Left) : Wearable(Right.Name)
{
    public override IReadOnlyList<Wearable> Pieces => [Right, Left];

    internal override SocketTag? WornAt => Right.WornAt;

    /// <summary>Makes only the right one. Use <see cref="Pieces"/> to get both.</summary>
    public override Toy Make() => Right.Make();
}
