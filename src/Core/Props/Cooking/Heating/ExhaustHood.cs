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
    public int index; // see Level
    public bool isOn; // see Level
    public float defaultLifeTime; // seconds for which the steam lasts at the first level
    public float addLifeTime = 0.2f; // seconds by which it lasts longer at each further level
    public ActionAudioControl fanLoop = null!;
    public ActionAudioControl? fanSwitch;
    public float defaultVolume; // volume of the fan at the first level
    public float addVolume = 0.25f; // added to the volume at each further level

    private ActionParticleSystemControl _steamControl = null!;

    /// <summary>How many lamps are lit; 0 while the hood is off.</summary>
    /// <remarks>
    /// Saves contain this in two fields: <see cref="isOn"/> is true only at the highest level. At all others, <see cref="index"/> is the
    /// level.
    /// </remarks>
    private int Level
    {
        get => isOn ? powerIndicators.Count : index;
        set
        {
            isOn = value == powerIndicators.Count;
            index = isOn ? value - 1 : value;
        }
    }

    protected override void Start()
    {
        _steamControl = this.GetRequiredComponent<ActionParticleSystemControl>();
        fanLoop.control.volume = defaultVolume;
        SetStrength(); // lamps, buttons and running actions are saved, but neither the volume nor the length of the steam
        WhenTapped(GetComponent<Clickable>(), Tap);
    }

    private void Tap()
    {
        fanSwitch.OrNone()?.Execute();
        bool isAtHighestLevel = Level == powerIndicators.Count;
        if (isAtHighestLevel) SwitchOff();
        else LightNextLamp();
    }

    private void LightNextLamp()
    {
        ShowButton(isOn: true);
        powerIndicators[Level].IsActiveSelf = true;
        bool wasOff = Level == 0;
        if (wasOff)
        {
            _steamControl.Execute();
            fanLoop.Execute();
        }
        Level++;
        SetStrength();
    }

    private void SwitchOff()
    {
        Level = 0;
        foreach (GameObject lamp in powerIndicators) lamp.IsActiveSelf = false;
        ShowButton(isOn: false);
        SetStrength();
        fanLoop.Revert();
        _steamControl.Revert();
    }

    /// <summary>Sets how long the steam lasts and how loud the fan is at the present level.</summary>
    private void SetStrength()
    {
        int levelsAboveFirst = Math.Max(Level - 1, 0);
        if (_steamControl.GetComponentBelow<ParticleSystem>(includeInactive: true) is { } steam)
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
