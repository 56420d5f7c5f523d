namespace Framework.Extensions;

/// <summary>A fruit in the phone's slicing game, or a bomb, which the child must not slice.</summary>
[Saved]
public class PhoneFruitNinjaItem : Behaviour
{
    private const float OUT_OF_SIGHT_DEPTH = 1; // units below the height at which items start

    // The force that throws the item up is a random one between these two.
    public float minYForce = 55;
    public float maxYForce = 70;

    public int scoreValue = 1; // the points for slicing the fruit; 0 for a bomb
    public AudioClip? sliceItemSound;
    public ParticleSystemEntity[] sliceParticleSystemEntitys = []; // juice and halves, or smoke

    private PhoneFruitNinja? _game;

    /// <summary>The template of which the item is a copy.</summary>
    internal GameObject? Template { get; set; }

    internal bool IsBomb => scoreValue == 0;

    protected override void Start()
    {
        _game = GetComponentAbove<PhoneFruitNinja>();
        _game?.OnPlayingGame += HandlePlayingGame;
    }

    protected override void WhenDestroyed() => _game?.OnPlayingGame -= HandlePlayingGame;

    /// <summary>Gives the item back to the game once it has fallen out of sight. This is called in each frame of a round.</summary>
    public void HandlePlayingGame()
    {
        PhoneFruitNinja game = _game!;
        bool isOutOfSight = Transform.LocalY < game.itemsYLocalPosition - OUT_OF_SIGHT_DEPTH;
        if (isOutOfSight && game.instantiatedItems.Contains(GameObject)) game.PutAside(this);
    }

    public void SliceItem()
    {
        if (_game is not { } game) return;

        // The item is destroyed at once. So its effects move to the game, and the sound comes from the first of them. An item without
        // effects makes no sound.
        foreach (ParticleSystemEntity effect in sliceParticleSystemEntitys)
        {
            effect.GeneratedParticleSystem.Transform.SetParent(game.gameTransform);
            effect.Play();
        }
        if (sliceParticleSystemEntitys.Length > 0)
        {
            Transform source = sliceParticleSystemEntitys[0].GeneratedParticleSystem.Transform;
            SoundManager.GetSoundManager()?.Play(sliceItemSound, target: source);
        }
        game.RemoveItemFromInstantiatedItems(this);
        game.CalculateItemScore(this);
        Destroy(GameObject);
    }
}
