namespace Engine;

/// <summary>The objects that one animator drives. What a new clip leaves alone goes back to how it was first found.</summary>
internal sealed class Puppet(Animator animator)
{
    private readonly Dictionary<(string Path, object Property), Channel> _channels = [];
    private readonly List<(Track Track, Channel Channel)> _driven = [];
    private readonly List<Channel> _released = [];

    public void Switch(AnimationClip clip)
    {
        foreach (var (_, channel) in _driven) _released.Add(channel);
        _driven.Clear();
        for (int i = 0; i < clip.Tracks.Count; i++)
        {
            if (ChannelOf(clip.Tracks[i], clip) is not { } channel) continue;
            _driven.Add((clip.Tracks[i], channel));
            _released.Remove(channel);
            channel.Hold();
        }
        foreach (Channel channel in _released) channel.Hold();
        _released.EnsureCapacity(_driven.Count); // for the next switch, which may come while nobody touches anything
    }

    /// <summary>Shows a time of the clip; below a weight of 1, mixed with the pose at the last switch.</summary>
    public void Pose(float time, float weight)
    {
        // By index: an object that is switched on here may make the animator play something else.
        for (int i = 0; i < _released.Count; i++) _released[i].Rest(weight);
        if (weight >= 1f) _released.Clear();
        for (int i = 0; i < _driven.Count; i++) _driven[i].Track.Write(_driven[i].Channel, time, weight);
    }

    private Channel? ChannelOf(Track track, AnimationClip clip)
    {
        if (_channels.TryGetValue((track.Path, track.Property), out Channel? channel) && channel.IsAlive) return channel;

        channel = track.Bind(animator.Transform);
        if (channel is null) animator.WarnOnce($"clip '{clip.Name}' finds nothing to drive at '{track.Path}'");
        else _channels[(track.Path, track.Property)] = channel;
        return channel;
    }
}
