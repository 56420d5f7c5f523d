namespace Framework.Core;

/// <summary>For each clip, as many controllers as ever had to play it at once.</summary>
/// <param name="home">The parent of all controllers that sound from no place of their own.</param>
internal sealed class AudioControllerPool(Transform home)
{
    private readonly Dictionary<AudioClip, List<AudioController>> _controllers = [];
    private AudioController? _template;

    /// <summary>The clip's first controller that has nothing to play, or a new one.</summary>
    public AudioController Take(AudioClip clip)
    {
        if (!_controllers.TryGetValue(clip, out List<AudioController>? controllers)) _controllers[clip] = controllers = [];
        controllers.RemoveAll(static controller => controller == null);
        if (controllers.Find(static controller => !controller.IsPlaying && !controller.IsMuffled) is not { } idle)
        {
            controllers.Add(Create(clip));
            return controllers[^1];
        }

        // Its last user may have given it another clip, and left it on something that is hidden now, where it is mute.
        idle.Source?.Clip = clip;
        idle.Parent = home;
        return idle;
    }

    /// <summary>A controller that the pool does not keep.</summary>
    public AudioController Create(AudioClip? clip)
    {
        if (_template == null) _template = CreateTemplate();
        AudioController controller = Object.Clone(_template, home);
        controller.GameObject.Name = clip == null ? "empty_sound" : $"sound_{clip.Name}";
        controller.Source!.Clip = clip;
        return controller;
    }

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
