namespace Framework.Utility;

/// <summary>
/// Methods for objects only. Those in <see cref="ComponentExtensions"/> can be called both on objects and on their components.
/// </summary>
public static class GameObjectExtensions
{
    /// <summary>Returns whether an object belongs to a template, and not to a scene.</summary>
    public static bool IsPrefab(this GameObject self) => self.InstanceId >= 1 && !self.Scene.IsValid;

    public static T GetOrAddComponent<T>(this GameObject self) where T : Component => self.GetOrAddComponent<T>(out _);

    /// <param name="justAdded">Whether the object had no such component before.</param>
    public static T GetOrAddComponent<T>(this GameObject self, out bool justAdded) where T : Component
    {
        T? present = self.GetComponent<T>();
        justAdded = present is null;
        return present ?? self.AddComponent<T>();
    }
}
