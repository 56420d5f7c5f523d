namespace Framework.Extensions;

/// <summary>Gives names to the colliders of a thing that has several, so that content can tell its left wheel from its right one.</summary>
[Saved]
public class MultiColliderData : Behaviour
{
    public Module[] colliders = [];

    /// <returns>The name, or null if the collider has none.</returns>
    public string? GetNameByCollider(Collider2D? collider)
    {
        foreach (Module? module in colliders ?? [])
        {
            if (module is not null && module.collider == collider) return module.name;
        }
        return null;
    }

    /// <param name="strict">
    /// Whether the name must be the same. If not, it may be any part of the collider's name, in upper or lower case.
    /// </param>
    public Collider2D? GetColliderByName(string? name, bool strict)
    {
        foreach (Module? module in colliders ?? [])
        {
            if (module is null) continue;
            bool isNamed = strict
                ? module.name == name
                : name is not null && module.name?.Contains(name, StringComparison.OrdinalIgnoreCase) == true;
            if (isNamed) return module.collider.OrNone();
        }
        return null;
    }

    /// <summary>A collider and its name.</summary>
    [Saved]
    public class Module
    {
        public string? name;
        public Collider2D? collider;
    }
}
