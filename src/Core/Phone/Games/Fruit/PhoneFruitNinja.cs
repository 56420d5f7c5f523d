namespace Framework.Extensions;

/// <summary>
/// A game on the toy phone in which fruit is thrown up from behind a table, and a finger slices it. Slicing a bomb ends the game.
/// </summary>
[Saved]
public class PhoneFruitNinja : PhoneMiniGameBase
{
    private const int THROW_PERCENT = 30; // how often a chance of a throw is used
    private const float SECONDS_BEFORE_FIRST_THROW = 1;
    private const float SECONDS_FROM_BOMB_TO_END = 0.5f;

    // How an item is thrown, besides the upward force that it has itself.
    private const float TORQUE = 1.5f; // makes the item spin
    private const float SIDEWAYS_FORCE = 8; // towards the middle

    public AudioClip? timeRunningOutSound; // loops until the next one starts
    public AudioClip? lastSecondsSound; // loops until the end
    public int timeRunningOutTriggerTime; // seconds left when timeRunningOutSound starts
    public int lastSecondsTriggerTime; // seconds left when lastSecondsSound starts
    public GameObject[] itemsToInstantiate = []; // templates of fruit and bombs; one that is listed twice comes twice as often
    public Vector2 itemssXOffsetLimits = new(-6, 6); // units: items start between these two x, by chance
    public float itemsYLocalPosition; // units: the height at which items start, out of sight

    /// <summary>The seconds between two chances of a throw. Each round has a fixed number between x and y.</summary>
    public Vector2 randomInstantiateFrequency = new(0.2f, 0.3f);

    public List<GameObject> instantiatedItems = []; // the items in the air

    // Items that have fallen down unsliced. They wait out of sight and are thrown again, so that a game that nobody touches allocates
    // no memory.
    private readonly List<PhoneFruitNinjaItem> _fallenItems = [];
    private AudioController? _timeRunningOut;
    private AudioController? _lastSeconds;

    protected override void Start()
    {
        base.Start();
        _timeRunningOut = AllocateAudioController(timeRunningOutSound, loop: true);
        _lastSeconds = AllocateAudioController(lastSecondsSound, loop: true);
        OnPlayingGame += UpdateTimeSounds;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnPlayingGame -= UpdateTimeSounds;
    }

    public override void Execute(int gameId)
    {
        base.Execute(gameId);
        foreach (GameObject item in itemsToInstantiate) PreparePictures(item); // they are loaded while the phone grows
    }

    public override void StartGame()
    {
        base.StartGame();
        float interval = Chance.Range(randomInstantiateFrequency.X, randomInstantiateFrequency.Y);
        CancelCalls();
        CallRepeatedly(nameof(Spawn), SECONDS_BEFORE_FIRST_THROW, interval);
    }

    public override void StopGame()
    {
        base.StopGame();
        CancelCalls(nameof(StopGame)); // a bomb may have planned an end that is still to come, and would end the next round
        ClearPlayfield();
    }

    /// <summary>Throws a random item up, towards the middle. Mostly this does nothing, so that the throws come irregularly.</summary>
    public void Spawn()
    {
        if (itemsToInstantiate.Length == 0)
        {
            Log.Warning("There are no items to instantiate", this);
            return;
        }
        if (Chance.Range(0, 100) >= THROW_PERCENT) return;

        GameObject template = itemsToInstantiate[Chance.Range(0, itemsToInstantiate.Length)];
        PhoneFruitNinjaItem item = TakeFallenItem(template) ?? CreateItem(template);
        float x = Chance.Range(itemssXOffsetLimits.X, itemssXOffsetLimits.Y);
        item.Transform.LocalPosition = new Vector3(x, itemsYLocalPosition, 0);
        instantiatedItems.Add(item.GameObject);

        Rigidbody2D body = item.GameObject.GetRequiredComponent<Rigidbody2D>();
        body.AddTorque(TORQUE);
        float towardsMiddle = x > 0 ? -SIDEWAYS_FORCE : SIDEWAYS_FORCE;
        body.AddForce(new Vector2(towardsMiddle, Chance.Range(item.minYForce, item.maxYForce)));
    }

    /// <summary>Adds the points for a sliced fruit, or ends the game in a moment if it was a bomb.</summary>
    public void CalculateItemScore(PhoneFruitNinjaItem item)
    {
        if (item.IsBomb)
        {
            GameLost();
            CallLater(nameof(StopGame), SECONDS_FROM_BOMB_TO_END);
            return;
        }
        Score += item.scoreValue;
    }

    /// <summary>Adds extra points if several fruits were sliced in one stroke: 2 for two, 6 for three, 12 for four.</summary>
    /// <param name="items">All that was sliced in the stroke. If there is a bomb among them, there are no extra points.</param>
    public void CalculateComboBonusScore(List<PhoneFruitNinjaItem> items)
    {
        if (items.Count < 2 || items.Exists(static item => item.IsBomb)) return;
        Score += items.Count * (items.Count - 1);
    }

    public void RemoveItemFromInstantiatedItems(PhoneFruitNinjaItem item) => instantiatedItems.Remove(item.GameObject);

    /// <summary>Clears the playfield because a bomb was sliced. The round itself goes on until <see cref="StopGame"/>.</summary>
    public void GameLost() => ClearPlayfield();

    public void DestroyInstantiatedItems()
    {
        foreach (GameObject item in instantiatedItems) Destroy(item);
        instantiatedItems.Clear();
    }

    /// <summary>Keeps an item that has fallen out of sight for another throw.</summary>
    internal void PutAside(PhoneFruitNinjaItem item)
    {
        RemoveItemFromInstantiatedItems(item);
        item.GameObject.GetRequiredComponent<Rigidbody2D>().Sleep(); // also takes its speed away, before the next throw
        _fallenItems.Add(item);
    }

    /// <summary>Ends the throws and the sounds, and removes all that is in the air.</summary>
    private void ClearPlayfield()
    {
        StopAudioController(_timeRunningOut);
        StopAudioController(_lastSeconds);
        CancelCalls(nameof(Spawn));
        DestroyInstantiatedItems();
    }

    private PhoneFruitNinjaItem CreateItem(GameObject template)
    {
        PhoneFruitNinjaItem item = Clone(template, gameTransform).GetRequiredComponent<PhoneFruitNinjaItem>();
        item.Template = template;
        return item;
    }

    /// <summary>Takes a fallen copy of the template out of the list. Null if there is none.</summary>
    private PhoneFruitNinjaItem? TakeFallenItem(GameObject template)
    {
        for (int i = 0; i < _fallenItems.Count; i++)
        {
            PhoneFruitNinjaItem fallen = _fallenItems[i];
            if (fallen.Template != template) continue;
            _fallenItems.RemoveAt(i);
            return fallen;
        }
        return null;
    }

    /// <summary>Starts the first sound when time is running out, and lets the second one take its place in the last seconds.</summary>
    private void UpdateTimeSounds()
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
