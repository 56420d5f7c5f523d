using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A plate on which the food becomes another one when a fairy has hovered over it for a while.</summary>
[Saved]
public class CorvelleSecondFoodChanger : Prop
{
    private const float FAIRY_TAKES = 4; // seconds

    public Socket fairyHoveringArea = null!;
    public Socket foodPlace = null!;
    public HoldingSimpleSpawner holdingSimpleSpawner = null!;
    public ParticleSystemEntity? particleEntity;

    protected override void Start()
    {
        WhenOffered(fairyHoveringArea, FairyHoveringArea_onEnteringOverSocket);
        WhenOfferEnds(fairyHoveringArea, FairyHoveringArea_onExitingFromSocket);
    }

    public void SpawnItem()
    {
        if (foodPlace.GetComponentBelow<Draggable>() is not { } food) return;
        food.UseUp(scaleDown: true);
        holdingSimpleSpawner.SpawnItem();
    }

    private void FairyHoveringArea_onEnteringOverSocket(SocketHandlerBase fairy)
    {
        CancelCalls();
        CallLater(nameof(SpawnItem), FAIRY_TAKES);
    }

    // Let go there, she goes on hovering by herself.
    private void FairyHoveringArea_onExitingFromSocket(SocketHandlerBase fairy)
    {
        if (fairyHoveringArea.zone?.zoneCollider.Bounds.Contains(fairy.Transform.PositionXY) != true) CancelCalls();
    }
}
