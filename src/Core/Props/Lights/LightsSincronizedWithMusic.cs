namespace Framework.Custom;

/// <summary>A disco lamp: each touch plays its next track, to which the lamps change colour, and the last puts it out.</summary>
[Saved]
public class LightsSincronizedWithMusic : Prop
{
    private const int TOUCHES = 4; // in a round
    private const float STEADY = 4; // steps of loudness that change no colour

    public int sampleDataLength = 1024;
    public float waitTime; // seconds between two looks at the music
    public float speedMultiplyer; // how many steps of colour there are from silence to the loudest sound
    public float lifetimeMultiplyer; // only the save format asks for it
    public Clickable? musicClickable;
    public AudioClip[] musics = [];
    public AudioSource source = null!;
    public SpriteRenderer[] lights = [];
    public Color[] colors = [];
    public ParticleSystem[] particles = []; // they run while it is on

    private float[] clipSampleData = [];
    private float clipLoudness;
    private AudioClip? clip;
    private int musicIndex;
    private int clickCounter;
    private Routine? _reading;

    protected override void Start()
    {
        PutOut(); // the music was not saved
        WhenPressed(musicClickable, StepOn);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted && clickCounter > 0) PutOut(); // hidden, the source fell silent
    }

    public void ModifySpeedMultiplyer(int value) => speedMultiplyer = value;

    /// <summary>On to the next track.</summary>
    public int ReturnMusicIndex() => musicIndex = musicIndex + 1 >= musics.Length ? 0 : musicIndex + 1;

    /// <summary>Silent and dark; the next touch begins a new round.</summary>
    public void PutOut()
    {
        StopRoutine(_reading);
        clickCounter = 0;
        source.Clip = clip = null;
        foreach (ParticleSystem effect in particles) effect.OrNone()?.Stop();
        SetLamps(areLit: false);
    }

    /// <summary>What each touch does.</summary>
    public void StepOn()
    {
        clickCounter++;
        if (clickCounter == TOUCHES || musics.Length == 0)
        {
            PutOut();
            return;
        }
        if (clickCounter == 1)
        {
            foreach (ParticleSystem effect in particles) effect.OrNone()?.Play();
            SetLamps(areLit: true);
        }
        Play(musics[ReturnMusicIndex()]);
    }

    private void Play(AudioClip music)
    {
        if (clipSampleData.Length != sampleDataLength) clipSampleData = new float[sampleDataLength];
        source.Clip = clip = music;
        source.Play();
        Restart(ref _reading, ExecuteEnum());
    }

    private IEnumerator ExecuteEnum()
    {
        while (source != null && source.IsPlaying)
        {
            yield return Wait.Seconds(waitTime);
            if (clip.OrNone() is not { } music) continue;
            music.Prepare();
            if (!music.IsReady) continue; // it can't be heard yet either
            clipLoudness = music.ReadLoudness(source.SamplePosition, clipSampleData);
            float steps = clipLoudness * speedMultiplyer;
            if (steps > STEADY) Recolor((int)steps < colors.Length ? (int)steps - 3 : 0);
        }
    }

    private void Recolor(int first)
    {
        if (colors.Length == 0) return;
        for (int i = 0; i < lights.Length; i++)
        {
            int color = first + i % 2;
            if (lights[i] != null) lights[i].SetUnlitColor(colors[color < colors.Length ? color : 0]);
        }
    }

    private void SetLamps(bool areLit)
    {
        foreach (SpriteRenderer lamp in lights) lamp.OrNone()?.GameObject.IsActiveSelf = areLit;
    }
}
