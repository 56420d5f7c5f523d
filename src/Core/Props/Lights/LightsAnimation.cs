using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A string of lamps. Each touch goes on: one after another, every other by turns, filling up, all at once, and dark again.
/// </summary>
[Saved]
public class LightsAnimation : Prop
{
    private const int SHOWS = 5; // the last is darkness

    public bool isOn;
    public List<GameObject> lightsList = []; // what is seen of each lamp while it is lit, in their order
    public bool disableOnTap; // every other touch puts them out
    public int currentAnimation; // the show that was begun last, from 0 on; -1 is before the first
    public ActionAudioControl? lightSound; // at each change of a lamp
    public float animation1Delay = 0.3f;
    public float animation2Delay = 0.5f;
    public float animation3FirstDelay = 0.3f;
    public float animation3SecondDelay = 0.5f;
    public FrameworkEvent onFirstAnimationEnded = new();

    protected override void Start()
    {
        WhenPressed(GetComponent<Clickable>(), LightsController);
        BeginAnew();
    }

    // A show ends when its room is left, or when the lamps are hidden.
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted) BeginAnew();
    }

    public void StartLightAnimation1() => Show(0, LightAnimation1());

    public void StartLightAnimation2() => Show(1, LightAnimation2());

    public void StartLightAnimation3() => Show(2, LightAnimation3());

    public void StartLightAnimation4()
    {
        isOn = true;
        currentAnimation = 3;
        SetAll(isLit: true);
    }

    /// <summary>On to the next show.</summary>
    public void LightsController()
    {
        Darken();
        if (disableOnTap && isOn)
        {
            isOn = false;
            if (currentAnimation == 3) currentAnimation = -1;
            return;
        }
        currentAnimation = (currentAnimation + 1) % SHOWS;
        BeginShow();
    }

    /// <summary>Dark, until the next touch goes on from here.</summary>
    public void PutOut()
    {
        isOn = false;
        Darken();
    }

    private void BeginAnew()
    {
        Darken();
        if (isOn) BeginShow();
    }

    private void BeginShow()
    {
        if (currentAnimation == 0) StartLightAnimation1();
        else if (currentAnimation == 1) StartLightAnimation2();
        else if (currentAnimation == 2) StartLightAnimation3();
        else if (currentAnimation == 3) StartLightAnimation4();
        else isOn = false;
    }

    private void Show(int number, IEnumerator lamps)
    {
        isOn = true;
        currentAnimation = number;
        StartRoutine(lamps);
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
