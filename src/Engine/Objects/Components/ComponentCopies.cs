using System.Reflection;

namespace Engine;

/// <summary>Gives one object an ability that another has, set up alike.</summary>
public static class ComponentCopies
{
    /// <summary>Adds a component of the same type to another object and assigns its public fields; nothing is deep.</summary>
    public static T CopyOnto<T>(this T source, GameObject target) where T : Component
    {
        var copy = (T)target.AddComponent(source.GetType());
        foreach (FieldInfo field in source.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(copy, field.GetValue(source));
        return copy;
    }
}
