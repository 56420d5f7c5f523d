namespace Framework.Extensions;

// What the sleigh changes around it: the sounds of the street, its trail of sparks, the menus, and what fingers may touch.
public sealed partial class SantaVehicleTask
{
    // The names of the two objects in each place that play its quiet sounds.
    public const string QUIET_BY_DAY = "Background sound";
    public const string QUIET_BY_NIGHT = "NightSprites Events";

    // The sparks whose size changes with the sleigh's size. Each list says how to find them from the first child of the first trail: [1, 0]
    // is the first child of its second child. Content builds the trail in this order.
    private static readonly int[][] _pathsToSparks = [[1], [1, 0], [2], [2, 0]];

    private List<Sparks>? _sparks;
    private AudioController? _bells;

    /// <summary>
    /// Turns the quiet sounds of the street off or on. They are off while the sleigh flies. Day and night have different ones, but the
    /// child can't change from one to the other meanwhile, because the menu is hidden.
    /// </summary>
    public void StreetSoundsManager(bool turnOff)
    {
        bool isDay = ManagerRunner.Find<EnvironmentManager>() is not { isDaytime: false };
        if (Scenes.FindObject(isDay ? QUIET_BY_DAY : QUIET_BY_NIGHT) is not { } quiet) return;
        AudioSource? backgroundSound = quiet.GetComponent<AudioSource>();
        EventDelayer? singleSounds = isDay ? quiet.GetComponent<EventDelayer>() : null; // played from time to time, by day only
        if (turnOff)
        {
            backgroundSound?.Stop();
            singleSounds?.StopDelay(index: 0);
        }
        else
        {
            backgroundSound?.Play();
            singleSounds?.StartDelay(index: 0);
        }
    }

    /// <summary>Starts or stops the trails.</summary>
    /// <param name="clear">Whether the sparks of a stopped trail vanish at once.</param>
    public void ManageTrailEntities(bool play, bool clear)
    {
        foreach (ParticleSystemEntity trail in trailPSEntities)
        {
            if (play) trail.Play();
            else if (clear) trail.StopAndClear();
            else trail.Stop();
        }
    }

    /// <summary>Changes the size of the sparks, because a sleigh that is far away leaves small ones.</summary>
    /// <param name="size">The scale of the sleigh: (1, 1) is its size in the street. Both numbers are positive.</param>
    public void ModifySizeOfParticleSystem(Vector2 size)
    {
        if (trailPSEntities is not [var first, ..] || first.Transform.ChildCount == 0) return;
        _sparks ??= [.. _pathsToSparks.Select(path => FindSparks(first.Transform.GetChild(0), path))];
        foreach (Sparks sparks in _sparks)
            sparks.System.Main.StartSize = (size.X * sparks.UsualSize.Min, size.Y * sparks.UsualSize.Max);
    }

    /// <summary>Hides or shows the menus, and shuts the strip of people if it is open.</summary>
    public void HideUnhideMenu(bool hide)
    {
        HideCharacterMenu();
        MenuManagerBase? menus = ManagerRunner.Find<MenuManager>();
        if (hide) menus?.ChangeToDisabled();
        else menus?.ChangeToGamePlay();
    }

    /// <summary>Sets whether fingers can touch anything.</summary>
    public void ManageInputs(bool enable) => ManagerRunner.Find<InputManager>()?.ToggleInputs(enable);

    /// <summary>Plays a sound that is equally loud wherever the sleigh is.</summary>
    public void PlaySound(AudioClip? clip, float volume) => SoundManager.GetSoundManager()?.Play(clip, volume);

    /// <param name="path">The index of a child, that of one of its children, and so on.</param>
    private static Sparks FindSparks(Transform root, int[] path)
    {
        Transform part = root;
        foreach (int childIndex in path) part = part.GetChild(childIndex);
        ParticleSystem system = part.GetRequiredComponent<ParticleSystem>();
        return new Sparks(system, system.Main.StartSize);
    }

    /// <param name="UsualSize">The size of the sparks while the sleigh has its full size.</param>
    private sealed record Sparks(ParticleSystem System, ParticleValue UsualSize);
}
