namespace Framework.Core;

/// <summary>The sounds that the whole game shares, such as those of things that are dropped or eaten.</summary>
public class SoundManagerData : DataAsset
{
    public AudioClip? gameStartSound;
    public AudioClip? gameMainMusic;
    public SoundManager.DropData[] dropSounds = []; // one for each material
    public SoundManager.ConsumeData[] consumingSounds = []; // one entry for each way of eating or drinking
    public AudioClip? dailyGiftPopup;
    public AudioClip? dailyGiftReveal;
    public AudioClip? dailyGiftCollect;
    public SoundManager.SnoreSoundData[] snoringSounds = []; // any number for each kind of person
    public SoundManager.FartingSoundData fartingSound = new();
}
