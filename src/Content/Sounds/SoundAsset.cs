namespace Content;

/// <summary>A sound of the game. It can be assigned wherever an <see cref="AudioClip"/> is wanted.</summary>
/// <param name="name">Saves know the sound by this name, so it must never change.</param>
public sealed class SoundAsset(string name, SoundRecipe recipe)
    : Asset<AudioClip>($"Sounds/{name}", () => AudioClip.FromRecipe(name, recipe))
{
    public SoundRecipe Recipe => recipe;

    /// <summary>The time from one beat to the next. Only songs have it; for all other sounds it is 0.</summary>
    public float BeatSeconds { get; init; }
}
