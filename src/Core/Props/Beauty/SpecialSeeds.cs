using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Magic in food, in a drink or in a wand. A person who gets it flies, is tiny or has another colour for a while. Saves contain the name of
/// this class, so it can't be changed to Magic.
/// </summary>
/// <remarks>
/// The component has two uses. On a thing, it waits until a person gets the magic. Then it adds a second component of this type to the
/// picture of that person. The second one casts a <see cref="Spell"/> on them, and removes itself when that ends.
/// </remarks>
[Saved]
public sealed class SpecialSeeds : Prop
{
    private const string GAME_WITHOUT_MAGIC = "Corvelle1"; // the name of one game of the family

    public SpecialEffects effect;
    public Color tintColor; // the new colour of the skin, for tinting
    public Transform? target; // on food: the mouth to which it was held last; on a person: that person

    private Spell? _spell; // that this component has cast on a person; null on a thing
    private Routine? _running; // the steps of the spell

    public enum SpecialEffects { none, floating, minimizing, tinting }

    protected override void Start()
    {
        if (GetComponent<LiquidItem>() is { } drink)
        {
            drink.OnDrunk += AddEffectToCharacter;
            WhenGone(() => drink.OnDrunk -= AddEffectToCharacter);
        }
        else if (GetComponent<FoodItem>() is { } food)
        {
            food.OnSendConsumingTarget += RememberMouth;
            food.OnConsumed += AddEffectToEater;
            WhenGone(() =>
            {
                food.OnSendConsumingTarget -= RememberMouth;
                food.OnConsumed -= AddEffectToEater;
            });
        }
        else if (GetComponent<DraggableSocketHandler>() is { } wand)
        {
            WhenPutAway(wand, EnchantHolder);
        }
        else if (_spell is null)
        {
            Destroy(this); // it was saved with an enchanted person, and would keep them from all other magic
        }
    }

    // A person who is put away is switched off. That stops the routine, which would have ended the spell.
    protected override void WhenDisabled()
    {
        if (_spell is null) return;
        Undo();
        Destroy(this);
    }

    /// <summary>Enchants the person who has eaten the magic or holds it, unless they are enchanted already.</summary>
    /// <param name="eatenAt">Any part of that person, such as the mouth or a hand.</param>
    public void AddEffectToCharacter(Transform eatenAt)
    {
        bool hasMagic = ManagerRunner.Find<SaveManager>()?.GameName != GAME_WITHOUT_MAGIC;
        GetComponent<ActionAudioControl>()?.IsEnabled = hasMagic; // this is the sound of the magic
        if (!hasMagic) return;

        // If a pet has eaten the magic, nothing happens to the person who holds the pet.
        if (eatenAt.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>() is not { } eater) return;

        GameObject picture = eater.Transform.GetChild(0).GameObject; // effects are put on the picture of a person
        bool isEnchanted = picture.GetComponent<SpecialSeeds>() is not null;
        if (isEnchanted) return;
        SpecialSeeds magic = picture.AddComponent<SpecialSeeds>();
        magic.effect = effect;
        magic.tintColor = tintColor;
        magic.target = eater.Transform;
        magic.StartEffect();
    }

    public void SetTintColor(Color color) => tintColor = color;

    /// <summary>Casts the spell on the target, unless they are hidden, or in a seat, a bed or another socket.</summary>
    public void StartEffect()
    {
        CharacterController person = target!.GetRequiredComponent<CharacterController>();
        bool isInSocket = GetComponentAbove<Socket>(includeInactive: true) is not null;
        bool canBeEnchanted = GameObject.IsActiveInHierarchy && !isInSocket;
        _spell = canBeEnchanted ? CreateSpell(person) : null;
        if (_spell is null)
        {
            DestroyNow(this);
            return;
        }

        BeforeSave(ResetEffects);
        WhenStripOpens(ResetEffects);
        BeforeFetching(fetched =>
        {
            if (fetched == person) ResetEffects();
        });
        _running = StartRoutine(IE_Run(_spell));
    }

    /// <summary>Ends the spell at once.</summary>
    public void ResetEffects()
    {
        StopRoutine(_running);
        Undo();
        DestroyNow(this); // a save may follow in this frame, and must not contain this component
    }

    private Spell? CreateSpell(CharacterController person) => effect switch
    {
        SpecialEffects.floating => new FloatingSpell(person),
        SpecialEffects.minimizing => new ShrinkingSpell(person),
        SpecialEffects.tinting => new TintingSpell(person, tintColor),
        _ => null,
    };

    private IEnumerator IE_Run(Spell spell)
    {
        yield return spell.IE_Run();
        Undo();
        Destroy(this);
    }

    private void Undo()
    {
        Spell? spell = _spell;
        _spell = null;
        if (target != null) spell?.Undo();
    }

    /// <summary>
    /// Enchants a person when the child gives them the wand. If the wand only returns to their hand after it was used on another person,
    /// nothing happens.
    /// </summary>
    private void EnchantHolder(Socket hand)
    {
        bool isHand = hand.HasTag(SocketTagValues.Hands);
        if (isHand && GetComponent<Draggable>() is { IsGiven: true }) AddEffectToCharacter(hand.Transform);
    }

    private void RememberMouth(Transform mouth) => target = mouth;

    private void AddEffectToEater()
    {
        if (target != null) AddEffectToCharacter(target);
    }
}
