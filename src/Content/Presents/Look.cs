namespace Content;

/// <summary>
/// One look of a piece of furniture, such as a sofa with stars. Components call it a skin. Declare looks in static readonly fields, where
/// the game finds them.
/// </summary>
/// <param name="name">Saves know the look by this name, so it must never change.</param>
/// <param name="preview">A small picture of the whole piece.</param>
/// <param name="parts">The pictures of the piece's parts. Their order must be the same in all looks of that piece.</param>
public sealed class Look(string name, Picture preview, params Picture[] parts)
    : Asset<SkinTag>($"Skins/{name}", () => new SkinTag { Name = name })
{
    public Picture Preview => preview;

    public IReadOnlyList<Picture> Parts => parts;

    /// <summary>The identifier of another game of the family, if a child gets the look for installing that game.</summary>
    public string GivenBy { get; init; } = "";

    internal SkinData ToData() =>
        new() { skinTag = Value, previewIcon = preview, sprites = [.. parts.Select(part => part.Value)], gameBundleID = GivenBy };
}
