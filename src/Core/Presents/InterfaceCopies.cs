namespace Framework.Core;

/// <summary>Makes windows from templates, such as those in which gifts are offered and unpacked.</summary>
internal static class InterfaceCopies
{
    /// <summary>Copies a template into the middle of an object of the user interface.</summary>
    /// <returns>The copy.</returns>
    public static T AddCentredCopy<T>(this Transform parent, T template) where T : Component
    {
        T copy = Object.Clone(template, parent);
        copy.Transform.LocalPosition = Vector3.Zero;
        return copy;
    }
}
