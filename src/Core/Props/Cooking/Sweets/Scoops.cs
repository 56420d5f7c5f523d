using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Makes scoops for the machines that fill cones with ice.</summary>
internal static class Scoops
{
    /// <summary>Makes a scoop in the colour of its flavour.</summary>
    /// <param name="tint">The action that colours all scoops of the machine, one after another.</param>
    /// <returns>The scoop; null if it is too soon after the last one, or if the scoop can't be put into sockets.</returns>
    public static DraggableSocketHandler? MakeScoop(this SimpleSpawner spawner, ActionSpriteTint tint, Color flavour)
    {
        if (!spawner.TryToSpawn(out GameObject? scoop)) return null;
        if (scoop.GetComponentBelow<SpriteRenderer>() is { } picture)
        {
            tint.SetTarget(picture.Transform);
            tint.SetExecuteColor(flavour);
            tint.Execute();
            tint.SetTarget(null); // the action would keep a scoop that is gone by then
        }
        return scoop.GetComponent<DraggableSocketHandler>();
    }
}
