namespace Content;

/// <summary>One look of a piece of furniture. One that stands in a static readonly field is a skin tag of the game.</summary>
/// <param name="name">The saves know it by this: it never changes.</param>
/// <param name="preview">The whole piece, small.</param>
/// <param name="parts">Its pictures, in the same order in each look of that piece.</param>
public sealed class Look(string name, Picture preview, params Picture[] parts)
    : Asset<SkinTag>($"Skins/{name}", () => new SkinTag { Name = name })
{
    public Picture Preview => preview;

    public IReadOnlyList<Picture> Parts => parts;

    /// <summary>The identifier of another app of the family that sends it as a gift.</summary>
    public string GivenBy { get; init; } = "";

    internal SkinData ToData() =>
        new() { skinTag = Value, previewIcon = preview, sprites = [.. parts.Select(part => part.Value)], gameBundleID = GivenBy };
}
