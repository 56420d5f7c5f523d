namespace Framework.Extensions;

/// <summary>Fruit flies up, and a finger slices it. A bomb ends the game.</summary>
[Saved]
public class PhoneFruitNinja : PhoneMiniGameBase
{
    private const int SPAWN_CHANCE = 30; // in a hundred
    private const float FIRST_SPAWN_AFTER = 1; // seconds
    private const float BOMB_ENDS_GAME_AFTER = 0.5f; // seconds
    private const float TORQUE = 1.5f;
    private const float SIDEWAYS_FORCE = 8;

    // Looped.
    public AudioClip? timeRunningOutSound;
    public AudioClip? lastSecondsSound;
    // Seconds left.
    public int timeRunningOutTriggerTime;
    public int lastSecondsTriggerTime;
    public GameObject[] itemsToInstantiate = [];
    public Vector2 itemssXOffsetLimits = new(-6, 6);
    public float itemsYLocalPosition;
    public Vector2 randomInstantiateFrequency = new(0.2f, 0.3f); // seconds
    public List<GameObject> instantiatedItems = [];

    // What fell down unsliced rests out of sight and flies again, so that a game which nobody touches leaves no garbage.
    private readonly List<PhoneFruitNinjaItem> _fallen = [];
    private AudioController? _timeRunningOut;
    private AudioController? _lastSeconds;

    protected override void Start()
    {
        base.Start();
        _timeRunningOut = AllocateAudioController(timeRunningOutSound, loop: true);
        _lastSeconds = AllocateAudioController(lastSecondsSound, loop: true);
        OnPlayingGame += PlayingGame;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnPlayingGame -= PlayingGame;
    }

    public override void Execute(int gameId)
    {
        base.Execute(gameId);
        foreach (GameObject item in itemsToInstantiate) PreparePictures(item);
    }

    public override void StartGame()
    {
        base.StartGame();
        float interval = Chance.Range(randomInstantiateFrequency.X, randomInstantiateFrequency.Y);
        CancelCalls();
        CallRepeatedly(nameof(Spawn), FIRST_SPAWN_AFTER, interval);
    }

    public override void StopGame()
    {
        base.StopGame();
        CancelCalls(nameof(StopGame)); // that of a bomb, which would end the next game
        GameLost();
    }

    /// <summary>Hurls an item up, towards the middle; often none.</summary>
    public void Spawn()
    {
        if (itemsToInstantiate.Length == 0)
        {
            Log.Warning("There are no items to instantiate", this);
            return;
        }
        if (Chance.Range(0, 100) >= SPAWN_CHANCE) return;

        GameObject template = itemsToInstantiate[Chance.Range(0, itemsToInstantiate.Length)];
        PhoneFruitNinjaItem item = TakeFallen(template) ?? Make(template);
        float x = Chance.Range(itemssXOffsetLimits.X, itemssXOffsetLimits.Y);
        item.Transform.LocalPosition = new Vector3(x, itemsYLocalPosition, 0);
        instantiatedItems.Add(item.GameObject);

        Rigidbody2D body = item.GameObject.GetRequiredComponent<Rigidbody2D>();
        body.AddTorque(TORQUE);
        body.AddForce(new Vector2(x > 0 ? -SIDEWAYS_FORCE : SIDEWAYS_FORCE, Chance.Range(item.minYForce, item.maxYForce)));
    }

    public void CalculateItemScore(PhoneFruitNinjaItem item)
    {
        if (item.scoreValue != 0)
        {
            Score += item.scoreValue;
            return;
        }
        GameLost();
        CallLater(nameof(StopGame), BOMB_ENDS_GAME_AFTER);
    }

    /// <summary>Several fruits in one stroke count more than one after another.</summary>
    public void CalculateComboBonusScore(List<PhoneFruitNinjaItem> items)
    {
        if (items.Count < 2) return;
        bool isClean = items.TrueForAll(static item => item.scoreValue > 0);
        Score += isClean ? items.Count * (items.Count - 1) : 0;
    }

    public void RemoveItemFromInstantiatedItems(PhoneFruitNinjaItem item) => instantiatedItems.Remove(item.GameObject);

    public void GameLost()
    {
        StopAudioController(_timeRunningOut);
        StopAudioController(_lastSeconds);
        CancelCalls(nameof(Spawn));
        DestroyInstantiatedItems();
    }

    public void DestroyInstantiatedItems()
    {
        foreach (GameObject item in instantiatedItems) Destroy(item);
        instantiatedItems.Clear();
    }

    /// <summary>It has dropped out of sight.</summary>
    internal void PutAside(PhoneFruitNinjaItem item)
    {
        RemoveItemFromInstantiatedItems(item);
        item.GameObject.GetRequiredComponent<Rigidbody2D>().Sleep();
        _fallen.Add(item);
    }

    private PhoneFruitNinjaItem Make(GameObject template)
    {
        PhoneFruitNinjaItem item = Clone(template, gameTransform).GetRequiredComponent<PhoneFruitNinjaItem>();
        item.Template = template;
        return item;
    }

    private PhoneFruitNinjaItem? TakeFallen(GameObject template)
    {
        for (int i = 0; i < _fallen.Count; i++)
        {
            if (_fallen[i] is not { } item || item.Template != template) continue;
            _fallen.RemoveAt(i);
            return item;
        }
        return null;
    }

    private void PlayingGame()
    {
        if (_lastSeconds is { IsPlaying: true }) return;
        if (timeLeft < timeRunningOutTriggerTime && _timeRunningOut is { IsPlaying: false })
        {
            PlayAudioController(_timeRunningOut);
        }
        else if (timeLeft < lastSecondsTriggerTime && _lastSeconds is not null)
        {
            StopAudioController(_timeRunningOut);
            PlayAudioController(_lastSeconds);
        }
    }
}
