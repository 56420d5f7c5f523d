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
    public int index; // of the lamp that the next tap lights; once all are lit, that of the last
    public bool isOn; // all lamps are lit, and the next tap switches the hood off
    public float defaultLifeTime; // seconds for which the steam lasts at the first level
    public float addLifeTime = 0.2f; // seconds by which it lasts longer at each further level
    public ActionAudioControl fanLoop = null!;
    public ActionAudioControl? fanSwitch;
    public float defaultVolume; // volume of the fan at the first level
    public float addVolume = 0.25f; // added to the volume at each further level

    private ActionParticleSystemControl psController = null!;

    /// <summary>How strongly the hood runs, from 1; 0 while it is off.</summary>
    private int Level => isOn ? powerIndicators.Count : index;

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
        else LightNextLamp();
    }

    private void LightNextLamp()
    {
        ShowButton(isOn: true);
        powerIndicators[index].IsActiveSelf = true;
        bool wasOff = index == 0;
        if (wasOff)
        {
            psController.Execute();
            fanLoop.Execute();
        }
        bool isLastLamp = index == powerIndicators.Count - 1;
        if (isLastLamp) isOn = true;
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
        int levelsAboveFirst = Math.Max(Level - 1, 0);
        if (psController.GetComponentBelow<ParticleSystem>(includeInactive: true) is { } steam)
            steam.Main.StartLifetime = defaultLifeTime + levelsAboveFirst * addLifeTime;

        if (!fanLoop.control.AudioControllerSet(fanLoop.target)) return; // there is no sound that could get louder
        bool canGetLouder = defaultVolume + addVolume <= 1;
        fanLoop.control.AudioController.Volume = canGetLouder ? defaultVolume + levelsAboveFirst * addVolume : defaultVolume;
    }

    private void ShowButton(bool isOn)
    {
        onButton.OrNone()?.IsActiveSelf = isOn;
        offButton.OrNone()?.IsActiveSelf = !isOn;
    }
}
