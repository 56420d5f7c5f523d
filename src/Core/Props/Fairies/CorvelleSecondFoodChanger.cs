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
    public ParticleSystemEntity? particleEntity; // not used, but part of the save format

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
        CancelCalls(nameof(SpawnItem));
        CallLater(nameof(SpawnItem), SPELL_SECONDS);
    }

    /// <summary>
    /// Breaks the spell if the fairy is no longer above the plate. If a finger has let go of her there, she goes on hovering.
    /// </summary>
    private void BreakSpellIfGone(SocketHandlerBase fairy)
    {
        bool isStillThere = fairyHoveringArea.zone?.zoneCollider.Bounds.Contains(fairy.Transform.PositionXY) == true;
        if (!isStillThere) CancelCalls(nameof(SpawnItem));
    }
}
