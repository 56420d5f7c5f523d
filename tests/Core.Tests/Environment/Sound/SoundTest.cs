namespace Core.Tests;

/// <summary>A test that plays sounds through the sound manager.</summary>
public abstract class SoundTest : FrameworkTest
{
    protected static SoundManager Manager => SoundManager.GetSoundManager()!;

    /// <summary>A silent clip that lasts one second.</summary>
    protected AudioClip BellSound { get; } = Silence.Clip("bell");
}
