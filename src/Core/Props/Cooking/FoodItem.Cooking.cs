using Framework.Actions;

namespace Framework.Extensions;

// Cooking: on something hot, raw food is done after a while. If it stays there as long again, it burns.
public sealed partial class FoodItem
{
    private const float cookingTime = 4; // seconds until raw food is done, and from then until it is burnt

    private (ActionModuleSpriteTint Tint, Transform Part)[]? _tints;

    /// <summary>Begins to cook raw food, or to burn food that is done. What heats the food calls this once.</summary>
    public void StartCooking()
    {
        if (!IsEnabled) return;
        CancelCalls(nameof(EndCooking));
        if (isCooked)
        {
            EndCooking(); // food that was done before goes on to burn
            return;
        }
        EventPair.Raise(OnCookingStarted, cookingStarted);
        Tint(cookTint);
        CallLater(nameof(EndCooking), cookingTime);
    }

    /// <summary>Stops cooking and burning. The food stays as brown as it is.</summary>
    public void StopCooking()
    {
        CancelCalls(nameof(EndCooking));
        CancelCalls(nameof(Overcook));
        foreach ((ActionModuleSpriteTint tint, _) in _tints ?? []) tint.Halt(finish: false);
    }

    /// <summary>Makes the food done, and lets it begin to burn.</summary>
    public void EndCooking()
    {
        if (!IsEnabled) return;
        bool wasRaw = !isCooked;
        isCooked = true;
        Tint(overcookTint);
        Play(cookedPSEntity);
        CancelCalls(nameof(Overcook));
        CallLater(nameof(Overcook), cookingTime);
        if (wasRaw) EventPair.Raise(OnCookingEnded, cookingEnded); // last, since a listener may take the food off the fire
    }

    /// <summary>Makes the food burnt.</summary>
    public void Overcook()
    {
        CancelCalls(nameof(Overcook));
        isBurned = true;
        Play(overcookedPSEntity);
        EventPair.Raise(OnOvercooked, overcooked);
    }

    /// <summary>Makes food raw that has come back, so that it can be cooked again.</summary>
    public void MakeRaw()
    {
        // Food may come back on a lit grill, which took it for done and has begun to burn it.
        bool isBurning = IsCallPending(nameof(Overcook));
        isCooked = false;
        isBurned = false;
        if (!isBurning) return;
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
        if (foodTintModule is null) return; // the food was never on a fire
        foreach ((ActionModuleSpriteTint tint, Transform part) in _tints ??= PrepareTints()) tint.Revert(part, 0, 0);
    }

    private (ActionModuleSpriteTint, Transform)[] PrepareTints()
    {
        foodTintModule ??= new ActionModuleSpriteTint { mode = ActionModuleSpriteTint.Mode.ColorOnly };
        foodTintModule.recursive = recursiveCookColoring;
        if (recursiveCookColoring) return [(foodTintModule, Transform)];

        // A tint colours one part at a time, so each further part gets a copy of its own.
        return [.. colorWhenCookedTransforms.Where(part => part != null).Select((part, i) => (i == 0 ? foodTintModule : Copy(), part))];

        ActionModuleSpriteTint Copy() => new() { mode = foodTintModule.mode, revertValue = foodTintModule.revertValue };
    }
}
