namespace Framework.Custom;

/// <summary>A tap on its button leads the lamps from the first to the last and, after a while, back again.</summary>
[Saved]
public class StreetTrafficLight : Prop
{
    private const int NR_OF_BLINKS = 2;
    private const float BLINK_DURATION = 0.5f; // seconds

    public GameObject[] lights = [];
    public Clickable crosswalkClickable = null!;
    public float redLightDuration = 5;
    public AudioClip? blinkSound;

    private static readonly Wait waitBlinkDuration = Wait.Seconds(BLINK_DURATION);

    private int stateIndex;
    private AudioController? _blinking;

    protected override void Start()
    {
        _blinking = this.AllocateHere(blinkSound);
        WhenTapped(crosswalkClickable, () =>
        {
            SetUsable(false);
            StartRoutine(IE_Cycle());
        });

        // The room may have been left with any lamp lit.
        SetUsable(true);
        foreach ((int i, GameObject lamp) in lights.Index()) lamp.IsActiveSelf = i == stateIndex;
    }

    private IEnumerator IE_Cycle()
    {
        yield return IE_Pass(direction: 1);
        yield return Wait.Seconds(redLightDuration);
        yield return IE_Pass(direction: -1);
        SetUsable(true);
    }

    private IEnumerator IE_Pass(int direction)
    {
        for (int blink = 0; blink < NR_OF_BLINKS; blink++)
        {
            lights[stateIndex].IsActiveSelf = false;
            yield return waitBlinkDuration;
            Light();
            yield return waitBlinkDuration;
        }
        lights[stateIndex].IsActiveSelf = false;
        stateIndex += direction;

        yield return waitBlinkDuration;
        Light();
        yield return waitBlinkDuration;
        lights[stateIndex].IsActiveSelf = false;
        stateIndex += direction;

        yield return waitBlinkDuration;
        Light();
    }

    private void Light()
    {
        lights[stateIndex].IsActiveSelf = true;
        _blinking?.Play();
    }

    private void SetUsable(bool isUsable) => crosswalkClickable.clickableCollider.IsEnabled = isUsable;
}
