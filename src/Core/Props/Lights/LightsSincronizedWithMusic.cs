namespace Framework.Custom;

/// <summary>
/// A disco lamp. The first touch lights it and plays a track, to which its lights change colour. The next two touches change the track, and
/// the fourth turns everything off.
/// </summary>
[Saved]
public class LightsSincronizedWithMusic : Prop
{
    private const int TOUCHES_PER_ROUND = 4;

    // The loudness of the music is counted in steps. Below the first of these, the lights keep their colours.
    private const int FIRST_COLORFUL_STEP = 4;
    private const int STEP_OF_COLOR_0 = 3; // each further step has the next colour

    public int sampleDataLength = 1024; // how many samples of the music are measured at a time
    public float waitTime; // seconds between two measurements
    public float speedMultiplyer; // how many steps there are from silence to the loudest sound
    public float lifetimeMultiplyer; // not used: kept for the save format
    public Clickable? musicClickable; // the button
    public AudioClip[] musics = []; // the tracks
    public AudioSource source = null!;
    public SpriteRenderer[] lights = []; // drawn in white, and shown only while the lamp is on
    public Color[] colors = []; // from those for quiet music to those for loud music
    public ParticleSystem[] particles = []; // run while the lamp is on

    private float[] _samples = [];
    private AudioClip? _track; // the one that is played; null while the lamp is off
    private int _trackIndex;
    private int _touches; // how many touches there were in this round; 0 while the lamp is off
    private Routine? _recoloring;

    protected override void Start()
    {
        PutOut(); // the music isn't saved
        WhenPressed(musicClickable, StepOn);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted && _touches > 0) PutOut(); // the music has stopped while the lamp was hidden
    }

    /// <summary>Sets how many steps of loudness there are from silence to the loudest sound.</summary>
    public void ModifySpeedMultiplyer(int value) => speedMultiplyer = value;

    /// <summary>Chooses the next track. After the last comes the first.</summary>
    /// <returns>The index of the track.</returns>
    public int ReturnMusicIndex()
    {
        _trackIndex++;
        if (_trackIndex >= musics.Length) _trackIndex = 0;
        return _trackIndex;
    }

    /// <summary>Turns the lamp and the music off. The next touch begins a new round.</summary>
    public void PutOut()
    {
        StopRoutine(_recoloring);
        _touches = 0;
        _track = null;
        source.Clip = null;
        foreach (ParticleSystem effect in particles) effect.OrNone()?.Stop();
        ShowLights(false);
    }

    /// <summary>Does what each touch does: turns the lamp on, changes the track, or turns the lamp off.</summary>
    public void StepOn()
    {
        _touches++;
        if (_touches == TOUCHES_PER_ROUND || musics.Length == 0)
        {
            PutOut();
            return;
        }
        if (_touches == 1)
        {
            foreach (ParticleSystem effect in particles) effect.OrNone()?.Play();
            ShowLights(true);
        }
        Play(musics[ReturnMusicIndex()]);
    }

    private void Play(AudioClip track)
    {
        if (_samples.Length != sampleDataLength) _samples = new float[sampleDataLength];
        _track = track;
        source.Clip = track;
        source.Play();
        Restart(ref _recoloring, IE_FollowMusic());
    }

    private IEnumerator IE_FollowMusic()
    {
        while (source != null && source.IsPlaying)
        {
            yield return Wait.Seconds(waitTime);
            if (_track.OrNone() is not { } track) continue;
            track.Prepare();
            if (!track.IsReady) continue; // it can't be heard yet either
            float steps = track.ReadLoudness(source.SamplePosition, _samples) * speedMultiplyer;
            if (steps > FIRST_COLORFUL_STEP) Recolor(ColorOf((int)steps));
        }
    }

    /// <summary>Returns the index of the colour for a loudness. Music that is too loud for the list gets the first colour.</summary>
    private int ColorOf(int step)
    {
        bool isTooLoud = step >= colors.Length;
        return isTooLoud ? 0 : step - STEP_OF_COLOR_0;
    }

    /// <summary>
    /// Gives the first light a colour, the second one the next colour in the list, the third one the first colour again, and so on.
    /// </summary>
    private void Recolor(int firstColor)
    {
        if (colors.Length == 0) return;
        int secondColor = firstColor + 1 < colors.Length ? firstColor + 1 : 0;
        for (int i = 0; i < lights.Length; i++)
        {
            bool hasFirstColor = i % 2 == 0;
            if (lights[i] != null) lights[i].SetUnlitColor(colors[hasFirstColor ? firstColor : secondColor]);
        }
    }

    private void ShowLights(bool areShown)
    {
        foreach (SpriteRenderer light in lights) light.OrNone()?.GameObject.IsActiveSelf = areShown;
    }
}
