using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Makes scoops of ice for the machines.</summary>
internal static class Scoops
{
    /// <summary>Makes a scoop in the colour of its flavour.</summary>
    /// <returns>Null if it is too soon after the last scoop.</returns>
    public static DraggableSocketHandler? MakeScoop(this SimpleSpawner spawner, ActionSpriteTint tint, Color flavour)
    {
        if (!spawner.TryToSpawn(out GameObject? scoop)) return null;
        if (scoop.GetComponentBelow<SpriteRenderer>() is { } picture)
        {
            tint.SetTarget(picture.Transform);
            tint.SetExecuteColor(flavour);
            tint.Execute();
            tint.SetTarget(null);
        }
        return scoop.GetComponent<DraggableSocketHandler>();
    }
}
