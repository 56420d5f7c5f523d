using Framework.Extensions.Pets;

namespace Framework.Extensions;

internal static class Inhabitants
{
    /// <summary>Whether it is a person or a pet, or one is in it: a baby in a pot must not vanish with that.</summary>
    public static bool HoldsSomebody(this Component thing) =>
        thing.GetComponentBelow<Shareable>(includeInactive: true) is not null ||
        thing.GetComponentBelow<PetBase>(includeInactive: true) is not null;
}
