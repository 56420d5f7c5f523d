using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The ice that a machine makes.</summary>
internal static class Scoops
{
    /// <summary>One more, in that flavour; none if it is too soon for it.</summary>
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
