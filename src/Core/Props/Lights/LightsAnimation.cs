using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A string of lamps with several light shows. Each touch begins the next one: a light that runs along the string, every other lamp by
/// turns, a string that fills with light, all lamps at once, and at last darkness.
/// </summary>
[Saved]
public class LightsAnimation : Prop
{
    // The shows, in their order.
    private const int RUNNING_LIGHT = 0;
    private const int EVERY_OTHER = 1;
    private const int FILLING = 2;
    private const int ALL_AT_ONCE = 3;
    private const int SHOW_COUNT = 5; // with darkness, which is the last
    private const int BEFORE_FIRST = -1;

    public bool isOn;
    public List<GameObject> lightsList = []; // the lit part of each lamp, in their order along the string
    public bool disableOnTap; // if true, every other touch only turns the lamps off
    public int currentAnimation; // the show that was begun last: 0 for the first one, or -1 before that
    public ActionAudioControl? lightSound; // played whenever a lamp goes on or off

    // Seconds between two changes, in the first, second and third show.
    public float animation1Delay = 0.3f;
    public float animation2Delay = 0.5f;
    public float animation3FirstDelay = 0.3f;
    public float animation3SecondDelay = 0.5f; // for which the full string stays lit

    public FrameworkEvent onFirstAnimationEnded = new(); // raised whenever the running light is at the end of the string

    protected override void Start()
    {
        WhenPressed(GetComponent<Clickable>(), LightsController);
        RestartShow();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted) RestartShow(); // the show has stopped while the lamps were hidden
    }

    public void StartLightAnimation1() => Begin(RUNNING_LIGHT, LightAnimation1());

    public void StartLightAnimation2() => Begin(EVERY_OTHER, LightAnimation2());

    public void StartLightAnimation3() => Begin(FILLING, LightAnimation3());

    public void StartLightAnimation4()
    {
        isOn = true;
        currentAnimation = ALL_AT_ONCE;
        SetAll(isLit: true);
    }

    /// <summary>Begins the next show, as each touch does.</summary>
    public void LightsController()
    {
        Darken();
        if (disableOnTap && isOn)
        {
            isOn = false;
            if (currentAnimation == ALL_AT_ONCE) currentAnimation = BEFORE_FIRST; // this was the darkness that ends a round
            return;
        }
        currentAnimation = (currentAnimation + 1) % SHOW_COUNT;
        BeginCurrentShow();
    }

    /// <summary>Turns all lamps off. The next touch begins the show after this one.</summary>
    public void PutOut()
    {
        isOn = false;
        Darken();
    }

    private void RestartShow()
    {
        Darken();
        if (isOn) BeginCurrentShow();
    }

    private void BeginCurrentShow()
    {
        if (currentAnimation == RUNNING_LIGHT) StartLightAnimation1();
        else if (currentAnimation == EVERY_OTHER) StartLightAnimation2();
        else if (currentAnimation == FILLING) StartLightAnimation3();
        else if (currentAnimation == ALL_AT_ONCE) StartLightAnimation4();
        else isOn = false;
    }

    private void Begin(int show, IEnumerator steps)
    {
        isOn = true;
        currentAnimation = show;
        StartRoutine(steps);
    }

    private void Darken()
    {
        StopAllRoutines();
        SetAll(isLit: false);
    }

    private void SetAll(bool isLit)
    {
        foreach (GameObject lamp in lightsList) lamp.OrNone()?.IsActiveSelf = isLit;
    }

    private void Switch(int lamp, bool isLit)
    {
        lightSound.OrNone()?.Execute();
        lightsList[lamp].OrNone()?.IsActiveSelf = isLit;
    }

    private void SwitchEveryOther(int first, bool isLit)
    {
        for (int lamp = first; lamp < lightsList.Count; lamp += 2) Switch(lamp, isLit);
    }

    /// <summary>Lets a light run along the string, over and over.</summary>
    private IEnumerator LightAnimation1()
    {
        while (isOn && lightsList.Count > 0)
        {
            for (int lamp = 0; lamp < lightsList.Count; lamp++)
            {
                Switch(lamp, isLit: true);
                yield return Wait.Seconds(animation1Delay);
                Switch(lamp, isLit: false);
                yield return Wait.Seconds(animation1Delay);
            }
            onFirstAnimationEnded.Invoke();
        }
    }

    /// <summary>Lights the first, third, fifth lamp and so on, and the others by turns with them.</summary>
    private IEnumerator LightAnimation2()
    {
        while (isOn)
        {
            SwitchEveryOther(0, isLit: true);
            yield return Wait.Seconds(animation2Delay);
            SwitchEveryOther(0, isLit: false);
            SwitchEveryOther(1, isLit: true);
            yield return Wait.Seconds(animation2Delay);
            SwitchEveryOther(1, isLit: false);
        }
    }

    /// <summary>Lights one lamp after the other until all are lit, and turns them off in the same order.</summary>
    private IEnumerator LightAnimation3()
    {
        while (isOn)
        {
            for (int lamp = 0; lamp < lightsList.Count; lamp++)
            {
                Switch(lamp, isLit: true);
                yield return Wait.Seconds(animation3FirstDelay);
            }
            yield return Wait.Seconds(animation3SecondDelay);
            for (int lamp = 0; lamp < lightsList.Count; lamp++)
            {
                Switch(lamp, isLit: false);
                yield return Wait.Seconds(animation3FirstDelay);
            }
        }
    }
}
