using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Magic in something to eat or drink, or in a wand: who gets it flies, is tiny, or has another colour for a while.</summary>
/// <remarks>The thing's own puts another one on the eater, which undoes whatever it did before it goes.</remarks>
[Saved]
public sealed partial class SpecialSeeds : Prop
{
    private const string GAME_WITHOUT_MAGIC = "Corvelle1";

    public SpecialEffects effect;
    public Color tintColor;
    public Transform? target; // of food: the mouth that it was last held to; otherwise the eater

    public enum SpecialEffects { none, floating, minimizing, tinting }

    protected override void Start()
    {
        if (GetComponent<LiquidItem>() is { } drink)
        {
            drink.OnDrunk += AddEffectToCharacter;
            WhenGone(() => drink.OnDrunk -= AddEffectToCharacter);
            return;
        }
        if (GetComponent<FoodItem>() is not { } food)
        {
            if (GetComponent<DraggableSocketHandler>() is { } wand) WhenPutAway(wand, EnchantHolder);
            else if (_undo is null) Destroy(this); // it came from a file, and would keep its wearer from other magic
            return;
        }
        food.OnSendConsumingTarget += RememberMouth;
        food.OnConsumed += Food_OnConsumed;
        WhenGone(() =>
        {
            food.OnSendConsumingTarget -= RememberMouth;
            food.OnConsumed -= Food_OnConsumed;
        });
    }

    /// <summary>For whoever has eaten it there; one effect at a time.</summary>
    public void AddEffectToCharacter(Transform eatenAt)
    {
        bool isMagic = ManagerRunner.Find<SaveManager>()?.GameName != GAME_WITHOUT_MAGIC;
        GetComponent<ActionAudioControl>()?.IsEnabled = isMagic;
        // Not whoever holds the pet that has eaten it.
        if (!isMagic || eatenAt.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>() is not { } eater) return;

        GameObject picture = eater.Transform.GetChild(0).GameObject;
        if (picture.GetComponent<SpecialSeeds>() is not null) return;
        SpecialSeeds magic = picture.AddComponent<SpecialSeeds>();
        magic.effect = effect;
        magic.tintColor = tintColor;
        magic.target = eater.Transform;
        magic.StartEffect();
    }

    public void SetTintColor(Color color) => tintColor = color;

    // A child has given it to them, and has not just laid it back there after using it on somebody else.
    private void EnchantHolder(Socket hand)
    {
        if (hand.HasTag(SocketTagValues.Hands) && GetComponent<Draggable>() is { IsGiven: true }) AddEffectToCharacter(hand.Transform);
    }

    private void RememberMouth(Transform mouth) => target = mouth;

    private void Food_OnConsumed()
    {
        if (target != null) AddEffectToCharacter(target);
    }
}
