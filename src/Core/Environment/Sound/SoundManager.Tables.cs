namespace Framework.Core;

public partial class SoundManager
{
    private readonly Dictionary<SnoringSoundType, SnoreSoundData[]> _snores = [];

    // Items are saved with the numbers of these three.
    public enum DefaultDropSounds
    {
        Default = 0,
        Glass = 10,
        Heavy = 15,
        Wood = 20,
        Clothes = 25,
        Paper = 30,
        Food = 35,
        Plastic = 40,
        Metal = 45,
        LightMetal = 50,
        Ball = 55,
        Custom = 99,
        None = 100,
    }

    public enum DefaultConsumeSounds { Default = 0, Bite = 10, Drink = 15, Custom = 99, None = 100 }

    public enum SnoringSoundType { AdultMale, AdultFemale, TeenMale, TeenFemale, ChildMale, ChildFemale, Babies }

    public DropData? GetDropData(DefaultDropSounds type) => Array.Find(soundManagerData.dropSounds, data => data.type == type);

    public ConsumeData? GetFoodSoundData(DefaultConsumeSounds type) =>
        Array.Find(soundManagerData.consumingSounds, data => data.type == type);

    public SnoreSoundData[] GetSnoreSoundData(SnoringSoundType type) =>
        _snores.TryGetValue(type, out SnoreSoundData[]? known) ? known : _snores[type] = FindSnores(type);

    public FartingSoundData GetFartingSoundData() => soundManagerData.fartingSound;

    private SnoreSoundData[] FindSnores(SnoringSoundType type) =>
        Array.FindAll(soundManagerData.snoringSounds, data => data.type == type);

    public class DropData
    {
        public DefaultDropSounds type;
        public AudioClip? clip;
        public float volume = 1;
    }

    public class ConsumeData
    {
        public DefaultConsumeSounds type;
        public AudioClip[] clips = []; // at least one
        public float volume = 1;

        /// <summary>One of the clips, by chance.</summary>
        public AudioClip GetClip() => clips[Chance.Range(0, clips.Length)];
    }

    public class SnoreSoundData
    {
        public SnoringSoundType type;
        public AudioClip? clip;
    }

    public class FartingSoundData
    {
        public AudioClip? audioClip;
    }

    public class SoundData
    {
        public string name = "";
        public AudioClip? audio;
        public float volume = 1;
    }
}
