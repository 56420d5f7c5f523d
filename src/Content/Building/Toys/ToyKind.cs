namespace Content;

/// <summary>
/// A toy that lies in more than one place, and is the same in all of them. A place says only where it lies, and what is special
/// there: <c>room.Toy(ToyInstruments.Drum, 2820, 740)</c>. It also varies: <c>Foods.Pear with { Look = … }</c> has its own bites.
/// </summary>
/// <param name="Look">The whole toy, or the hindmost of its pictures: its powers add the others.</param>
/// <param name="High">In pixels, where a place says nothing else; as it is drawn, if 0.</param>
/// <param name="Says">When tapped, in turn; nothing for the knock of its stuff.</param>
public sealed record ToyKind(Picture Look, Stuff Stuff, float High = 0, params SoundAsset[] Says)
{
    /// <summary>What tests and the log call it, if not by its picture.</summary>
    public string? Name { get; init; }

    /// <summary>
    /// Gives its toy what it can do besides. They go by the look, the stuff and the scale of the toy that they are given.
    /// </summary>
    public Action<Toy>? Powers { get; init; }

    /// <summary>Its handle: see <see cref="Belongings.GrippedAt"/>.</summary>
    public Vector2? GrippedAt { get; init; }

    /// <summary>One in no holder.</summary>
    public Toy New(float high = 0)
    {
        Toy toy = Toy.Loose(Look, Stuff, high > 0 ? high : High);
        if (Name is not null) toy.Named(Name);
        if (Says.Length > 0) toy.Says(Says);
        Powers?.Invoke(toy);
        if (GrippedAt is { } handle)
        {
            handle *= high > 0 ? high / (High > 0 ? High : Board.Pixels(Look.DrawnArea.Height)) : 1;
            toy.GrippedAt(handle.X, handle.Y);
        }
        return toy;
    }

    /// <summary>For a static readonly field: what a spawner makes copies of. Its name is part of the save format.</summary>
    public Asset<GameObject> Template(string name, float high = 0) => Toy.Template(name, () => New(high));
}
