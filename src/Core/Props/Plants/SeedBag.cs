using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Held over free soil, it tilts and pours, and after a while something grows there.</summary>
[Saved]
public class SeedBag : SeedBase
{
    public float pourDuration = 2; // seconds
    public int seedsCount = 5;
    public DraggableInteractionsCustomizer interactionsCustomizer = null!;
    public bool destroyWhenFinished; // it grows back full
    public int usedCount;
    public ActionBaseAnimator? animator; // how full it looks

    private Component? _target;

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
        WhenThrownAway(draggable, Draggable_OnDestroyed);
    }

    public void ChangeState()
    {
        if (!IsEnabled || !IsFree(_target)) return; // somebody else may have been quicker
        animator?.Execute();
        seedPlant = PlantAt(_target);
        SetupPlant();
        seedPlant = null; // a bag that is taken along must not point into this room's file
        interactionsCustomizer.RevertModules();
        if (++usedCount == seedsCount && destroyWhenFinished)
            draggable?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
    }

    protected virtual void InteractionCustomizer_OnStart(Component? target)
    {
        if (!IsEnabled) return;
        _target = target;
        if (usedCount < seedsCount && IsFree(target))
            CallLater(nameof(ChangeState), pourDuration);
        else
            interactionsCustomizer.RevertModules();
    }

    protected virtual void InteractionCustomizer_OnEnd(Component? target)
    {
        _target = target;
        CancelCalls(nameof(ChangeState));
    }

    private void Draggable_OnDestroyed()
    {
        usedCount = 0;
        animator?.ResetAnimation(updateVisualState: true);
    }

    private static bool IsFree(Component? target) => PlantAt(target) is { isGrowing: false, grown: false };

    private static SeedPlant? PlantAt(Component? target) => target.OrNone()?.GetComponentAbove<SeedPlant>();
}
