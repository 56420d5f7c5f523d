namespace Core.Tests;

public abstract class SoundTest : FrameworkTest
{
    protected static SoundManager Manager => SoundManager.GetSoundManager()!;

    /// <summary>One second long.</summary>
    protected AudioClip Bell { get; } = Clip("bell");

    protected static AudioClip Clip(string name) => AudioClip.FromSamples(name, new float[3000], 1, 3000);
}
