namespace Framework.Core;

/// <summary>How the popups and boxes of gifts come onto the screen.</summary>
internal static class InterfaceCopies
{
    /// <summary>Makes a popup from its template, in the middle of this part of the interface.</summary>
    public static T AddCentredCopy<T>(this Transform parent, T template) where T : Component
    {
        T copy = Object.Clone(template, parent);
        copy.Transform.LocalPosition = Vector3.Zero;
        return copy;
    }
}
