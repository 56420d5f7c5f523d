namespace Framework.Core;

// The audio source that plays the sound, and its settings.
public partial class AudioController
{
    private const float DEFAULT_MIN_DISTANCE = 1; // units
    private const float MAX_DISTANCE = 500; // units; also the default for the largest distance
    private const float FULL_CIRCLE = 360; // degrees

    public AudioSource? Source
    {
        get
        {
            if (source != null) return source;
            source = GetComponent<AudioSource>();
            source?.PlayOnStart = false;
            return source;
        }
    }

    public bool IsPlaying => Source?.IsPlaying ?? false;
    public bool Loop { get => Source?.Loop ?? false; set => Source?.Loop = value; }
    public float Pitch { get => Source?.Pitch ?? 0; set => Source?.Pitch = value; }

    /// <summary>Whether the sound gets quieter with the distance.</summary>
    public bool is3D { get => Source?.SpatialBlend > 0; set => Set3D(value ? 1 : 0); }

    /// <summary>The distance in units up to which the sound has its full volume.</summary>
    public float MinDistance
    {
        get => Source?.MinDistance ?? 0;
        set => Source?.MinDistance = IsValidDistance(value) ? value : DEFAULT_MIN_DISTANCE;
    }

    /// <summary>The distance in units from which on the sound doesn't get any quieter.</summary>
    public float MaxDistance
    {
        get => Source?.MaxDistance ?? 0;
        set => Source?.MaxDistance = IsValidDistance(value) ? value : MAX_DISTANCE;
    }

    /// <summary>
    /// The angle over which the sound is spread. Mind the units: one sets a share of the full circle (0 to 1), and reads degrees.
    /// </summary>
    public float Spread
    {
        get => Source?.Spread ?? 0;
        set => Source?.Spread = value is > 0 and <= 1 ? value * FULL_CIRCLE : 0;
    }

    /// <summary>
    /// How the sound gets quieter with the distance: 1 is logarithmic, 2 is linear, anything else is the source's own curve.
    /// </summary>
    public int Rolloff
    {
        get => Source?.Rolloff switch { AudioRolloff.Logarithmic => 1, AudioRolloff.Linear => 2, _ => 0 };
        set => Source?.Rolloff =
            value switch { 1 => AudioRolloff.Logarithmic, 2 => AudioRolloff.Linear, _ => AudioRolloff.Custom };
    }

    private AudioClip? Clip => Source?.Clip.OrNone();

    /// <param name="blend">1 for a sound that gets quieter with the distance, 0 for one that doesn't.</param>
    public void Set3D(float blend = 1) => Source?.SpatialBlend = blend;

    private static bool IsValidDistance(float distance) => distance is > 0 and < MAX_DISTANCE;
}
