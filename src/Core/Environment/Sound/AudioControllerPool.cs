namespace Framework.Core;

/// <summary>
/// Keeps the controllers that play sounds, so that they can be used again. There are as many for each clip as have ever had to play it at
/// the same time.
/// </summary>
/// <param name="home">The parent of controllers that aren't at the place of any prop.</param>
internal sealed class AudioControllerPool(Transform home)
{
    private readonly Dictionary<AudioClip, List<AudioController>> _controllers = [];
    private AudioController? _template;

    /// <summary>Returns a controller for a clip: one that has nothing to play just now, or a new one.</summary>
    public AudioController Take(AudioClip clip)
    {
        if (!_controllers.TryGetValue(clip, out List<AudioController>? controllers))
        {
            controllers = [];
            _controllers[clip] = controllers;
        }
        controllers.RemoveAll(static controller => controller == null);

        AudioController? idle = controllers.Find(static controller => !controller.IsPlaying && !controller.WillPlayLater);
        if (idle is null)
        {
            AudioController created = Create(clip);
            controllers.Add(created);
            return created;
        }

        // Whoever used it last may have given it another clip, or put it onto an object that is hidden now, where it would be silent.
        idle.Source?.Clip = clip;
        idle.Parent = home;
        return idle;
    }

    /// <summary>Creates a controller that the pool doesn't keep, so that nobody else gets it.</summary>
    public AudioController Create(AudioClip? clip)
    {
        if (_template == null) _template = CreateTemplate();
        AudioController controller = Object.Clone(_template, home);
        controller.GameObject.Name = clip == null ? "empty_sound" : $"sound_{clip.Name}";
        controller.Source!.Clip = clip;
        return controller;
    }

    /// <summary>Leaves all controllers of a clip to those who use them.</summary>
    public void Forget(AudioClip clip) => _controllers.Remove(clip);

    private AudioController CreateTemplate()
    {
        var example = new GameObject("instanceExample");
        example.Transform.SetParent(home, keepWorld: false);
        AudioSource source = example.AddComponent<AudioSource>();
        source.DopplerLevel = 0;
        source.PlayOnStart = false;
        return example.AddComponent<AudioController>();
    }
}
