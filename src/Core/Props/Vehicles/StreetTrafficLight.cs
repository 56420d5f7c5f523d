namespace Framework.Custom;

/// <summary>
/// A traffic light. A tap on the pedestrians' button makes it change from its first lamp over the second to the third. After a while, it
/// changes back.
/// </summary>
[Saved]
public class StreetTrafficLight : Prop
{
    private const int BLINKS = 2; // of the lamp that is lit, before the light changes
    private const float BLINK_SECONDS = 0.5f; // for which a lamp is off, and then on

    public GameObject[] lights = []; // three lamps
    public Clickable crosswalkClickable = null!; // the pedestrians' button
    public float redLightDuration = 5; // seconds until the light changes back
    public AudioClip? blinkSound;

    private static readonly Wait _blink = Wait.Seconds(BLINK_SECONDS);

    private int _litIndex;
    private AudioController? _blinkSound;

    protected override void Start()
    {
        _blinkSound = this.AllocateHere(blinkSound);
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

    /// <summary>Blinks, and then changes over the lamp in the middle to the one at the other end.</summary>
    /// <param name="direction">1 from the first lamp to the last, or -1 back.</param>
    private IEnumerator IE_Change(int direction)
    {
        for (int i = 0; i < BLINKS; i++)
        {
            SwitchOff();
            yield return _blink;
            SwitchOn();
            yield return _blink;
        }
        SwitchOff();
        _litIndex += direction;

        yield return _blink;
        SwitchOn();
        yield return _blink;
        SwitchOff();
        _litIndex += direction;

        yield return _blink;
        SwitchOn();
    }

    private void SwitchOff() => lights[_litIndex].IsActiveSelf = false;

    private void SwitchOn()
    {
        lights[_litIndex].IsActiveSelf = true;
        _blinkSound?.Play();
    }

    private void SetButton(bool isOn) => crosswalkClickable.clickableCollider.IsEnabled = isOn;
}
