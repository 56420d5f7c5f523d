using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A thunderstorm. When it rains, lightning flashes now and then, and thunder follows each time. The storm goes on after the rain until it
/// snows.
/// </summary>
[Saved]
public class WeatherThunderAndLightning : Behaviour
{
    public SpriteRenderer[] lightningSprites = []; // shown during each flash

    // The seconds from one thunder to the next lightning: a random number between x and y. A storm is heavy or light.
    public Vector2 randomTimeUntilThunderHeavy = new(5, 15);
    public Vector2 randomTimeUntilThunderLight = new(15, 60);

    public float delayForThunder = 0.5f; // seconds after the last flash
    public float timeOfLightning = 0.05f; // seconds of each flash, and of the pause after it
    public AudioClip[] thunderSounds = null!; // one is chosen by chance: the first one follows a single flash, the second one two flashes …
    public ActionAudioControl audioControl = null!; // plays the thunder

    private Vector2 _pauseSeconds; // one of the two ranges above
    private Routine? _storm; // the one that StopLightning ends, which may have ended; null if there has been none at this visit
    private EnvironmentManager? _environmentManager;

    protected override void WhenCreated()
    {
        ShowLightning(false); // the room may have been saved during a flash
        _environmentManager = ManagerRunner.Find<EnvironmentManager>();
        if (_environmentManager == null) Log.Warning("No Environment manager found!", this);
        _environmentManager?.OnWeatherChanged += Environment_OnWeatherChanged;
    }

    protected override void WhenDestroyed() => _environmentManager?.OnWeatherChanged -= Environment_OnWeatherChanged;

    /// <summary>Starts a storm, which is heavy or light by chance.</summary>
    public void OnRainStart()
    {
        bool isHeavy = Chance.Range(0, 2) == 0;
        _pauseSeconds = isHeavy ? randomTimeUntilThunderHeavy : randomTimeUntilThunderLight;
        StartLightningCoroutine();
    }

    /// <summary>Ends a storm. This is called when it begins to snow, and not when the rain stops.</summary>
    public void OnRainStop() => StopLightning();

    /// <summary>Starts a storm if there has been none at this visit. A storm that has ended is not started again.</summary>
    public void StartLightning()
    {
        if (_storm is null) OnRainStart();
    }

    /// <summary>
    /// Starts a storm. If it rains for the second time without snow in between, the first storm is still going on. Then both do.
    /// </summary>
    public void StartLightningCoroutine()
    {
        Routine? storm = null;
        storm = StartRoutine(IE_Storm(afterThunder: () => _storm = storm));
        _storm = storm;
    }

    /// <summary>Ends a storm. Of several storms, this is the one that has begun or thundered last, and the others go on.</summary>
    public void StopLightning()
    {
        StopRoutine(_storm);
        ShowLightning(false);
    }

    private void Environment_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        if (state == WeatherState.rain) OnRainStart();
        else if (state == WeatherState.snow) OnRainStop();
    }

    private IEnumerator IE_Storm(Action afterThunder)
    {
        if (thunderSounds is not { Length: > 0 } || audioControl == null)
        {
            Log.Error($"{Name}: a storm needs 'thunderSounds' and an 'audioControl'.", this);
            yield break;
        }

        var pause = new VaryingWait();
        while (true)
        {
            yield return pause.Seconds(Chance.Range(_pauseSeconds.X, _pauseSeconds.Y));

            int sound = Chance.Range(0, thunderSounds.Length);
            audioControl.SetAudioClip(thunderSounds[sound]);
            int flashes = sound + 1;
            for (int flash = 0; flash < flashes; flash++)
            {
                ShowLightning(true);
                yield return Wait.Seconds(timeOfLightning);
                ShowLightning(false);
                yield return Wait.Seconds(timeOfLightning);
            }
            yield return Wait.Seconds(delayForThunder);
            audioControl.Execute();
            afterThunder();
        }
    }

    private void ShowLightning(bool isShown)
    {
        foreach (SpriteRenderer? sprite in lightningSprites ?? []) sprite.OrNone()?.IsEnabled = isShown;
    }
}
