namespace Framework.Extensions;

// What the sleigh changes around it: the sounds of the street, its trail of sparks, the menus, and what fingers may touch.
public sealed partial class SantaVehicleTask
{
    // The names of the objects that play the street's quiet sounds.
    public const string QUIET_BY_DAY = "Background sound";
    public const string QUIET_BY_NIGHT = "NightSprites Events";

    // The sparks whose size changes with the sleigh's size. Each list says how to find them from the first child of the first trail: [1, 0]
    // is the first child of its second child.
    private static readonly int[][] _pathsToSparks = [[1], [1, 0], [2], [2, 0]];

    private List<ParticleSystem>? _sparks;
    private List<ParticleValue> _usualSparkSizes = []; // of each of the sparks
    private AudioController? _bells;

    /// <summary>Turns the quiet sounds of the street off or on. While the sleigh flies, only its bells are heard.</summary>
    public void StreetSoundsManager(bool turnOff)
    {
        bool isDay = ManagerRunner.Find<EnvironmentManager>() is not { isDaytime: false };
        if (Scenes.FindObject(isDay ? QUIET_BY_DAY : QUIET_BY_NIGHT) is not { } quiet) return;
        if (turnOff) quiet.GetComponent<AudioSource>()?.Stop();
        else quiet.GetComponent<AudioSource>()?.Play();

        if (!isDay || quiet.GetComponent<EventDelayer>() is not { } timer) return; // by day, single sounds are played from time to time
        if (turnOff) timer.StopDelay(index: 0);
        else timer.StartDelay(index: 0);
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
    /// <param name="size">The scale of the sleigh.</param>
    public void ModifySizeOfParticleSystem(Vector2 size)
    {
        if (trailPSEntities is not [var first, ..] || first.Transform.ChildCount == 0) return;
        _sparks ??= FindSparks(first.Transform.GetChild(0));
        for (int i = 0; i < _sparks.Count; i++)
            _sparks[i].Main.StartSize = (size.X * _usualSparkSizes[i].Min, size.Y * _usualSparkSizes[i].Max);
    }

    private List<ParticleSystem> FindSparks(Transform root)
    {
        List<ParticleSystem> sparks = [];
        foreach (int[] path in _pathsToSparks)
        {
            Transform part = root;
            foreach (int childIndex in path) part = part.GetChild(childIndex);
            sparks.Add(part.GetRequiredComponent<ParticleSystem>());
        }
        _usualSparkSizes = [.. sparks.Select(spark => spark.Main.StartSize)];
        return sparks;
    }

    /// <summary>Hides or shows the menus. The strip of people is shut in both cases.</summary>
    public void HideUnhideMenu(bool hide)
    {
        HideCharacterMenu();
        MenuManagerBase? menus = ManagerRunner.Find<MenuManager>();
        if (hide) menus?.ChangeToDisabled();
        else menus?.ChangeToGamePlay();
    }

    /// <summary>Sets whether fingers can touch anything.</summary>
    public void ManageInputs(bool enable) => ManagerRunner.Find<InputManager>()?.ToggleInputs(enable);

    public void PlaySound(AudioClip? clip, float volume) => SoundManager.GetSoundManager()?.Play(clip, volume);

    private AudioController? PlaySound(AudioClip? clip, float volume, bool loop, bool is3D) =>
        Play(clip, loop, volume, is3D);

    private static Vector2 GetAbsoluteValueOf(Vector2 value) => Vector2.Abs(value);
}
