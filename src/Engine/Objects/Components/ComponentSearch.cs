namespace Engine;

/// <summary>
/// Carries out the searches of <see cref="SceneObject"/>, such as <c>GetComponentBelow</c>. These run very often, so each search
/// first compares type bits (<see cref="ComponentKind.TypeMask"/>), and thus leaves out most components, objects and whole trees. If
/// a <see cref="Type"/> is given, components must be of this type as well as of <c>T</c>.
/// </summary>
internal static class ComponentSearch
{
    public static T? On<T>(GameObject owner, Type? type = null) where T : class
    {
        if ((owner.TypeMask & TypeBit<T>.Value) == 0) return null;
        foreach (Component component in owner.Components)
        {
            if (Matches<T>(component, type) && component is T found) return found;
        }
        return null;
    }

    public static T? Below<T>(GameObject owner, bool includeInactive, Type? type = null) where T : class
    {
        if ((owner.TypeMaskBelow & TypeBit<T>.Value) == 0 || (!includeInactive && !owner.IsActiveInHierarchy)) return null;
        if (On<T>(owner, type) is { } own) return own;
        foreach (Transform child in owner.Transform.ChildList)
        {
            if (Below<T>(child.GameObject, includeInactive, type) is { } found) return found;
        }
        return null;
    }

    public static T? Above<T>(GameObject owner, bool includeInactive, Type? type = null) where T : class
    {
        for (GameObject? target = owner; target is not null; target = target.Transform.Parent?.GameObject)
        {
            if ((includeInactive || target.IsActiveInHierarchy) && On<T>(target, type) is { } found) return found;
        }
        return null;
    }

    /// <summary>Adds the components on an object to a list, and returns this list.</summary>
    public static List<T> AddOn<T>(GameObject owner, List<T> results, Type? type = null) where T : class
    {
        if ((owner.TypeMask & TypeBit<T>.Value) == 0) return results;
        if (type is null && results is List<Component> all)
        {
            all.AddRange(owner.Components); // every component is wanted, so none needs a test
            return results;
        }
        foreach (Component component in owner.Components)
        {
            if (Matches<T>(component, type) && component is T found) results.Add(found);
        }
        return results;
    }

    /// <summary>Adds the components on an object and on everything below it to a list, and returns this list.</summary>
    public static List<T> AddBelow<T>(GameObject owner, List<T> results, bool includeInactive, Type? type = null) where T : class
    {
        if ((owner.TypeMaskBelow & TypeBit<T>.Value) == 0 || (!includeInactive && !owner.IsActiveInHierarchy)) return results;
        AddOn(owner, results, type);
        foreach (Transform child in owner.Transform.ChildList) AddBelow(child.GameObject, results, includeInactive, type);
        return results;
    }

    /// <summary>Adds the components on an object and on all objects above it to a list, and returns this list.</summary>
    public static List<T> AddAbove<T>(GameObject owner, List<T> results, bool includeInactive, Type? type = null) where T : class
    {
        for (GameObject? target = owner; target is not null; target = target.Transform.Parent?.GameObject)
        {
            if (includeInactive || target.IsActiveInHierarchy) AddOn(target, results, type);
        }
        return results;
    }

    /// <summary>Empties the list that a caller has given, or creates one if there is none.</summary>
    public static List<T> ClearOrCreate<T>(List<T>? results)
    {
        results?.Clear();
        return results ?? [];
    }

    /// <summary>Returns whether a component may be of type <c>T</c>, and is of the other type if one is given.</summary>
    private static bool Matches<T>(Component component, Type? type) =>
        (component.Kind.TypeMask & TypeBit<T>.Value) != 0 && (type is null || type.IsInstanceOfType(component));

    /// <summary>Keeps the bit of each type that was searched for, because reflection is too slow for every search.</summary>
    private static class TypeBit<T>
    {
        public static readonly ulong Value = ComponentKind.TypeBitOf(typeof(T));
    }
}
