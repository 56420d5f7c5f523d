namespace Framework.Core;

/// <summary>The sounds that the whole game shares.</summary>
public class SoundManagerData : DataAsset
{
    public AudioClip? gameStartSound;
    public AudioClip? gameMainMusic;
    public SoundManager.DropData[] dropSounds = [];
    public SoundManager.ConsumeData[] consumingSounds = [];
    public AudioClip? dailyGiftPopup;
    public AudioClip? dailyGiftReveal;
    public AudioClip? dailyGiftCollect;
    public SoundManager.SnoreSoundData[] snoringSounds = [];
    public SoundManager.FartingSoundData fartingSound = new();
}
