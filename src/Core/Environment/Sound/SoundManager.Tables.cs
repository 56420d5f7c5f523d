namespace Framework.Core;

// This part finds the sounds that the whole game shares, by what happens: something is dropped or eaten, or somebody snores.
public partial class SoundManager
{
    private readonly Dictionary<SnoringSoundType, SnoreSoundData[]> _snores = []; // those that were looked for already

    /// <summary>How a thing sounds when it is dropped. Saves contain the numbers.</summary>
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

    /// <summary>How food and drinks sound when they are consumed. Saves contain the numbers.</summary>
    public enum DefaultConsumeSounds { Default = 0, Bite = 10, Drink = 15, Custom = 99, None = 100 }

    /// <summary>Who snores. Saves contain the numbers.</summary>
    public enum SnoringSoundType
    {
        AdultMale = 0,
        AdultFemale = 1,
        TeenMale = 2,
        TeenFemale = 3,
        ChildMale = 4,
        ChildFemale = 5,
        Babies = 6,
    }

    /// <summary>Returns the sound of something that is dropped, or null if the game has none for it.</summary>
    public DropData? GetDropData(DefaultDropSounds type) => Array.Find(soundManagerData.dropSounds, data => data.type == type);

    /// <summary>Returns the sound of eating or drinking, or null if the game has none for it.</summary>
    public ConsumeData? GetFoodSoundData(DefaultConsumeSounds type) =>
        Array.Find(soundManagerData.consumingSounds, data => data.type == type);

    /// <summary>Returns all ways in which somebody may snore.</summary>
    public SnoreSoundData[] GetSnoreSoundData(SnoringSoundType type)
    {
        if (_snores.TryGetValue(type, out SnoreSoundData[]? known)) return known;
        SnoreSoundData[] found = FindSnores(type);
        _snores[type] = found;
        return found;
    }

    public FartingSoundData GetFartingSoundData() => soundManagerData.fartingSound;

    // This is a method of its own because its lambda allocates memory, and so would GetSnoreSoundData at every snore.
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

    /// <summary>A sound with a name. The game doesn't use this.</summary>
    public class SoundData
    {
        public string name = "";
        public AudioClip? audio;
        public float volume = 1;
    }
}
