using static Framework.Core.SoundManager;

namespace Content;

/// <summary>The sound manager, and which of the library's sounds it plays for what.</summary>
public static class SoundTables
{
    public static readonly Asset<SoundManagerData> Data = new("Managers/SoundManagerData", () => new SoundManagerData
    {
        gameStartSound = Sounds.Music.GameStart,
        gameMainMusic = Sounds.Music.Main,
        dropSounds =
        [
            new() { type = DefaultDropSounds.Default, clip = Sounds.Drop.Default },
            new() { type = DefaultDropSounds.Glass, clip = Sounds.Drop.Glass },
            new() { type = DefaultDropSounds.Heavy, clip = Sounds.Drop.Heavy },
            new() { type = DefaultDropSounds.Wood, clip = Sounds.Drop.Wood },
            new() { type = DefaultDropSounds.Clothes, clip = Sounds.Drop.Clothes },
            new() { type = DefaultDropSounds.Paper, clip = Sounds.Drop.Paper },
            new() { type = DefaultDropSounds.Food, clip = Sounds.Drop.Food },
            new() { type = DefaultDropSounds.Plastic, clip = Sounds.Drop.Plastic },
            new() { type = DefaultDropSounds.Metal, clip = Sounds.Drop.Metal },
            new() { type = DefaultDropSounds.LightMetal, clip = Sounds.Drop.LightMetal },
            new() { type = DefaultDropSounds.Ball, clip = Sounds.Drop.Ball },
        ],
        consumingSounds =
        [
            new() { type = DefaultConsumeSounds.Default, clips = Sounds.Food.Munch.Clips() },
            new() { type = DefaultConsumeSounds.Bite, clips = Sounds.Food.Bite.Clips() },
            new() { type = DefaultConsumeSounds.Drink, clips = Sounds.Food.Gulp.Clips() },
        ],
        dailyGiftPopup = Sounds.Gift.Popup,
        dailyGiftReveal = Sounds.Gift.Fanfare,
        dailyGiftCollect = Sounds.Gift.Collect,
        snoringSounds =
        [
            new() { type = SnoringSoundType.AdultMale, clip = Sounds.Voice.Man.Snore },
            new() { type = SnoringSoundType.AdultFemale, clip = Sounds.Voice.Woman.Snore },
            new() { type = SnoringSoundType.TeenMale, clip = Sounds.Voice.TeenBoy.Snore },
            new() { type = SnoringSoundType.TeenFemale, clip = Sounds.Voice.TeenGirl.Snore },
            new() { type = SnoringSoundType.ChildMale, clip = Sounds.Voice.Boy.Snore },
            new() { type = SnoringSoundType.ChildFemale, clip = Sounds.Voice.Girl.Snore },
            new() { type = SnoringSoundType.Babies, clip = Sounds.Voice.Baby.Snore },
        ],
        fartingSound = new() { audioClip = Sounds.Body.Toot },
    });

    public static readonly Asset<SoundManager> Manager =
        new("Managers/SoundManager", () => new SoundManager { soundManagerData = Data });
}
