using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A bag of seeds. Held over soil in which nothing grows, it tilts and pours, and a plant grows there. It holds seeds for several plants.
/// </summary>
[Saved]
public class SeedBag : SeedBase
{
    public float pourDuration = 2; // seconds until a plant grows
    public int seedsCount = 5; // how many plants grow from one bag
    public DraggableInteractionsCustomizer interactionsCustomizer = null!; // notices the soil, and tilts the bag
    public bool destroyWhenFinished; // the empty bag vanishes, and comes back full
    public int usedCount; // how many plants have grown from this bag
    public ActionBaseAnimator? animator; // shows how full the bag is, with a picture less for each plant

    private Component? _soil; // the part of the soil over which the bag was held last

    protected override void SetDefaults() => interactionsCustomizer ??= GameObject.GetOrAddComponent<DraggableInteractionsCustomizer>();

    protected override void WhenCreated()
    {
        interactionsCustomizer.OnStart += InteractionCustomizer_OnStart;
        interactionsCustomizer.OnEnd += InteractionCustomizer_OnEnd;
        WhenGone(() =>
        {
            interactionsCustomizer.OnStart -= InteractionCustomizer_OnStart;
            interactionsCustomizer.OnEnd -= InteractionCustomizer_OnEnd;
        });

        draggable = GetComponent<Draggable>();
        if (draggable != null) WhenThrownAway(draggable, Refill);
        else Debug.LogError($"{GetType().Name} no draggable on {Name}", this);
    }

    /// <summary>Sows a plant in the soil below the bag, which has poured long enough.</summary>
    public void ChangeState()
    {
        if (!IsEnabled || !IsFree(_soil)) return; // another finger may have sown something there meanwhile
        animator?.Execute();
        seedPlant = FindPlant(_soil);
        SetupPlant();
        seedPlant = null; // a bag may be carried to another room, whose save file must not refer to this plant
        interactionsCustomizer.RevertModules(); // the bag stops tilting, as if it had left the soil: this calls InteractionCustomizer_OnEnd

        usedCount++;
        bool isEmpty = usedCount == seedsCount;
        if (isEmpty && destroyWhenFinished) draggable?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
    }

    /// <summary>Begins to pour over soil. If nothing can grow there, or if the bag is empty, it stops tilting at once.</summary>
    /// <param name="target">A part of the soil.</param>
    protected virtual void InteractionCustomizer_OnStart(Component? target)
    {
        if (!IsEnabled) return;
        _soil = target;
        bool canSow = usedCount < seedsCount && IsFree(target);
        if (canSow) CallLater(nameof(ChangeState), pourDuration);
        else interactionsCustomizer.RevertModules();
    }

    /// <summary>Stops pouring, because the bag has left the soil or has stopped tilting.</summary>
    protected virtual void InteractionCustomizer_OnEnd(Component? target)
    {
        _soil = target;
        CancelCalls(nameof(ChangeState));
    }

    private void Refill()
    {
        usedCount = 0;
        animator?.ResetAnimation(updateVisualState: true);
    }

    private static bool IsFree(Component? soil) => FindPlant(soil) is { isGrowing: false, grown: false };

    /// <summary>Finds the plant to which a part of the soil belongs.</summary>
    private static SeedPlant? FindPlant(Component? soil) => soil.OrNone()?.GetComponentAbove<SeedPlant>();
}
