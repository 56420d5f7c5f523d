namespace Framework.Custom;

/// <summary>
/// A disco lamp. The first touch lights it and plays a track, to which its lights change colour. The next two touches change the track, and
/// the fourth turns everything off.
/// </summary>
[Saved]
public class LightsSincronizedWithMusic : Prop
{
    private const int TOUCHES_PER_ROUND = 4;

    // Loudness, counted in steps of colour.
    private const int QUIET_LIMIT = 4; // while the music isn't louder than this, the lights keep their colours
    private const int FIRST_COLOR_LOUDNESS = 3; // belongs to the first colour, and each further step to the next one

    public int sampleDataLength = 1024; // how many samples of the music are measured at a time
    public float waitTime; // seconds between two measurements
    public float speedMultiplyer; // how many steps of colour there are from silence to the loudest sound
    public float lifetimeMultiplyer; // not used: kept for the save format
    public Clickable? musicClickable; // the button
    public AudioClip[] musics = []; // the tracks
    public AudioSource source = null!;
    public SpriteRenderer[] lights = []; // drawn in white, and shown only while the lamp is on
    public Color[] colors = []; // from those for quiet music to those for loud music
    public ParticleSystem[] particles = []; // run while the lamp is on

    private float[] _samples = [];
    private AudioClip? _track; // null while the lamp is off
    private int _trackIndex;
    private int _touches; // of this round; 0 while the lamp is off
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
            float loudness = track.ReadLoudness(source.SamplePosition, _samples) * speedMultiplyer;
            if (loudness > QUIET_LIMIT) Recolor(ChooseColor((int)loudness));
        }
    }

    /// <summary>Returns the index of the colour for a loudness. Music that is too loud for the list gets the first colour.</summary>
    private int ChooseColor(int loudness) => loudness < colors.Length ? loudness - FIRST_COLOR_LOUDNESS : 0;

    /// <summary>Gives the lights this colour and the next one in the list, by turns.</summary>
    private void Recolor(int firstColor)
    {
        if (colors.Length == 0) return;
        for (int i = 0; i < lights.Length; i++)
        {
            int color = firstColor + i % 2;
            if (color >= colors.Length) color = 0;
            if (lights[i] != null) lights[i].SetUnlitColor(colors[color]);
        }
    }

    private void ShowLights(bool areShown)
    {
        foreach (SpriteRenderer light in lights) light.OrNone()?.GameObject.IsActiveSelf = areShown;
    }
}
