namespace Framework.Extensions;

/// <summary>A fruit to slice, or a bomb not to slice.</summary>
[Saved]
public class PhoneFruitNinjaItem : Behaviour
{
    private const float OUT_OF_SIGHT = 1; // units below where it came from

    public float minYForce = 55;
    public float maxYForce = 70;
    public int scoreValue = 1; // none: a bomb
    public AudioClip? sliceItemSound;
    public ParticleSystemEntity[] sliceParticleSystemEntitys = [];

    private PhoneFruitNinja? _phoneFruitNinja;

    /// <summary>What it is a copy of.</summary>
    internal GameObject? Template { get; set; }

    protected override void Start()
    {
        _phoneFruitNinja = GetComponentAbove<PhoneFruitNinja>();
        _phoneFruitNinja?.OnPlayingGame += HandlePlayingGame;
    }

    protected override void WhenDestroyed() => _phoneFruitNinja?.OnPlayingGame -= HandlePlayingGame;

    public void HandlePlayingGame()
    {
        PhoneFruitNinja game = _phoneFruitNinja!;
        if (Transform.LocalY < game.itemsYLocalPosition - OUT_OF_SIGHT && game.instantiatedItems.Contains(GameObject))
            game.PutAside(this);
    }

    public void SliceItem()
    {
        if (_phoneFruitNinja is not { } game) return;
        foreach (ParticleSystemEntity effect in sliceParticleSystemEntitys)
        {
            effect.GeneratedParticleSystem.Transform.SetParent(game.gameTransform); // it outlives the item
            effect.Play();
        }
        if (sliceParticleSystemEntitys.Length > 0)
            SoundManager.GetSoundManager()?.Play(sliceItemSound, target: sliceParticleSystemEntitys[0].GeneratedParticleSystem.Transform);
        game.RemoveItemFromInstantiatedItems(this);
        game.CalculateItemScore(this);
        Destroy(GameObject);
    }
}
