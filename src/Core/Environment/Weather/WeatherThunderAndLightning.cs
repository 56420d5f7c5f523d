using Framework.Actions;

namespace Framework.Extensions;

/// <summary>While it rains, lightning flashes now and then and thunder follows; the snow ends the storm.</summary>
[Saved]
public class WeatherThunderAndLightning : Behaviour
{
    public SpriteRenderer[] lightningSprites = []; // switched on for each flash
    public Vector2 randomTimeUntilThunderHeavy = new(5, 15); // seconds, from and to
    public Vector2 randomTimeUntilThunderLight = new(15, 60);
    public float delayForThunder = 0.5f;
    public float timeOfLightning = 0.05f; // of a flash, and of the dark after it
    public AudioClip[] thunderSounds = null!; // the first follows one flash, the second two, and so on
    public ActionAudioControl audioControl = null!;

    private Vector2 randomTimeUntilThunder;
    private Routine? _loop;
    private EnvironmentManager? _environmentManager;

    protected override void WhenCreated()
    {
        ShowLightning(false); // the room may have been saved during a flash
        _environmentManager = ManagerRunner.Find<EnvironmentManager>();
        if (_environmentManager == null) Log.Warning("No Environment manager found!", this);
        _environmentManager?.OnWeatherChanged += Environment_OnWeatherChanged;
    }

    protected override void WhenDestroyed() => _environmentManager?.OnWeatherChanged -= Environment_OnWeatherChanged;

    /// <summary>Begins a storm, heavy or light by chance.</summary>
    public void OnRainStart()
    {
        randomTimeUntilThunder = Chance.Range(0, 2) == 0 ? randomTimeUntilThunderHeavy : randomTimeUntilThunderLight;
        StartLightningCoroutine();
    }

    public void OnRainStop() => StopLightning();

    /// <summary>Begins a storm unless there ever was one.</summary>
    public void StartLightning()
    {
        if (_loop is null) OnRainStart();
    }

    public void StartLightningCoroutine()
    {
        Routine? storm = null;
        _loop = storm = StartRoutine(IE_Storm(afterClap: () => _loop = storm)); // of two, a stop ends the last that was heard
    }

    public void StopLightning()
    {
        StopRoutine(_loop);
        ShowLightning(false);
    }

    private void Environment_OnWeatherChanged(WeatherState state, bool onRoomLoad)
    {
        if (state == WeatherState.rain) OnRainStart();
        else if (state == WeatherState.snow) OnRainStop();
    }

    private IEnumerator IE_Storm(Action afterClap)
    {
        if (thunderSounds is not { Length: > 0 } claps || audioControl == null)
        {
            Log.Error($"{Name}: a storm needs 'thunderSounds' and an 'audioControl'.", this);
            yield break;
        }

        var calm = new VaryingWait();
        while (true)
        {
            yield return calm.Seconds(Chance.Range(randomTimeUntilThunder.X, randomTimeUntilThunder.Y));

            int clap = Chance.Range(0, claps.Length);
            audioControl.SetAudioClip(claps[clap]);
            for (int flash = 0; flash <= clap; flash++)
            {
                ShowLightning(true);
                yield return Wait.Seconds(timeOfLightning);
                ShowLightning(false);
                yield return Wait.Seconds(timeOfLightning);
            }
            yield return Wait.Seconds(delayForThunder);
            audioControl.Execute();
            afterClap();
        }
    }

    private void ShowLightning(bool isShown)
    {
        foreach (SpriteRenderer? sprite in lightningSprites ?? []) sprite.OrNone()?.IsEnabled = isShown;
    }
}
