namespace Framework.Core;

// This part finds the sounds that the whole game shares, by what happens: something is dropped or eaten, or somebody snores.
public partial class SoundManager
{
    private readonly Dictionary<SnoringSoundType, SnoreSoundData[]> _snores = []; // those that were looked for already

    /// <summary>How a thing sounds when it is dropped. Things are saved with the number of theirs.</summary>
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

    /// <summary>How food sounds when it is eaten. Food is saved with the number of its sound.</summary>
    public enum DefaultConsumeSounds { Default = 0, Bite = 10, Drink = 15, Custom = 99, None = 100 }

    /// <summary>Who snores. People are saved with the number of theirs.</summary>
    public enum SnoringSoundType { AdultMale, AdultFemale, TeenMale, TeenFemale, ChildMale, ChildFemale, Babies }

    public DropData? GetDropData(DefaultDropSounds type) => Array.Find(soundManagerData.dropSounds, data => data.type == type);

    public ConsumeData? GetFoodSoundData(DefaultConsumeSounds type) =>
        Array.Find(soundManagerData.consumingSounds, data => data.type == type);

    public SnoreSoundData[] GetSnoreSoundData(SnoringSoundType type)
    {
        if (_snores.TryGetValue(type, out SnoreSoundData[]? known)) return known;
        SnoreSoundData[] found = FindSnores(type);
        _snores[type] = found;
        return found;
    }

    public FartingSoundData GetFartingSoundData() => soundManagerData.fartingSound;

    // A method of its own: with this lambda in it, GetSnoreSoundData would allocate memory at every snore.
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

        /// <summary>Returns one of the clips, by chance.</summary>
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
