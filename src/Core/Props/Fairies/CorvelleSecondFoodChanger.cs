using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A plate with a place for a fairy above it. When she has hovered there for some seconds, the food on the plate becomes another treat.
/// </summary>
[Saved]
public class CorvelleSecondFoodChanger : Prop
{
    private const float SPELL_SECONDS = 4;

    public Socket fairyHoveringArea = null!; // notices a fairy, but never holds her
    public Socket foodPlace = null!;
    public HoldingSimpleSpawner holdingSimpleSpawner = null!; // makes the new treats
    public ParticleSystemEntity? particleEntity; // only the save format asks for it

    protected override void Start()
    {
        WhenOffered(fairyHoveringArea, _ => StartSpell());
        WhenOfferEnds(fairyHoveringArea, BreakSpellIfGone);
    }

    /// <summary>Replaces the food on the plate by another treat. Without food, nothing happens.</summary>
    public void SpawnItem()
    {
        if (foodPlace.GetComponentBelow<Draggable>() is not { } food) return;
        food.UseUp(scaleDown: true);
        holdingSimpleSpawner.SpawnItem();
    }

    private void StartSpell()
    {
        CancelCalls();
        CallLater(nameof(SpawnItem), SPELL_SECONDS);
    }

    /// <summary>
    /// Breaks the spell if a finger carries the fairy away. If it lets go of her above the plate, she goes on hovering there.
    /// </summary>
    private void BreakSpellIfGone(SocketHandlerBase fairy)
    {
        bool isStillThere = fairyHoveringArea.zone?.zoneCollider.Bounds.Contains(fairy.Transform.PositionXY) == true;
        if (!isStillThere) CancelCalls();
    }
}
