using Framework.Actions;

namespace Framework.Custom;

/// <summary>A kitchen hood: each tap gives it one more lamp, longer steam and a louder fan, and then the next stops it.</summary>
[Saved]
public class ExhaustHood : Prop
{
    public GameObject? onButton;
    public GameObject? offButton;
    public List<GameObject> powerIndicators = []; // a lamp for each level
    public int index; // the next level to switch on
    public bool isOn; // at the top level
    public float defaultLifeTime; // seconds that a particle lasts at the first level
    public float addLifeTime = 0.2f; // and how much longer at each further one
    public ActionAudioControl fanLoop = null!;
    public ActionAudioControl? fanSwitch;
    public float defaultVolume; // how loud the fan is at the first level
    public float addVolume = 0.25f; // and how much louder at each further one

    private ActionParticleSystemControl psController = null!;

    /// <summary>How many levels beyond the first it runs at; the same while it is off.</summary>
    private int Extra => isOn ? index : Math.Max(index - 1, 0);

    protected override void Start()
    {
        psController = this.GetRequiredComponent<ActionParticleSystemControl>();
        fanLoop.control.volume = defaultVolume;
        SetStrength();
        WhenTapped(GetComponent<Clickable>(), Tap);
    }

    private void Tap()
    {
        fanSwitch.OrNone()?.Execute();
        if (isOn) SwitchOff();
        else StepUp();
    }

    private void StepUp()
    {
        ShowButton(isOn: true);
        powerIndicators[index].IsActiveSelf = true;
        if (index == 0)
        {
            psController.Execute();
            fanLoop.Execute();
        }
        if (index + 1 == powerIndicators.Count) isOn = true;
        else index++;
        SetStrength();
    }

    private void SwitchOff()
    {
        index = 0;
        isOn = false;
        foreach (GameObject lamp in powerIndicators) lamp.IsActiveSelf = false;
        ShowButton(isOn: false);
        SetStrength();
        fanLoop.Revert();
        psController.Revert();
    }

    private void SetStrength()
    {
        if (psController.GetComponentBelow<ParticleSystem>(includeInactive: true) is { } steam)
            steam.Main.StartLifetime = defaultLifeTime + Extra * addLifeTime;
        if (fanLoop.control.AudioControllerSet(fanLoop.target))
            fanLoop.control.AudioController.Volume = defaultVolume + (defaultVolume + addVolume <= 1 ? Extra * addVolume : 0);
    }

    private void ShowButton(bool isOn)
    {
        onButton.OrNone()?.IsActiveSelf = isOn;
        offButton.OrNone()?.IsActiveSelf = !isOn;
    }
}
