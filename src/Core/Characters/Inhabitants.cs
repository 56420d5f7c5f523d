using Framework.Extensions.Pets;

namespace Framework.Extensions;

/// <summary>Keeps machines and bins from doing harm to people and pets who hide in things.</summary>
internal static class Inhabitants
{
    /// <summary>
    /// Whether a thing is a person or a pet, or has one in it. Such a thing must not be destroyed: a baby who sits in a pot would vanish
    /// with the pot.
    /// </summary>
    public static bool HoldsSomebody(this Component thing) =>
        thing.GetComponentBelow<Shareable>(includeInactive: true) is not null ||
        thing.GetComponentBelow<PetBase>(includeInactive: true) is not null;

    /// <summary>Empties an oven that is about to heat if there is somebody in it, even if they are in a pot there.</summary>
    public static void LetSomebodyOut(this Socket oven)
    {
        if (oven.HoldsSomebody()) oven.TryToRemoveAll(drop: true);
    }
}
