namespace Content;

/// <summary>
/// A toy that lies in more than one place, and is the same in all of them. A place says only where it lies, and what is special
/// there: <c>room.Toy(ToyInstruments.Drum, 2820, 740)</c>.
/// </summary>
/// <param name="High">In pixels, where a place says nothing else; as it is drawn, if 0.</param>
/// <param name="Says">When tapped, in turn; nothing for the knock of its stuff.</param>
public sealed record ToyKind(Picture Look, Stuff Stuff, float High, params SoundAsset[] Says)
{
    /// <summary>Gives its toy what it can do besides.</summary>
    public Action<Toy>? Powers { get; init; }

    /// <summary>Its handle: see <see cref="Belongings.GrippedAt"/>.</summary>
    public Vector2? GrippedAt { get; init; }

    /// <summary>One in no holder.</summary>
    public Toy New(float high = 0)
    {
        Toy toy = Toy.Loose(Look, Stuff, high > 0 ? high : High);
        if (Says.Length > 0) toy.Says(Says);
        Powers?.Invoke(toy);
        if (GrippedAt is { } handle) toy.GrippedAt(handle.X, handle.Y);
        return toy;
    }

    /// <summary>For a static readonly field: what a spawner makes copies of. Its name is part of the save format.</summary>
    public Asset<GameObject> Template(string name, float high = 0) => Toy.Template(name, () => New(high));
}
