namespace Content;

/// <summary>A sound of the library, usable wherever a clip is wanted.</summary>
public sealed class SoundAsset(string name, SoundRecipe recipe)
    : Asset<AudioClip>($"Sounds/{name}", () => AudioClip.FromRecipe(name, recipe))
{
    public SoundRecipe Recipe => recipe;

    /// <summary>Of a song, the seconds from beat to beat.</summary>
    public float BeatSeconds { get; init; }
}
