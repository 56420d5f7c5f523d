using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A carousel. While it runs, its seats bob up and down to a tune, and its lamps chase each other and flash. While it stands, the lamps are
/// on at night and off by day.
/// </summary>
public class CorvelleThreeHinta : Prop
{
    private const float LAMP_STEP_SECONDS = 0.5f;
    private const int FLASHES = 6;

    public SpriteRenderer[] lights = []; // the lamps, from left to right
    public Transform[] hinta = []; // the seats

    // Where the way of each seat begins and ends, as local positions. All ways are equally long.
    public Vector3[] beginPoints = [];
    public Vector3[] endPoints = [];

    public float delayTime = 1.2f; // the root of the seconds that each way takes: see SecondsForWay
    public bool isOn; // whether the carousel runs
    public ActionAudioControl? carouselLoop; // the tune

    private float _wayHeight; // units between the heights at which a way begins and ends
    private Vector3[] _movedFrom = []; // where each seat was when its present move began
    private EnvironmentManager? _environment;

    private float SecondsForWay => delayTime * delayTime;

    protected override void Start()
    {
        _movedFrom = new Vector3[hinta.Length];
        _wayHeight = MathF.Abs(endPoints[0].Y - beginPoints[0].Y);
        _environment = ManagerRunner.Find<EnvironmentManager>();
        _environment?.onDaytimeChanging += LightByDaytime;
        WhenGone(() => _environment?.onDaytimeChanging -= LightByDaytime);

        carouselLoop?.Revert(); // the room may have been saved while the tune played
        LightStandingCarousel();
        if (isOn) StartRide();
    }

    /// <summary>Starts the carousel, or stops it where it is.</summary>
    public void ExecuteRevertHinta()
    {
        isOn = !isOn;
        StopAllRoutines();
        if (isOn) StartRide();
        else EndRide();
    }

    private void StartRide()
    {
        StartRoutine(IE_BobSeats());
        carouselLoop?.Execute();
        StartRoutine(IE_ShowLamps());
    }

    private void EndRide()
    {
        LightStandingCarousel();
        carouselLoop?.Revert();
    }

    private IEnumerator IE_BobSeats()
    {
        while (true)
        {
            // The carousel may have been stopped while the seats were on their way. Then they have less time for the rest of it. This is a
            // rough guess, and not the exact time at which Ease reaches that point: the seats only start a little faster or slower.
            float shareBehind = MathF.Abs(hinta[0].LocalY - beginPoints[0].Y) / _wayHeight;
            float guessedProgress = shareBehind / delayTime;
            yield return IE_MoveSeats(endPoints, startProgress: guessedProgress);
            yield return IE_MoveSeats(beginPoints, startProgress: 0);
        }
    }

    /// <param name="startProgress">How much of the time for the way has passed already, from 0 to 1.</param>
    private IEnumerator IE_MoveSeats(Vector3[] destinations, float startProgress)
    {
        for (int i = 0; i < hinta.Length; i++) _movedFrom[i] = hinta[i].LocalPosition;
        float easedStart = Ease(startProgress);
        float progress = startProgress;
        while (progress < 1)
        {
            yield return Wait.NextFrame;
            progress += Time.Delta / SecondsForWay;
            float share = (Ease(progress) - easedStart) / (1 - easedStart); // of what is left of the way
            for (int i = 0; i < hinta.Length; i++) hinta[i].LocalPosition = Vector3.Lerp(_movedFrom[i], destinations[i], share);
        }
    }

    /// <summary>Returns how much of the way a seat has behind it, so that it starts and ends slowly.</summary>
    /// <param name="progress">How much of the time has passed, from 0 to 1.</param>
    private static float Ease(float progress) => 0.5f * (1 - MathF.Cos(MathF.PI * Math.Clamp(progress, 0, 1)));

    private IEnumerator IE_ShowLamps()
    {
        SpriteRenderer[] chase = [.. lights, .. Enumerable.Reverse(lights), .. lights]; // to the right, back, and to the right again
        while (true)
        {
            LightAll(false);
            foreach (SpriteRenderer lamp in chase)
            {
                Light(lamp, true);
                yield return Wait.Seconds(LAMP_STEP_SECONDS);
                Light(lamp, false);
            }

            // The lamps flash by turns: first those with an odd index, then those with an even one.
            for (int flash = 0; flash < FLASHES; flash++)
            {
                for (int i = 0; i < lights.Length; i++) Light(lights[i], i % 2 != flash % 2);
                yield return Wait.Seconds(LAMP_STEP_SECONDS);
            }
        }
    }

    /// <summary>Lights the lamps at night. While the carousel runs, they have their own show.</summary>
    private void LightByDaytime(bool isDaytime)
    {
        if (!isOn) LightAll(!isDaytime);
    }

    private void LightStandingCarousel() => LightAll(_environment is { isDaytime: false });

    private void LightAll(bool isLit)
    {
        foreach (SpriteRenderer lamp in lights) Light(lamp, isLit);
    }

    private static void Light(SpriteRenderer lamp, bool isLit) => lamp.GameObject.IsActiveSelf = isLit;
}
