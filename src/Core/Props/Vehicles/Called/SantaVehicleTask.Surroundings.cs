namespace Framework.Extensions;

// What is heard, seen and allowed around it.
public sealed partial class SantaVehicleTask
{
    /// <summary>The street's quiet sounds, by the names of their objects.</summary>
    public const string QUIET_BY_DAY = "Background sound";
    public const string QUIET_BY_NIGHT = "NightSprites Events";

    // Where in the first trail's first child the particles are whose size goes with the sleigh's.
    private static readonly int[][] _sizedTrailParts = [[1], [1, 0], [2], [2, 0]];

    private List<ParticleSystem>? particleSystemsToModifyTheSizeOf;
    private List<ParticleValue> particleSystemsDefaultStartSizes = [];
    private AudioController? _bells;

    /// <summary>Only the bells are heard while it flies.</summary>
    public void StreetSoundsManager(bool turnOff)
    {
        bool isDay = ManagerRunner.Find<EnvironmentManager>() is not { isDaytime: false };
        if (Scenes.FindObject(isDay ? QUIET_BY_DAY : QUIET_BY_NIGHT) is not { } quiet) return;
        if (turnOff) quiet.GetComponent<AudioSource>()?.Stop();
        else quiet.GetComponent<AudioSource>()?.Play();

        if (!isDay || quiet.GetComponent<EventDelayer>() is not { } now) return;
        if (turnOff) now.StopDelay(0);
        else now.StartDelay(0);
    }

    public void ManageTrailEntities(bool play, bool clear)
    {
        foreach (ParticleSystemEntity trail in trailPSEntities)
        {
            if (play) trail.Play();
            else if (clear) trail.StopAndClear();
            else trail.Stop();
        }
    }

    /// <summary>A sleigh far away leaves small sparks.</summary>
    public void ModifySizeOfParticleSystem(Vector2 size)
    {
        if (trailPSEntities is not [var first, ..] || first.Transform.ChildCount == 0) return;
        if (particleSystemsToModifyTheSizeOf is null)
        {
            Transform sparks = first.Transform.GetChild(0);
            particleSystemsToModifyTheSizeOf =
                [.. _sizedTrailParts.Select(path => path.Aggregate(sparks, (at, child) => at.GetChild(child)))
                    .Select(part => part.GetRequiredComponent<ParticleSystem>())];
            particleSystemsDefaultStartSizes = [.. particleSystemsToModifyTheSizeOf.Select(part => part.Main.StartSize)];
        }
        foreach ((int i, ParticleValue usual) in particleSystemsDefaultStartSizes.Index())
            particleSystemsToModifyTheSizeOf[i].Main.StartSize = (size.X * usual.Min, size.Y * usual.Max);
    }

    public void HideUnhideMenu(bool hide)
    {
        HideCharacterMenu();
        MenuManagerBase? menus = ManagerRunner.Find<MenuManager>();
        if (hide) menus?.ChangeToDisabled();
        else menus?.ChangeToGamePlay();
    }

    public void ManageInputs(bool enable) => ManagerRunner.Find<InputManager>()?.ToggleInputs(enable);

    public void PlaySound(AudioClip? clip, float volume) => SoundManager.GetSoundManager()?.Play(clip, volume);

    private AudioController? PlaySound(AudioClip? clip, float volume, bool loop, bool is3D) =>
        Play(clip, loop, volume, is3D);

    private static Vector2 GetAbsoluteValueOf(Vector2 value) => Vector2.Abs(value);
}
