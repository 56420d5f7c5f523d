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
    // Where the way of each seat begins and ends, as local positions.
    public Vector3[] beginPoints = [];
    public Vector3[] endPoints = [];
    public float delayTime = 1.2f; // the square of this is how many seconds the seats need for the way up or down
    public bool isOn;
    public ActionAudioControl? carouselLoop; // the tune

    private float _wayLength; // of the way up, in units
    private Vector3[] _movedFrom = []; // where each seat was when its present move began
    private EnvironmentManager? _environment;
    private Routine? _lampShow; // null while the carousel stands

    protected override void Start()
    {
        _movedFrom = new Vector3[hinta.Length];
        _wayLength = endPoints[0].Y - beginPoints[0].Y;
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
        _lampShow = StartRoutine(IE_ShowLamps());
    }

    private void EndRide()
    {
        _lampShow = null;
        LightStandingCarousel();
        carouselLoop?.Revert();
    }

    private IEnumerator IE_BobSeats()
    {
        while (true)
        {
            // The carousel may have been stopped while the seats were on their way.
            float shareBehind = MathF.Abs(hinta[0].LocalY - beginPoints[0].Y) / _wayLength;
            yield return IE_MoveSeats(endPoints, shareBehind);
            yield return IE_MoveSeats(beginPoints, shareBehind: 0);
        }
    }

    /// <param name="shareBehind">The part of the way that the seats have behind them, from 0 to 1.</param>
    private IEnumerator IE_MoveSeats(Vector3[] destinations, float shareBehind)
    {
        for (int i = 0; i < hinta.Length; i++) _movedFrom[i] = hinta[i].LocalPosition;
        float easedAtBegin = Ease(shareBehind);
        float time = shareBehind; // counts steps of delayTime seconds, and runs up to delayTime
        while (time < delayTime)
        {
            yield return Wait.NextFrame;
            time += Time.Delta / delayTime;
            float share = (Ease(time) - easedAtBegin) / (1 - easedAtBegin); // of what is left of the way
            for (int i = 0; i < hinta.Length; i++) hinta[i].LocalPosition = Vector3.Lerp(_movedFrom[i], destinations[i], share);
        }
    }

    /// <summary>Returns how far a seat is after some time, from 0 to 1. It starts and ends slowly.</summary>
    private float Ease(float time) => 0.5f * (1 - MathF.Cos(MathF.PI * Math.Clamp(time / delayTime, 0, 1)));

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

            // Every other lamp is on, and then the ones between.
            for (int flash = 0; flash < FLASHES; flash++)
            {
                for (int i = 0; i < lights.Length; i++) Light(lights[i], i % 2 != flash % 2);
                yield return Wait.Seconds(LAMP_STEP_SECONDS);
            }
        }
    }

    private void LightByDaytime(bool isDaytime)
    {
        if (_lampShow is null) LightAll(!isDaytime);
    }

    private void LightStandingCarousel() => LightAll(_environment is { isDaytime: false });

    private void LightAll(bool isLit)
    {
        foreach (SpriteRenderer lamp in lights) Light(lamp, isLit);
    }

    private static void Light(SpriteRenderer lamp, bool isLit) => lamp.GameObject.IsActiveSelf = isLit;
}
