namespace Framework.Custom;

/// <summary>
/// A disco lamp. The first touch lights it and plays a track, to which its lights change colour. The next two touches change the track, and
/// the fourth turns everything off.
/// </summary>
[Saved]
public class LightsSincronizedWithMusic : Prop
{
    private const int TOUCHES_PER_ROUND = 4;

    private const int QUIET_STEPS = 4; // music that is not louder than this leaves the lights as they are: see speedMultiplyer

    public int sampleDataLength = 1024; // how many samples of the music are measured at a time

    // Content must set these two.
    public float waitTime; // seconds between two measurements
    public float speedMultiplyer; // the loudness is counted in steps: how many there are from silence to the loudest sound

    public float lifetimeMultiplyer; // not used: kept for the save format
    public Clickable? musicClickable; // the button
    public AudioClip[] musics = []; // the tracks
    public AudioSource source = null!;
    public SpriteRenderer[] lights = []; // drawn in white, and shown only while the lamp is on
    public Color[] colors = []; // from those for quiet music to those for loud music: see FindColor
    public ParticleSystem[] particles = []; // run while the lamp is on

    private float[] _samples = [];
    private int _trackIndex; // of the track that was played last; 0 at first, so the first touch of a visit plays the second track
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
        source.Clip = track;
        source.Play();
        Restart(ref _recoloring, IE_FollowMusic());
    }

    private IEnumerator IE_FollowMusic()
    {
        while (source != null && source.IsPlaying)
        {
            yield return Wait.Seconds(waitTime);
            if (source.Clip.OrNone() is not { } track) continue;
            track.Prepare();
            if (!track.IsReady) continue; // it can't be heard yet either
            float steps = track.ReadLoudness(source.SamplePosition, _samples) * speedMultiplyer;
            if (steps > QUIET_STEPS) Recolor(FindColor((int)steps));
        }
    }

    /// <summary>
    /// Finds the colour for music that isn't quiet. The first step above the quiet ones has the colour 1, the next one the colour 2, and so
    /// on. Music that has as many steps as there are colours, or more, has the colour 0.
    /// </summary>
    /// <returns>The index of the colour.</returns>
    private int FindColor(int step)
    {
        bool isVeryLoud = step >= colors.Length;
        return isVeryLoud ? 0 : step - QUIET_STEPS + 1;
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
