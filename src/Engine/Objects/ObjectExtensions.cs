namespace Engine;

/// <summary>Helpers for references to an <see cref="Object"/> that may have been destroyed.</summary>
public static class ObjectExtensions
{
    /// <summary>
    /// Returns the object, or null if it was destroyed. Put this before <c>?.</c> and <c>??</c>, which don't notice that an object was
    /// destroyed.
    /// </summary>
    public static T? OrNone<T>(this T? value) where T : class => Object.IsAlive(value) ? value : null;
}
