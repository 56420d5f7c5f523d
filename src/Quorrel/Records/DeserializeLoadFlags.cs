namespace Quorrel;

/// <summary>
/// Says why an object is wanted from a file, and what may be loaded to get it. Only <see cref="ForceLoad"/> can be combined with another
/// flag.
/// </summary>
[Flags]
public enum DeserializeLoadFlags
{
    /// <summary>The object is wanted only if it is loaded already.</summary>
    DoNotLoad = 1,

    /// <summary>
    /// The load begins with this object. A GameObject is switched off until the end of the load, so that nothing in it wakes before all is
    /// read.
    /// </summary>
    RootObjectLoad = 2,

    /// <summary>A field of another object refers to this one.</summary>
    DependencyLoad = 4,

    /// <summary>
    /// If the object is a component, its GameObject is loaded with it. Without this flag, a component whose GameObject isn't loaded is left
    /// out.
    /// </summary>
    ForceLoad = 8,
}
