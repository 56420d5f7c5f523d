using Framework.Actions;

namespace Framework.Extensions;

// On something hot: raw, then done, and burnt if it stays there as long again.
public sealed partial class FoodItem
{
    private const float cookingTime = 4; // seconds

    private (ActionModuleSpriteTint Tint, Transform Part)[]? _tints;

    /// <summary>For whatever heats it, to be called once. Done already, it begins to burn.</summary>
    public void StartCooking()
    {
        if (!IsEnabled) return;
        CancelCalls(nameof(EndCooking));
        if (isCooked)
        {
            EndCooking();
            return;
        }
        EventPair.Raise(OnCookingStarted, cookingStarted);
        Tint(cookTint);
        CallLater(nameof(EndCooking), cookingTime);
    }

    /// <summary>It stays as brown as it is.</summary>
    public void StopCooking()
    {
        CancelCalls(nameof(EndCooking));
        CancelCalls(nameof(Overcook));
        foreach ((ActionModuleSpriteTint tint, _) in _tints ?? []) tint.Halt(finish: false);
    }

    /// <summary>It is done, and begins to burn.</summary>
    public void EndCooking()
    {
        if (!IsEnabled) return;
        bool wasRaw = !isCooked;
        isCooked = true;
        Tint(overcookTint);
        Play(cookedPSEntity);
        CancelCalls(nameof(Overcook));
        CallLater(nameof(Overcook), cookingTime);
        if (wasRaw) EventPair.Raise(OnCookingEnded, cookingEnded); // last, for a listener may take it off the fire
    }

    /// <summary>It is burnt.</summary>
    public void Overcook()
    {
        CancelCalls(nameof(Overcook));
        isBurned = true;
        Play(overcookedPSEntity);
        EventPair.Raise(OnOvercooked, overcooked);
    }

    /// <summary>For food that grows back with its raw look: it can be cooked again, and not only burnt.</summary>
    public void MakeRaw()
    {
        bool isOnFire = IsCallPending(nameof(Overcook)); // it grows back on a lit grill, which took it for done
        isCooked = isBurned = false;
        if (!isOnFire) return;
        StopCooking();
        StartCooking();
    }

    private void Tint(Color color)
    {
        foreach ((ActionModuleSpriteTint tint, Transform part) in _tints ??= PrepareTints())
        {
            tint.executeValue = color;
            tint.Execute(part, cookingTime, 0);
        }
    }

    private void RevertTint()
    {
        if (foodTintModule is null) return; // it was never on a fire
        foreach ((ActionModuleSpriteTint tint, Transform part) in _tints ??= PrepareTints()) tint.Revert(part, 0, 0);
    }

    // A tint follows one target at a time, so each part has its own.
    private (ActionModuleSpriteTint, Transform)[] PrepareTints()
    {
        foodTintModule ??= new ActionModuleSpriteTint { mode = ActionModuleSpriteTint.Mode.ColorOnly };
        foodTintModule.recursive = recursiveCookColoring;
        if (recursiveCookColoring) return [(foodTintModule, Transform)];
        return [.. colorWhenCookedTransforms.Where(part => part != null).Select((part, i) => (i == 0 ? foodTintModule : Copy(), part))];

        ActionModuleSpriteTint Copy() => new() { mode = foodTintModule.mode, revertValue = foodTintModule.revertValue };
    }
}
