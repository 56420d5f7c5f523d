namespace Framework.Core;

/// <summary>
/// Plays all sounds of the game. Each sound is played by an <see cref="AudioController"/>, which is used again when the sound is over.
/// </summary>
public partial class SoundManager : ManagerBase
{
    private const float DEFAULT_MIN_DISTANCE = 1; // units
    private const float DEFAULT_MAX_DISTANCE = 15; // units
    private const int DEFAULT_ROLLOFF_MODE = 2; // AudioController's number for a sound that gets evenly quieter with the distance
    private const float FULL_SPREAD = 1; // of the full circle: the sound comes from all around

    // The manager of each main scene, by the path of that scene.
    private static readonly Dictionary<string, SoundManager> _soundManagers = [];

    public SoundManagerData soundManagerData = null!;

    private AudioControllerPool _pool = null!;
    private AudioListener? _listener;
    private string? _scenePath;

    public override int Order => ManagerOrder.SOUND_MANAGER;

    /// <summary>The ear of the game. The further a 3D sound is from it, the quieter it is.</summary>
    public AudioListener? Listener
    {
        get
        {
            if (_listener == null) _listener = Audio.Listener;
            return _listener;
        }
    }

    /// <summary>Returns the manager of the running game, or null before the main scene is loaded.</summary>
    public static SoundManager? GetSoundManager() =>
        ManagerRunner.FindManagerRunner() is { } runner ? _soundManagers.GetValueOrDefault(runner.GameObject.Scene.Path) : null;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _pool = new AudioControllerPool(runner.Transform);
        _scenePath = runner.GameObject.Scene.Path;
        _soundManagers[_scenePath] = this;
    }

    public override void HandleStart(ManagerRunner runner)
    {
        base.HandleStart(runner);
        _listener = Audio.Listener;
    }

    protected override void WhenDestroyed()
    {
        // When the game starts over, the next manager may already have taken this one's place.
        if (_scenePath is not null && _soundManagers.GetValueOrDefault(_scenePath) == this) _soundManagers.Remove(_scenePath);
    }

    /// <summary>Creates a controller that the caller plays and stops itself, and that nobody else will use.</summary>
    /// <param name="lockController">Makes no difference.</param>
    /// <param name="is3D">Whether the sound gets quieter with the distance.</param>
    /// <param name="target">
    /// What the sound comes from. If this is null or hidden, the controller has no place in the room, and the sound doesn't get quieter
    /// with the distance.
    /// </param>
    public AudioController Allocate(AudioClip? clip, bool lockController, bool is3D, Transform? target = null)
    {
        AudioController controller = _pool.Create(clip);
        if (!TryPlace(controller, target)) return controller;
        SetReach(controller, DEFAULT_MIN_DISTANCE);
        controller.is3D = is3D;
        return controller;
    }

    /// <summary>Sets up a controller for a clip, as <c>Play</c> does, but doesn't start it.</summary>
    /// <param name="delay">Makes no difference.</param>
    /// <returns>Null if there is no clip.</returns>
    public AudioController? Get(AudioClip? clip, float volume = 1, float delay = 0, bool loop = false, bool is3D = false,
        Transform? target = null, float distance = 1) =>
        clip == null ? null : SetUp(_pool.Take(clip), volume, loop, is3D, target, distance);

    /// <summary>Plays a clip.</summary>
    /// <param name="delay">Seconds until the sound starts, unless it fades.</param>
    /// <param name="is3D">Whether the sound gets quieter with the distance.</param>
    /// <param name="target">What the sound comes from.</param>
    /// <param name="fadeIn">
    /// Whether the sound gets louder, from the given volume up to 1. From 0, this takes a second. With the default volume, nothing fades.
    /// </param>
    /// <param name="fadeOut">
    /// Whether the sound gets quieter for a second, and then ends. Together with <c>fadeIn</c>, neither happens.
    /// </param>
    /// <param name="distance">The distance in units up to which a 3D sound has its full volume.</param>
    /// <returns>Null if nothing is played, because there is no clip or the child is just leaving the target's room.</returns>
    public AudioController? Play(AudioClip? clip, float volume = 1, float delay = 0, bool loop = false, bool is3D = false,
        Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (clip == null) return null;
        bool isLeavingRoom = target != null && target.GameObject.Scene is { IsValid: true, IsLoaded: false };
        if (isLeavingRoom) return null; // the sound would be heard in the next room

        // A sound that repeats becomes a part of its target, and so ends with it. Any other sound only follows the target, and is heard to
        // its end.
        AudioController controller = _pool.Take(clip);
        Transform? parent = loop ? target : null;
        SetUp(controller, volume, loop, is3D, parent, distance);
        if (is3D && !loop && target != null) controller.Follow(target);

        bool fades = fadeIn != fadeOut;
        if (!fades) controller.Play(delay);
        else if (fadeIn) controller.FadeIn();
        else controller.FadeOut();
        return controller;
    }

    /// <summary>Plays a sound of eating or drinking. The other parameters are those of <c>Play</c> for a clip.</summary>
    /// <param name="volume">A share of the volume that this kind of sound has in the game. Below 0 stands for all of it.</param>
    public AudioController? Play(DefaultConsumeSounds type, float volume = -1, float delay = 0, bool loop = false,
        bool is3D = false, Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (GetFoodSoundData(type) is { } data)
            return Play(data.GetClip(), ShareOf(data.volume, volume), delay, loop, is3D, target, fadeIn, fadeOut, distance);
        Log.Warning($"ConsumeSound not found: {type}");
        return null;
    }

    /// <summary>Plays the sound of something that is dropped. The other parameters are those of <c>Play</c> for a clip.</summary>
    /// <param name="volume">A share of the volume that this kind of sound has in the game. Below 0 stands for all of it.</param>
    public AudioController? Play(DefaultDropSounds type, float volume = -1, float delay = 0, bool loop = false,
        bool is3D = false, Transform? target = null, bool fadeIn = false, bool fadeOut = false, float distance = 1)
    {
        if (GetDropData(type) is { } data)
            return Play(data.clip, ShareOf(data.volume, volume), delay, loop, is3D, target, fadeIn, fadeOut, distance);
        Log.Warning($"Dropsound not found: {type}");
        return null;
    }

    /// <summary>
    /// Leaves all controllers that were created for a clip to those who have them now. The next sound with this clip gets a new one.
    /// </summary>
    public void LockAudio(AudioClip? clip)
    {
        if (clip is not null) _pool.Forget(clip);
    }

    /// <param name="share">Below 0, it stands for the full volume.</param>
    private static float ShareOf(float fullVolume, float share) => share < 0 ? fullVolume : fullVolume * share;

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

    /// <summary>Makes a controller a part of what the sound comes from.</summary>
    /// <returns>
    /// False if there is no target, or if the target is hidden. Then the controller stays where the pool has put it, away from all props.
    /// </returns>
    private static bool TryPlace(AudioController controller, Transform? target)
    {
        if (target == null || !target.GameObject.IsActiveInHierarchy) return false;
        controller.Parent = target;
        return true;
    }

    /// <summary>Sets how a 3D sound gets quieter with the distance.</summary>
    /// <param name="minDistance">Units up to which the sound has its full volume.</param>
    private static void SetReach(AudioController controller, float minDistance)
    {
        controller.MinDistance = minDistance;
        controller.MaxDistance = DEFAULT_MAX_DISTANCE;
        controller.Rolloff = DEFAULT_ROLLOFF_MODE;
        controller.Spread = FULL_SPREAD;
    }
}
