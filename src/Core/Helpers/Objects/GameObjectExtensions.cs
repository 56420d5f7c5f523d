namespace Framework.Utility;

/// <summary>What is asked only of an object; the rest is shared with components in <see cref="ComponentExtensions"/>.</summary>
public static class GameObjectExtensions
{
    /// <summary>Whether it belongs to a template and not to a scene.</summary>
    public static bool IsPrefab(this GameObject self) => self.InstanceId >= 1 && !self.Scene.IsValid;

    public static T GetOrAddComponent<T>(this GameObject self) where T : Component => self.GetOrAddComponent<T>(out _);

    public static T GetOrAddComponent<T>(this GameObject self, out bool justAdded) where T : Component
    {
        T? present = self.GetComponent<T>();
        justAdded = present is null;
        return present ?? self.AddComponent<T>();
    }
}
