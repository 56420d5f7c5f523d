using Framework.Actions;

namespace Framework.Extensions;

// Cooking: on something hot, raw food is done after a while (isCooked). If it stays there as long again, it burns (isBurned). While this
// goes on, a call of EndCooking or Overcook is pending.
public sealed partial class FoodItem
{
    private const float COOKING_SECONDS = 4; // until raw food is done, and from then until it is burnt

    private (ActionModuleSpriteTint Tint, Transform Part)[]? _tints; // what browns each part of the food

    /// <summary>Begins to cook raw food, or to burn food that is done. What heats the food calls this once.</summary>
    public void StartCooking()
    {
        if (!IsEnabled) return;
        CancelCalls(nameof(EndCooking));
        if (isCooked)
        {
            BeginToBurn();
            return;
        }
        EventPair.Raise(OnCookingStarted, cookingStarted);
        Tint(cookTint);
        CallLater(nameof(EndCooking), COOKING_SECONDS);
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
        BeginToBurn();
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
        // If the food has come back onto a lit grill, that found it done and let it begin to burn. Now it has to cook there instead.
        bool isBurning = IsCallPending(nameof(Overcook));
        isCooked = false;
        isBurned = false;
        if (!isBurning) return;
        StopCooking();
        StartCooking();
    }

    /// <summary>Lets food that is done get darker and darker, until it is burnt.</summary>
    private void BeginToBurn()
    {
        Tint(overcookTint);
        Play(cookedPSEntity);
        CancelCalls(nameof(Overcook));
        CallLater(nameof(Overcook), COOKING_SECONDS);
    }

    /// <summary>Lets the food slowly take on a colour.</summary>
    private void Tint(Color color)
    {
        foreach ((ActionModuleSpriteTint tint, Transform part) in _tints ??= PrepareTints())
        {
            tint.executeValue = color;
            tint.Execute(part, COOKING_SECONDS, inDelay: 0);
        }
    }

    private void RevertTint()
    {
        bool wasEverTinted = foodTintModule is not null;
        if (!wasEverTinted) return;
        foreach ((ActionModuleSpriteTint tint, Transform part) in _tints ??= PrepareTints()) tint.Revert(part, duration: 0, outDelay: 0);
    }

    private (ActionModuleSpriteTint, Transform)[] PrepareTints()
    {
        foodTintModule ??= new ActionModuleSpriteTint { mode = ActionModuleSpriteTint.Mode.ColorOnly };
        foodTintModule.recursive = recursiveCookColoring;
        if (recursiveCookColoring) return [(foodTintModule, Transform)];

        // A tint colours one part at a time, so each part needs its own. The first part has the one that is saved.
        List<(ActionModuleSpriteTint, Transform)> tints = [];
        foreach (Transform part in colorWhenCookedTransforms)
        {
            if (part == null) continue;
            ActionModuleSpriteTint tint = tints.Count == 0 ? foodTintModule : CopyOf(foodTintModule);
            tints.Add((tint, part));
        }
        return [.. tints];
    }

    private static ActionModuleSpriteTint CopyOf(ActionModuleSpriteTint tint) => new() { mode = tint.mode, revertValue = tint.revertValue };
}
