namespace Framework.Core;

/// <summary>Plays all of the game's sounds, each on a controller that is used again once it is silent.</summary>
public partial class SoundManager : ManagerBase
{
    private const float DEFAULT_MIN_DISTANCE = 1; // units
    private const float DEFAULT_MAX_DISTANCE = 15; // units
    private const int DEFAULT_ROLLOFF_MODE = 2; // linear

    private static readonly Dictionary<string, SoundManager> soundManagers = []; // by the path of the runner's scene

    public SoundManagerData soundManagerData = null!;

    private AudioControllerPool _pool = null!;
    private AudioListener? _listener;
    private string? _scenePath;

    public override int Order => ManagerOrder.SOUND_MANAGER;

    public AudioListener? Listener => _listener = _listener.OrNone() ?? Audio.Listener;

    /// <summary>The manager of the running main scene, or none.</summary>
    public static SoundManager? GetSoundManager() =>
        ManagerRunner.FindManagerRunner() is { } runner ? soundManagers.GetValueOrDefault(runner.GameObject.Scene.Path) : null;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _pool = new AudioControllerPool(runner.Transform);
        _scenePath = runner.GameObject.Scene.Path;
        soundManagers[_scenePath] = this;
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        _listener = Audio.Listener;
    }

    protected override void WhenDestroyed()
    {
        // After a reload, its successor may stand under the same path already.
        if (_scenePath is not null && soundManagers.GetValueOrDefault(_scenePath) == this) soundManagers.Remove(_scenePath);
    }

    /// <summary>
    /// A silent controller for the caller to play. It is the caller's alone, whatever <c>lockController</c> says: the next thing
    /// that makes the same sound would carry it off.
    /// </summary>
    public AudioController Allocate(AudioClip? clip, bool lockController, bool is3D, Transform? target = null)
    {
        AudioController controller = _pool.Create(clip);
        if (!TryPlace(controller, target)) return controller;
        SetReach(controller, DEFAULT_MIN_DISTANCE);
        controller.is3D = is3D;
        return controller;
    }

    /// <summary>A controller that is set up as for playing, but not started; none without a clip.</summary>
    public AudioController? Get(AudioClip? clip, float volume = 1, float delay = 0, bool loop = false, bool is3D = false,
        Transform? target = null, float distance = 1) =>
        clip == null ? null : SetUp(_pool.Take(clip), volume, loop, is3D, target, distance);

    /// <summary>
    /// Plays a clip, if there is one and its target is not just going with its room: that would be heard in the next. Asked for
    /// one of the two fades, it fades for a second, without delay.
    /// </summary>
    /// <param name="distance">How far from the target a 3D sound keeps its full volume.</param>
    public AudioController? Play(AudioClip? clip, float volume = 1, float delay = 0, bool loop = false, bool is3D = false,
        Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (clip == null || (target != null && target.GameObject.Scene is { IsValid: true, IsLoaded: false })) return null;
        AudioController controller = _pool.Take(clip);
        SetUp(controller, volume, loop, is3D, loop ? target : null, distance); // a loop hangs on its target, and ends with it
        if (is3D && !loop && target != null) controller.Follow(target);

        if (fadeIn == fadeOut) controller.Play(delay);
        else if (fadeIn) controller.FadeIn();
        else controller.FadeOut();
        return controller;
    }

    /// <summary>Plays a sound of eating or drinking. The volume is a share of the table's; below 0, all of it.</summary>
    public AudioController? Play(DefaultConsumeSounds type, float volume = -1, float delay = 0, bool loop = false,
        bool is3D = false, Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (GetFoodSoundData(type) is { } data)
            return Play(data.GetClip(), Scaled(data.volume, volume), delay, loop, is3D, target, fadeIn, fadeOut, distance);
        Log.Warning($"ConsumeSound not found: {type}");
        return null;
    }

    /// <summary>Plays a material's drop sound. The volume is a share of the table's; below 0, all of it.</summary>
    public AudioController? Play(DefaultDropSounds type, float volume = -1, float delay = 0, bool loop = false,
        bool is3D = false, Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (GetDropData(type) is { } data)
            return Play(data.clip, Scaled(data.volume, volume), delay, loop, is3D, target, fadeIn, fadeOut, distance);
        Log.Warning($"Dropsound not found: {type}");
        return null;
    }

    /// <summary>Leaves all of the clip's controllers to whoever holds them.</summary>
    public void LockAudio(AudioClip? clip)
    {
        if (clip is not null) _pool.Forget(clip);
    }

    private static float Scaled(float tableVolume, float share) => share < 0 ? tableVolume : tableVolume * share;

    private static AudioController SetUp(
        AudioController controller, float volume, bool loop, bool is3D, Transform? target, float distance)
    {
        TryPlace(controller, target);
        SetReach(controller, distance);
        controller.is3D = is3D;
        controller.Loop = loop;
        controller.Volume = volume;
        return controller;
    }

    private static bool TryPlace(AudioController controller, Transform? target)
    {
        if (target == null || !target.GameObject.IsActiveInHierarchy) return false;
        controller.Parent = target;
        return true;
    }

    private static void SetReach(AudioController controller, float minDistance)
    {
        controller.MinDistance = minDistance;
        controller.MaxDistance = DEFAULT_MAX_DISTANCE;
        controller.Rolloff = DEFAULT_ROLLOFF_MODE;
        controller.Spread = 1;
    }
}
