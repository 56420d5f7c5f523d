namespace Engine;

/// <summary>A common volume for all sources that have this group, such as all music.</summary>
public class AudioMixerGroup : Object
{
    [Saved] private float _volume = 1;

    /// <summary>From 0 to 1. It multiplies the volume of each source.</summary>
    public float Volume { get => _volume; set => _volume = Audio.ClampNumber(value, 0, 1); }
}
