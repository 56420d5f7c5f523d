using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A glass globe full of balls, which gives one prize a day. A turn of its crank lets out the toy on show, or something sweet if there is
/// no toy left. Then a red lamp is lit, and the crank gives nothing more until tomorrow.
/// </summary>
[Saved]
public class ToyMachine : Prop
{
    // The preference that stores the day on which any such machine gave its last prize. All machines share it.
    private const string KEY_TOYSPAWNER_TIMER = "toyspawnertimer";
    private const float OUT_OF_VIEW_Y = 100; // units

    public SocketCustomDisplay toySpawner = null!; // holds the toys, and shows the next one
    public SimpleSpawner candySpawner = null!;
    public Clickable triggerButton = null!; // the crank
    public SpriteRenderer? greenSr; // the lamp that is lit while the machine has a prize to give
    public SpriteRenderer? redSr; // the lamp that is lit when it has given its prize
    public Transform? balls; // the parent of the balls in the globe
    public AudioClip? spawnSound;
    public AudioClip? cantSpawnSound;

    private Socket? _toys;
    private bool _givesToy; // rather than a sweet
    private bool _canGive; // whether the next turn of the crank gives a prize
    private string? _dayOfLastPrize; // null if that day is over, so that the machine has a prize to give
    private Tween? _crankTurn;

    protected override void Start()
    {
        _toys = toySpawner.socket;
        string lastDay = Preferences.GetText(KEY_TOYSPAWNER_TIMER);
        if (IsOver(lastDay)) OfferPrize();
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

    /// <summary>Offers a prize if the game was in the background until another day.</summary>
    protected override void WhenPaused(bool isPaused) => OfferPrizeIfNewDay();

    /// <summary>Sets whether the next turn of the crank gives a prize. The lamps stay as they are.</summary>
    public void SetCanSpawn(bool canSpawn) => _canGive = canSpawn;

    /// <summary>Returns whether a stored day lies in the past. So does a day that can't be read, such as one in another language.</summary>
    private static bool IsOver(string day) => GiftCalendar.DaysSince(day) is null or > 0;

    private void TurnCrank()
    {
        OfferPrizeIfNewDay();
        if (_canGive) GivePrize();
        else AnimateCrank(cantSpawnSound, degrees: 30, seconds: 0.2f);
    }

    private void GivePrize()
    {
        ChooseSpawner(); // once more, because toys may have come or gone since the prize was offered
        AnimateCrank(spawnSound, degrees: 90, seconds: 0.4f);
        bool hasGivenToy = _givesToy && toySpawner.Spawn() != null;
        if (!hasGivenToy) candySpawner.SpawnItem();
        foreach (Transform ball in balls.OrNone()?.Children ?? []) ball.ShakeRotation(90, seconds: 0.5f);
        RestFor(GiftCalendar.TodayAsText);
    }

    /// <summary>Offers a prize if the child has stayed in the room until the next day.</summary>
    private void OfferPrizeIfNewDay()
    {
        if (_dayOfLastPrize is { } day && IsOver(day)) OfferPrize();
    }

    private void OfferPrize()
    {
        _dayOfLastPrize = null;
        SetCanGive(true);
        ChooseSpawner();
    }

    private void RestFor(string day)
    {
        _dayOfLastPrize = day;
        SetCanGive(false);
    }

    private void SetCanGive(bool canGive)
    {
        SetCanSpawn(canGive);
        greenSr.OrNone()?.IsEnabled = canGive;
        redSr.OrNone()?.IsEnabled = !canGive;
    }

    /// <summary>Moves the spawner of the next prize into the globe, and the other one out of view.</summary>
    private void ChooseSpawner()
    {
        _givesToy = _toys is { Count: > 0 };
        Transform chosen = _givesToy ? toySpawner.Transform : candySpawner.Transform;
        Transform other = _givesToy ? candySpawner.Transform : toySpawner.Transform;
        chosen.LocalPosition = Vector3.Zero;
        other.LocalPosition = new Vector3(0, OUT_OF_VIEW_Y, 0);
    }

    /// <summary>
    /// Shows the toy that is given next. The spawner itself chooses a picture by the number of toys that are left. That is wrong once a toy
    /// was thrown away and has come back, because that one is given before the others.
    /// </summary>
    private void ShowNextToy()
    {
        if (_toys is not { Count: > 0 } || toySpawner.GetComponent<ActionSpriteAnimator>() is not { } display) return;
        Sprite? nextToy = _toys.Elements[^1].GetComponentBelow<SpriteRenderer>(includeInactive: true)?.Sprite;
        int index = Array.IndexOf(display.sprites, nextToy);
        if (index >= 0) display.Display(index, newDirection: 0);
    }

    /// <summary>Turns the crank by an angle, and back.</summary>
    /// <param name="seconds">How long each of the two turns takes.</param>
    private void AnimateCrank(AudioClip? sound, float degrees, float seconds)
    {
        SoundManager.GetSoundManager()?.Play(sound, is3D: true, target: Transform);
        Transform crank = triggerButton.Transform;
        _crankTurn?.Kill(complete: true);
        _crankTurn = crank.TweenLocalRotation(-degrees, seconds).Then(crank.TweenLocalRotation(0, seconds));
    }

    private void ComeToRest()
    {
        _crankTurn?.Kill(complete: true);
        foreach (Transform ball in balls.OrNone()?.Children ?? []) ball.KillTweens(complete: true);

        // The day is stored only now, together with the room and its toys. If the game crashes before, the prize is back in the machine,
        // and the child can get it again on the same day.
        if (_dayOfLastPrize is not null) Preferences.SetText(KEY_TOYSPAWNER_TIMER, _dayOfLastPrize);
    }
}
