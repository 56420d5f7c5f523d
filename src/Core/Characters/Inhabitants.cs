using Framework.Extensions.Pets;

namespace Framework.Extensions;

internal static class Inhabitants
{
    /// <summary>Whether it is a person or a pet, or one is in it: a baby in a pot must not vanish with that.</summary>
    public static bool HoldsSomebody(this Component thing) =>
        thing.GetComponentBelow<Shareable>(includeInactive: true) is not null ||
        thing.GetComponentBelow<PetBase>(includeInactive: true) is not null;

    /// <summary>Nobody is heated: who got into an oven is out of it again, with the pot that they hide in.</summary>
    public static void LetSomebodyOut(this Socket oven)
    {
        if (oven.HoldsSomebody()) oven.TryToRemoveAll(drop: true);
    }
}
