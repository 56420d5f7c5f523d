namespace Framework.Custom;

/// <summary>
/// A traffic light for pedestrians. A tap on their button makes it change from red over yellow to green. After a while, it changes back.
/// </summary>
[Saved]
public class StreetTrafficLight : Prop
{
    private const int YELLOW = 1; // the index of the lamp in the middle
    private const int BLINKS = 2; // of the lamp that is lit, before the light changes
    private const float BLINK_SECONDS = 0.5f; // for which a lamp is off, and then on

    private static readonly Wait _halfBlink = Wait.Seconds(BLINK_SECONDS);

    public GameObject[] lights = []; // the red lamp, the yellow one and the green one
    public Clickable crosswalkClickable = null!; // the pedestrians' button
    public float redLightDuration = 5; // seconds for which the light is green: the cars have red then
    public AudioClip? blinkSound;

    private int _litIndex; // of the lamp that is lit, or that blinks
    private AudioController? _blinkPlayer;

    protected override void Start()
    {
        _blinkPlayer = this.AllocateHere(blinkSound);
        WhenTapped(crosswalkClickable, () =>
        {
            SetButton(isOn: false);
            StartRoutine(IE_ChangeAndBack());
        });

        // If the room was left while the light changed, another lamp may have been saved as lit, and the button as off.
        SetButton(isOn: true);
        for (int i = 0; i < lights.Length; i++) lights[i].IsActiveSelf = i == _litIndex;
    }

    private IEnumerator IE_ChangeAndBack()
    {
        yield return IE_Change(direction: 1);
        yield return Wait.Seconds(redLightDuration);
        yield return IE_Change(direction: -1);
        SetButton(isOn: true);
    }

    /// <summary>Makes the lit lamp blink, and then changes over yellow to the lamp at the other end.</summary>
    /// <param name="direction">1 from red to green, or -1 back.</param>
    private IEnumerator IE_Change(int direction)
    {
        for (int i = 0; i < BLINKS; i++)
        {
            lights[_litIndex].IsActiveSelf = false;
            yield return _halfBlink;
            LightWithSound(_litIndex);
            yield return _halfBlink;
        }

        lights[_litIndex].IsActiveSelf = false;
        yield return _halfBlink;
        LightWithSound(YELLOW);
        yield return _halfBlink;

        lights[YELLOW].IsActiveSelf = false;
        yield return _halfBlink;
        LightWithSound(YELLOW + direction);
    }

    private void LightWithSound(int index)
    {
        _litIndex = index;
        lights[index].IsActiveSelf = true;
        _blinkPlayer?.Play();
    }

    private void SetButton(bool isOn) => crosswalkClickable.clickableCollider.IsEnabled = isOn;
}
