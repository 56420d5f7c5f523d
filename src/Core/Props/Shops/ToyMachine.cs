using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A globe full of balls. A turn of its crank gives the toy on show, or something sweet if there is none. Then it has nothing
/// more to give until tomorrow.
/// </summary>
[Saved]
public class ToyMachine : Prop
{
    private const string KEY_TOYSPAWNER_TIMER = "toyspawnertimer"; // when one of these machines gave last
    private const float OUT_OF_VIEW = 100; // units up

    public SocketCustomDisplay toySpawner = null!; // shows the toy that is next
    public SimpleSpawner candySpawner = null!;
    public Clickable triggerButton = null!; // the crank
    // The lamps: it can give, it has given.
    public SpriteRenderer? greenSr;
    public SpriteRenderer? redSr;
    public Transform? balls; // their parent
    public AudioClip? spawnSound;
    public AudioClip? cantSpawnSound;

    private Socket? spawnerSocket;
    private bool toySpawnerActive;
    private bool canSpawn;
    private string? _gaveOn; // the day for which it rests
    private Tween? _turn;

    protected override void Start()
    {
        spawnerSocket = toySpawner.socket;
        string lastDay = Preferences.GetText(KEY_TOYSPAWNER_TIMER);
        if (IsOver(lastDay)) WakeUp();
        else RestFor(lastDay);
        WhenTapped(triggerButton, TurnCrank);
        BeforeSave(ComeToRest);
        toySpawner.OnItemReceived += ShowNextToy;
        toySpawner.OnItemGenerated += ShowNextToy;
        WhenGone(() =>
        {
            toySpawner.OnItemReceived -= ShowNextToy;
            toySpawner.OnItemGenerated -= ShowNextToy;
        });
    }

    protected override void WhenPaused(bool isPaused) => WakeUpIfItIsTomorrow();

    public void SetCanSpawn(bool canSpawn) => this.canSpawn = canSpawn;

    // A day that cannot be read was written in another language.
    private static bool IsOver(string day) => GiftCalendar.DaysSince(day) is null or > 0;

    private void TurnCrank()
    {
        WakeUpIfItIsTomorrow();
        if (canSpawn) Give();
        else Turn(cantSpawnSound, degrees: 30, seconds: 0.2f);
    }

    private void Give()
    {
        ChooseSpawner();
        Turn(spawnSound, degrees: 90, seconds: 0.4f);
        if (!toySpawnerActive || toySpawner.Spawn() == null) candySpawner.SpawnItem();
        foreach (Transform ball in balls.OrNone()?.Children ?? []) ball.ShakeRotation(90, seconds: 0.5f);
        RestFor(GiftCalendar.TodayAsText);
    }

    // The room was open all night.
    private void WakeUpIfItIsTomorrow()
    {
        if (_gaveOn is { } day && IsOver(day)) WakeUp();
    }

    private void WakeUp()
    {
        _gaveOn = null;
        ShowWhetherItGives(true);
        ChooseSpawner();
    }

    private void RestFor(string day)
    {
        _gaveOn = day;
        ShowWhetherItGives(false);
    }

    private void ShowWhetherItGives(bool gives)
    {
        canSpawn = gives;
        greenSr.OrNone()?.IsEnabled = gives;
        redSr.OrNone()?.IsEnabled = !gives;
    }

    private void ChooseSpawner()
    {
        toySpawnerActive = spawnerSocket is { Count: > 0 };
        (Transform here, Transform away) = toySpawnerActive
            ? (toySpawner.Transform, candySpawner.Transform) : (candySpawner.Transform, toySpawner.Transform);
        here.LocalPosition = Vector3.Zero;
        away.LocalPosition = new Vector3(0, OUT_OF_VIEW, 0);
    }

    // The spawner goes by their number only, and what has grown back comes out before the others.
    private void ShowNextToy()
    {
        if (spawnerSocket is not { Count: > 0 } || toySpawner.GetComponent<ActionSpriteAnimator>() is not { } look) return;
        Sprite? next = spawnerSocket.Elements[^1].GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite;
        if (Array.IndexOf(look.sprites, next) is >= 0 and int picture) look.Display(picture, 0);
    }

    private void Turn(AudioClip? sound, float degrees, float seconds)
    {
        SoundManager.GetSoundManager()?.Play(sound, is3D: true, target: Transform);
        Transform crank = triggerButton.Transform;
        _turn?.Kill(complete: true);
        _turn = crank.TweenLocalRotation(-degrees, seconds).Then(crank.TweenLocalRotation(0, seconds));
    }

    // The day is written down with the room that has the toy in it: a crash takes both back.
    private void ComeToRest()
    {
        _turn?.Kill(complete: true);
        foreach (Transform ball in balls.OrNone()?.Children ?? []) ball.KillTweens(complete: true);
        if (_gaveOn is not null) Preferences.SetText(KEY_TOYSPAWNER_TIMER, _gaveOn);
    }
}
