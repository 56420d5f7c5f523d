using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A string of lamps with several light shows. Each touch begins the next one: a light that runs along the string, every other lamp by
/// turns, a string that fills with light, all lamps at once, and at last darkness.
/// </summary>
/// <remarks>
/// With <see cref="disableOnTap"/>, the touches of a round begin these: running light, darkness, every other lamp, darkness, filling,
/// darkness, all at once, darkness.
/// </remarks>
[Saved]
public class LightsAnimation : Prop
{
    private const int SHOW_COUNT = 5; // with darkness

    public bool isOn; // a show with light is on
    public List<GameObject> lightsList = []; // the lit part of each lamp, in their order along the string
    public bool disableOnTap; // whether there is darkness after each show, and not only at the end of a round
    public int currentAnimation; // see CurrentShow
    public ActionAudioControl? lightSound; // played whenever a lamp goes on or off

    // Seconds between two changes.
    public float animation1Delay = 0.3f; // of the running light
    public float animation2Delay = 0.5f; // of every other lamp
    public float animation3FirstDelay = 0.3f; // of the string that fills with light
    public float animation3SecondDelay = 0.5f; // for which the full string stays lit

    public FrameworkEvent onFirstAnimationEnded = new(); // raised whenever the running light is at the end of the string

    /// <summary>The shows, in their order. Saves contain the numbers.</summary>
    private enum Show { None = -1, RunningLight = 0, EveryOther = 1, Filling = 2, AllAtOnce = 3, Darkness = 4 }

    /// <summary>The show that was begun last. If the lamps were turned off since, <see cref="isOn"/> is false.</summary>
    private Show CurrentShow { get => (Show)currentAnimation; set => currentAnimation = (int)value; }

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

    // These four don't end a show that is on. Call PutOut before.
    public void StartLightAnimation1() => Begin(Show.RunningLight, IE_RunAlong());

    public void StartLightAnimation2() => Begin(Show.EveryOther, IE_LightEveryOther());

    public void StartLightAnimation3() => Begin(Show.Filling, IE_Fill());

    public void StartLightAnimation4()
    {
        isOn = true;
        CurrentShow = Show.AllAtOnce;
        SetAll(isLit: true);
    }

    /// <summary>Begins the next show, as each touch does.</summary>
    public void LightsController()
    {
        Darken();
        if (disableOnTap && isOn)
        {
            isOn = false;
            bool isRoundOver = CurrentShow == Show.AllAtOnce; // the present darkness then stands for that at the end of the round
            if (isRoundOver) CurrentShow = Show.None;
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
        if (CurrentShow == Show.RunningLight) StartLightAnimation1();
        else if (CurrentShow == Show.EveryOther) StartLightAnimation2();
        else if (CurrentShow == Show.Filling) StartLightAnimation3();
        else if (CurrentShow == Show.AllAtOnce) StartLightAnimation4();
        else isOn = false;
    }

    private void Begin(Show show, IEnumerator steps)
    {
        isOn = true;
        CurrentShow = show;
        StartRoutine(steps);
    }

    /// <summary>Ends the show, and turns all lamps off.</summary>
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
    private IEnumerator IE_RunAlong()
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
    private IEnumerator IE_LightEveryOther()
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
    private IEnumerator IE_Fill()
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
