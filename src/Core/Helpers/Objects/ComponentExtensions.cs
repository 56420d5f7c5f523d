using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>Look-ups that answer with a flag or take a condition, from an object or any component on it.</summary>
public static partial class ComponentExtensions
{
    /// <summary>Its place among all components of its object, or −1.</summary>
    public static int IndexOnGameObject(this Component self) => self.GetComponents<Component>().IndexOf(self);

    /// <summary>Whether it belongs to a template and not to a scene.</summary>
    public static bool IsOnPrefab(this Component self) => self.GameObject.IsPrefab();

    public static bool GetComponent<T>(this SceneObject self, [NotNullWhen(true)] out T? found) where T : class =>
        (found = self.GetComponent<T>()) is not null;

    public static bool GetComponentInParent<T>(this SceneObject self, [NotNullWhen(true)] out T? found) where T : class =>
        (found = self.GetComponentAbove<T>()) is not null;

    public static bool GetComponentInChildren<T>(
        this SceneObject self, [NotNullWhen(true)] out T? found, bool includeInactive = false) where T : class =>
        (found = self.GetComponentBelow<T>(includeInactive)) is not null;

    /// <returns>Always true: the array may be empty.</returns>
    public static bool GetComponents<T>(this SceneObject self, out T[] found) where T : class =>
        Give(self.GetComponents<T>(), out found);

    /// <returns>Always true: the array may be empty.</returns>
    public static bool GetComponentsInParent<T>(this SceneObject self, out T[] found) where T : class =>
        Give(self.GetComponentsAbove<T>(), out found);

    /// <returns>Always true: the array may be empty.</returns>
    public static bool GetComponentsInChildren<T>(this SceneObject self, out T[] found, bool includeInactive = false)
        where T : class => Give(self.GetComponentsBelow<T>(includeInactive: includeInactive), out found);

    public static T? GetComponentWhere<T>(this SceneObject self, Predicate<T> predicate) where T : class
    {
        using var candidates = new Scratch<T>();
        return self.GetComponents(candidates.List).Find(predicate);
    }

    public static bool GetComponentWhere<T>(this SceneObject self, [NotNullWhen(true)] out T? found, Predicate<T> predicate)
        where T : class => (found = self.GetComponentWhere(predicate)) is not null;

    /// <summary>The nearest accepted one on the object or above it, inactive objects included.</summary>
    public static T? GetFirstComponentInParent<T>(this Component self, Predicate<T> predicate) where T : class
    {
        using var candidates = new Scratch<T>();
        return self.GetComponentsAbove(candidates.List, includeInactive: true).Find(predicate);
    }

    /// <summary>All accepted ones on the object and below it, inactive objects included.</summary>
    public static T[] FindAllComponentsOfTypeRecursive<T>(this SceneObject self, Predicate<T>? predicate = null)
        where T : class =>
        [.. self.GetComponentsBelow<T>(includeInactive: true).Where(found => predicate?.Invoke(found) ?? true)];

    /// <summary>Switches the first such component on the object, if it has one.</summary>
    public static void ComponentSetActive<T>(this SceneObject self, bool enabled) where T : class, ISwitchable =>
        self.GetComponent<T>()?.IsEnabled = enabled;

    /// <summary>Switches every accepted component of the type on the object.</summary>
    public static void ComponentsSetActive<T>(this SceneObject self, bool enabled, Predicate<T>? predicate = null)
        where T : class, ISwitchable
    {
        using var candidates = new Scratch<T>();
        foreach (T candidate in self.GetComponents(candidates.List))
        {
            if (predicate?.Invoke(candidate) ?? true) candidate.IsEnabled = enabled;
        }
    }

    /// <summary>Switches the object of every sprite on and below it.</summary>
    internal static void SetSpritesActive(this Component self, bool isActive)
    {
        foreach (SpriteRenderer picture in self.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            picture.GameObject.IsActiveSelf = isActive;
    }

    private static bool Give<T>(List<T> list, out T[] array)
    {
        array = [.. list];
        return true;
    }
}
