namespace Engine;

/// <summary>One volume for all the sources that play through it.</summary>
public class AudioMixerGroup : Object
{
    [Saved] private float _volume = 1;

    public float Volume { get => _volume; set => _volume = Audio.ClampNumber(value, 0, 1); }
}
