using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A kitchen hood with several levels. Each tap switches on the next one: another lamp is lit, the steam lasts longer, and the fan gets
/// louder. At the highest level, a tap switches the hood off.
/// </summary>
[Saved]
public class ExhaustHood : Prop
{
    public GameObject? onButton;
    public GameObject? offButton;
    public List<GameObject> powerIndicators = []; // a lamp for each level
    public int index; // the level that the next tap switches on; at the highest level, that level itself
    public bool isOn; // the hood runs at the highest level
    public float defaultLifeTime; // seconds for which the steam lasts at the first level
    public float addLifeTime = 0.2f; // seconds by which it lasts longer at each further level
    public ActionAudioControl fanLoop = null!;
    public ActionAudioControl? fanSwitch;
    public float defaultVolume; // volume of the fan at the first level
    public float addVolume = 0.25f; // added to the volume at each further level

    private ActionParticleSystemControl psController = null!;

    /// <summary>The number of levels above the first at which the hood runs; 0 also while it is off.</summary>
    private int LevelsAboveFirst => isOn ? index : Math.Max(index - 1, 0);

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
            steam.Main.StartLifetime = defaultLifeTime + LevelsAboveFirst * addLifeTime;

        if (!fanLoop.control.AudioControllerSet(fanLoop.target)) return;
        bool canGetLouder = defaultVolume + addVolume <= 1;
        fanLoop.control.AudioController.Volume = defaultVolume + (canGetLouder ? LevelsAboveFirst * addVolume : 0);
    }

    private void ShowButton(bool isOn)
    {
        onButton.OrNone()?.IsActiveSelf = isOn;
        offButton.OrNone()?.IsActiveSelf = !isOn;
    }
}
