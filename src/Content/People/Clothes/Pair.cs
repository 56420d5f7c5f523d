namespace Content;

/// <summary>Shoes or mittens: two toys, each of which finds its own side.</summary>
public sealed record Pair(Wearable Right, Wearable Left) : Wearable(Right.Name)
{
    public override IReadOnlyList<Wearable> Pieces => [Right, Left];

    internal override SocketTag? WornAt => Right.WornAt;

    /// <summary>The right one.</summary>
    public override Toy Make() => Right.Make();
}
