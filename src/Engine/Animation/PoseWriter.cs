namespace Engine;

/// <summary>
/// Shows the poses of clips on the objects below one animator. When the clip changes, whatever the new clip doesn't animate goes back to
/// how it was before any clip.
/// </summary>
internal sealed class PoseWriter(Animator animator)
{
    // All that any clip has animated so far. The key is that of the track: the path of an object, and what is animated there.
    private readonly Dictionary<(string Path, object Property), Channel> _channels = [];

    // Each channel is in one of these lists at most.
    private readonly List<(Track Track, Channel Channel)> _animated = []; // what the present clip animates
    private readonly List<Channel> _returning = []; // what is on its way back to how it was before any clip

    /// <summary>Changes to another clip. The present pose is the one from which <see cref="Show"/> then blends.</summary>
    public void SwitchTo(AnimationClip clip)
    {
        foreach (var (_, channel) in _animated) _returning.Add(channel);
        _animated.Clear();
        for (int i = 0; i < clip.Tracks.Count; i++)
        {
            Track track = clip.Tracks[i];
            if (FindChannel(track, clip) is not { } channel) continue;
            _animated.Add((track, channel));
            _returning.Remove(channel);
            channel.BeginBlend();
        }
        foreach (Channel channel in _returning) channel.BeginBlend();

        // The next switch moves all that is animated now to the other list. With enough room for that, it needn't allocate memory.
        _returning.EnsureCapacity(_returning.Count + _animated.Count);
    }

    /// <summary>Shows the pose of the present clip at a time.</summary>
    /// <param name="seconds">The time in the clip.</param>
    /// <param name="weight">How far the blend from the last clip's pose has come: 1 shows only the new clip.</param>
    public void Show(float seconds, float weight)
    {
        // An object that is switched on here may make the animator play another clip. But SwitchTo is only called in the next frame, so
        // these lists don't change meanwhile.
        foreach (Channel channel in _returning) channel.ReturnToRest(weight);
        if (weight >= 1f) _returning.Clear();
        foreach (var (track, channel) in _animated) track.Write(channel, seconds, weight);
    }

    /// <summary>Returns the channel that a track writes to. Null, after a warning, if its object or component is missing.</summary>
    private Channel? FindChannel(Track track, AnimationClip clip)
    {
        if (_channels.TryGetValue((track.Path, track.Property), out Channel? known) && known.IsAlive) return known;

        Channel? channel = track.CreateChannel(animator.Transform);
        if (channel is null) animator.WarnOnce($"clip '{clip.Name}' finds nothing to drive at '{track.Path}'");
        else _channels[(track.Path, track.Property)] = channel;
        return channel;
    }
}
