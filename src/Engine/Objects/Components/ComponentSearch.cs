namespace Engine;

/// <summary>The searches behind the look-ups of <see cref="SceneObject"/>.</summary>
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
        for (GameObject? at = owner; at is not null; at = at.Transform.Parent?.GameObject)
        {
            if ((includeInactive || at.IsActiveInHierarchy) && On<T>(at, type) is { } found) return found;
        }
        return null;
    }

    public static List<T> AddOn<T>(GameObject owner, List<T> results, Type? type = null) where T : class
    {
        if ((owner.TypeMask & TypeBit<T>.Value) == 0) return results;
        if (type is null && results is List<Component> all)
        {
            all.AddRange(owner.Components); // without asking each for its type
            return results;
        }
        foreach (Component component in owner.Components)
        {
            if (Matches<T>(component, type) && component is T found) results.Add(found);
        }
        return results;
    }

    public static List<T> AddBelow<T>(GameObject owner, List<T> results, bool includeInactive, Type? type = null) where T : class
    {
        if ((owner.TypeMaskBelow & TypeBit<T>.Value) == 0 || (!includeInactive && !owner.IsActiveInHierarchy)) return results;
        AddOn(owner, results, type);
        foreach (Transform child in owner.Transform.ChildList) AddBelow(child.GameObject, results, includeInactive, type);
        return results;
    }

    public static List<T> AddAbove<T>(GameObject owner, List<T> results, bool includeInactive, Type? type = null) where T : class
    {
        for (GameObject? at = owner; at is not null; at = at.Transform.Parent?.GameObject)
        {
            if (includeInactive || at.IsActiveInHierarchy) AddOn(at, results, type);
        }
        return results;
    }

    public static List<T> ClearOrCreate<T>(List<T>? results)
    {
        results?.Clear();
        return results ?? [];
    }

    // The traits first: to ask a component for its type takes several times as long.
    private static bool Matches<T>(Component component, Type? type) =>
        (component.Kind.TypeMask & TypeBit<T>.Value) != 0 && (type is null || type.IsInstanceOfType(component));

    private static class TypeBit<T>
    {
        public static readonly ulong Value = ComponentKind.TypeBitOf(typeof(T));
    }
}
