namespace Framework.Extensions;

/// <summary>Names the several colliders of one thing, so that wiring can tell its left wheel from its right.</summary>
[Saved]
public class MultiColliderData : Behaviour
{
    public Module[] colliders = [];

    public string? GetNameByCollider(Collider2D? collider) => First(module => module.collider == collider)?.name;

    /// <param name="strict">The whole name in its own case; otherwise any part of it, in any case.</param>
    public Collider2D? GetColliderByName(string? name, bool strict) => First(module => strict
        ? module.name == name
        : name is not null && module.name?.Contains(name, StringComparison.OrdinalIgnoreCase) == true)?.collider.OrNone();

    private Module? First(Func<Module, bool> fits) => colliders?.FirstOrDefault(module => module is not null && fits(module));

    [Saved]
    public class Module
    {
        public string? name;
        public Collider2D? collider;
    }
}
