namespace Content;

/// <summary>
/// A kind of toy, which lies in more than one place. A place says only where the toy lies:
/// <c>room.AddToy(ToyInstruments.Drum, 2820, 740)</c>. A kind that differs a little is made by <c>Foods.Pear with { Look = … }</c>.
/// </summary>
/// <param name="Look">The toy's picture. If it has several, this is the hindmost, and <see cref="SetUp"/> adds the others.</param>
/// <param name="Height">Height in pixels, unless a place sets another; 0 keeps the size in which the picture is drawn.</param>
/// <param name="TapSounds">
/// The sounds of taps on the toy, which are played by turns. If there are none, the toy sounds like its stuff.
/// </param>
public sealed record ToyKind(Picture Look, Stuff Stuff, float Height = 0, params SoundAsset[] TapSounds)
{
    /// <summary>The name by which tests and the log call the toy. By default, it is called like its picture.</summary>
    public string? Name { get; init; }

    /// <summary>
    /// Gives a new toy its further abilities. Toys of one kind may differ in size and picture, so take these from the toy that is passed.
    /// </summary>
    public Action<Toy>? SetUp { get; init; }

    /// <summary>The position of the toy's handle, in pixels from its pivot: see <see cref="OwnerReactions.GrippedAt"/>.</summary>
    public Vector2? GrippedAt { get; init; }

    /// <summary>Makes a toy of this kind that lies nowhere yet.</summary>
    /// <param name="height">Height in pixels; 0 keeps that of the kind.</param>
    public Toy New(float height = 0)
    {
        Toy toy = Toy.FromPicture(Look, Stuff, height > 0 ? height : Height);
        if (Name is not null) toy.Named(Name);
        if (TapSounds.Length > 0) toy.SoundsWhenTapped(TapSounds);
        SetUp?.Invoke(toy);
        if (GrippedAt is { } handle)
        {
            handle *= ScaleAt(height);
            toy.GrippedAt(handle.X, handle.Y);
        }
        return toy;
    }

    /// <summary>Makes a template, of which a spawner makes copies. It belongs in a static readonly field.</summary>
    /// <param name="name">Part of the save format, and so never changed.</param>
    public Asset<GameObject> Template(string name, float height = 0) => Toy.Template(name, () => New(height));

    /// <summary>How much larger than others of its kind a toy of this height is.</summary>
    private float ScaleAt(float height)
    {
        if (height <= 0) return 1;
        float usual = Height > 0 ? Height : Board.Pixels(Look.DrawnArea.Height);
        return height / usual;
    }
}
