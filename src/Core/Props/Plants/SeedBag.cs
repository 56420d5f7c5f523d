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
    public ActionBaseAnimator? animator; // shows how full the bag is

    private Component? _soil; // what the bag is held over; its plant is above it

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
        if (draggable == null)
        {
            Debug.LogError($"{GetType().Name} no draggable on {Name}", this);
            return;
        }
        WhenThrownAway(draggable, Refill);
    }

    /// <summary>Sows a plant, since the bag has poured long enough.</summary>
    public void ChangeState()
    {
        if (!IsEnabled || !IsFree(_soil)) return; // another finger may have sown something there meanwhile
        animator?.Execute();
        seedPlant = FindPlant(_soil);
        SetupPlant();
        seedPlant = null; // a bag may be carried to another room, whose save file must not refer to this plant
        interactionsCustomizer.RevertModules();

        usedCount++;
        bool isEmpty = usedCount == seedsCount;
        if (isEmpty && destroyWhenFinished) draggable?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
    }

    /// <summary>The bag has come over soil: it begins to pour, or at once stops tilting if nothing can grow there.</summary>
    protected virtual void InteractionCustomizer_OnStart(Component? target)
    {
        if (!IsEnabled) return;
        _soil = target;
        bool canSow = usedCount < seedsCount && IsFree(target);
        if (canSow) CallLater(nameof(ChangeState), pourDuration);
        else interactionsCustomizer.RevertModules();
    }

    /// <summary>The bag has left the soil.</summary>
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

    private static SeedPlant? FindPlant(Component? soil) => soil.OrNone()?.GetComponentAbove<SeedPlant>();
}
