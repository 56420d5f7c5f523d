using System.Diagnostics.CodeAnalysis;

namespace Framework.Utility;

/// <summary>
/// Finds components of an object, through the object itself or any of its components. "InParent" stands for the object and its ancestors,
/// and "InChildren" for the object and its descendants. Unless a method says otherwise, inactive objects don't count.
/// </summary>
public static partial class ComponentExtensions
{
    /// <summary>Returns the index of a component among all components of its object.</summary>
    public static int IndexOnGameObject(this Component self) => self.GetComponents<Component>().IndexOf(self);

    /// <summary>Returns whether a component belongs to a template, and not to a scene.</summary>
    public static bool IsOnPrefab(this Component self) => self.GameObject.IsPrefab();

    /// <returns>Whether there is such a component.</returns>
    public static bool GetComponent<T>(this SceneObject self, [NotNullWhen(true)] out T? found) where T : class =>
        (found = self.GetComponent<T>()) is not null;

    /// <returns>Whether there is such a component.</returns>
    public static bool GetComponentInParent<T>(this SceneObject self, [NotNullWhen(true)] out T? found) where T : class =>
        (found = self.GetComponentAbove<T>()) is not null;

    /// <returns>Whether there is such a component.</returns>
    public static bool GetComponentInChildren<T>(
        this SceneObject self, [NotNullWhen(true)] out T? found, bool includeInactive = false) where T : class =>
        (found = self.GetComponentBelow<T>(includeInactive)) is not null;

    // The next three always return true, even if they find nothing. So they can stand within a condition, but don't answer any question.

    /// <returns>Always true.</returns>
    public static bool GetComponents<T>(this SceneObject self, out T[] found) where T : class =>
        CopyTo(self.GetComponents<T>(), out found);

    /// <returns>Always true.</returns>
    public static bool GetComponentsInParent<T>(this SceneObject self, out T[] found) where T : class =>
        CopyTo(self.GetComponentsAbove<T>(), out found);

    /// <returns>Always true.</returns>
    public static bool GetComponentsInChildren<T>(this SceneObject self, out T[] found, bool includeInactive = false)
        where T : class => CopyTo(self.GetComponentsBelow<T>(includeInactive: includeInactive), out found);

    /// <summary>Finds the first component on the object that is accepted.</summary>
    public static T? GetComponentWhere<T>(this SceneObject self, Predicate<T> predicate) where T : class
    {
        using var candidates = new PooledList<T>();
        return self.GetComponents(candidates.List).Find(predicate);
    }

    /// <returns>Whether there is such a component.</returns>
    public static bool GetComponentWhere<T>(this SceneObject self, [NotNullWhen(true)] out T? found, Predicate<T> predicate)
        where T : class => (found = self.GetComponentWhere(predicate)) is not null;

    /// <summary>Finds the nearest component that is accepted, on the object or its ancestors. Inactive objects count too.</summary>
    public static T? GetFirstComponentInParent<T>(this Component self, Predicate<T> predicate) where T : class
    {
        using var candidates = new PooledList<T>();
        return self.GetComponentsAbove(candidates.List, includeInactive: true).Find(predicate);
    }

    /// <summary>Finds all components that are accepted, on the object and its descendants. Inactive objects count too.</summary>
    /// <param name="predicate">By default, all are accepted.</param>
    public static T[] FindAllComponentsOfTypeRecursive<T>(this SceneObject self, Predicate<T>? predicate = null)
        where T : class =>
        [.. self.GetComponentsBelow<T>(includeInactive: true).Where(found => predicate?.Invoke(found) ?? true)];

    /// <summary>Switches the first component of a type on or off, if the object has one.</summary>
    public static void ComponentSetActive<T>(this SceneObject self, bool enabled) where T : class, ISwitchable =>
        self.GetComponent<T>()?.IsEnabled = enabled;

    /// <summary>Switches all components of a type on or off that are on the object and accepted.</summary>
    /// <param name="predicate">By default, all are accepted.</param>
    public static void ComponentsSetActive<T>(this SceneObject self, bool enabled, Predicate<T>? predicate = null)
        where T : class, ISwitchable
    {
        using var candidates = new PooledList<T>();
        foreach (T candidate in self.GetComponents(candidates.List))
        {
            if (predicate?.Invoke(candidate) ?? true) candidate.IsEnabled = enabled;
        }
    }

    /// <summary>Shows or hides the objects of all sprites on the object and its descendants.</summary>
    internal static void SetSpritesActive(this Component self, bool isActive)
    {
        foreach (SpriteRenderer picture in self.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            picture.GameObject.IsActiveSelf = isActive;
    }

    /// <returns>Always true.</returns>
    private static bool CopyTo<T>(List<T> list, out T[] array)
    {
        array = [.. list];
        return true;
    }
}
