namespace Engine;

/// <summary>Lets the language's null operators see that an object is destroyed.</summary>
public static class ObjectExtensions
{
    /// <summary>The value, or a true null if it was destroyed: what <c>?.</c> and <c>??</c> need.</summary>
    public static T? OrNone<T>(this T? value) where T : class => Object.IsAlive(value) ? value : null;
}
