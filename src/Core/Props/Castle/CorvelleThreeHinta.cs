using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A carousel. While it runs, its seats bob up and down to a tune, and its lamps chase each other and flash; while it stands,
/// they are lit at night.
/// </summary>
public class CorvelleThreeHinta : Prop
{
    private const float LAMP_STEP = 0.5f; // seconds
    private const int FLASHES = 6;

    public SpriteRenderer[] lights = []; // in the order of the chase; what is below one goes on and off with it
    public Transform[] hinta = []; // its seats
    // The two ends of each seat's way, from the seat's parent.
    public Vector3[] beginPoints = [];
    public Vector3[] endPoints = [];
    public float delayTime = 1.2f; // the longer, the slower they bob
    public bool isOn;
    public ActionAudioControl? carouselLoop;

    private float percentage; // half of the first seat's way up
    private Vector3[] _from = [];
    private EnvironmentManager? _environment;
    private Routine? _lampShow;

    protected override void Start()
    {
        _from = new Vector3[hinta.Length];
        percentage = Way() * 0.5f;
        _environment = ManagerRunner.Find<EnvironmentManager>();
        _environment?.onDaytimeChanging += EnvironmentManager_OnDaytimeChanging;
        WhenGone(() => _environment?.onDaytimeChanging -= EnvironmentManager_OnDaytimeChanging);

        // It may have been left running.
        carouselLoop?.Revert();
        LightByHour();
        if (isOn) StartRide();
    }

    /// <summary>Starts it, or stops it where it is.</summary>
    public void ExecuteRevertHinta()
    {
        isOn = !isOn;
        StopAllRoutines();
        if (isOn)
        {
            StartRide();
            return;
        }
        _lampShow = null;
        LightByHour();
        carouselLoop?.Revert();
    }

    private void EnvironmentManager_OnDaytimeChanging(bool isDaytime)
    {
        if (_lampShow is null) LightAll(!isDaytime);
    }

    private void StartRide()
    {
        bool isUpFirst = percentage > endPoints[0].Y - hinta[0].Y;
        StartRoutine(isUpFirst ? Bob(endPoints, beginPoints) : Bob(beginPoints, endPoints));
        carouselLoop?.Execute();
        _lampShow = StartRoutine(ShowLamps());
    }

    private IEnumerator Bob(Vector3[] there, Vector3[] back)
    {
        while (true)
        {
            yield return Move(there, begun: MathF.Abs(hinta[0].LocalY - Way()) / Way()); // it may have stopped on the way
            yield return Move(back, begun: 0);
        }
    }

    private IEnumerator Move(Vector3[] to, float begun)
    {
        for (int i = 0; i < hinta.Length; i++) _from[i] = hinta[i].LocalPosition;
        float before = Eased(begun);
        for (float t = begun; t < delayTime;)
        {
            yield return Wait.NextFrame;
            t += Time.Delta / delayTime;
            float share = (Eased(t) - before) / (1 - before); // without a jump where it sets out half way
            for (int i = 0; i < hinta.Length; i++) hinta[i].LocalPosition = Vector3.Lerp(_from[i], to[i], share);
        }
    }

    private float Eased(float t) => 0.5f * (1 - MathF.Cos(MathF.PI * Math.Clamp(t / delayTime, 0, 1)));

    private IEnumerator ShowLamps()
    {
        while (true)
        {
            LightAll(false);
            foreach (bool isForward in new bool[] { true, false, true })
            {
                for (int i = 0; i < lights.Length; i++)
                {
                    SpriteRenderer lamp = lights[isForward ? i : lights.Length - 1 - i];
                    Light(lamp, true);
                    yield return Wait.Seconds(LAMP_STEP);
                    Light(lamp, false);
                }
            }

            for (int flash = 0; flash < FLASHES; flash++)
            {
                for (int i = 0; i < lights.Length; i++) Light(lights[i], i % 2 != flash % 2);
                yield return Wait.Seconds(LAMP_STEP);
            }
        }
    }

    private void LightByHour() => LightAll(_environment is { isDaytime: false });

    private void LightAll(bool isLit)
    {
        foreach (SpriteRenderer lamp in lights) Light(lamp, isLit);
    }

    private float Way() => endPoints[0].Y - beginPoints[0].Y;

    private static void Light(SpriteRenderer lamp, bool isLit) => lamp.GameObject.IsActiveSelf = isLit;
}
