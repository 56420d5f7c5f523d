namespace Quorrel;

/// <summary>Says why an object is wanted from a file, and what may be loaded to get it.</summary>
[Flags]
public enum DeserializeLoadFlags
{
    /// <summary>Loads nothing: the object is wanted only if it is loaded already.</summary>
    DoNotLoad = 1,

    /// <summary>
    /// The load begins with this object. A GameObject is switched off until the end, so that nothing in it wakes too early.
    /// </summary>
    RootObjectLoad = 2,

    /// <summary>A field of another object refers to this one.</summary>
    DependencyLoad = 4,

    /// <summary>
    /// Together with a component, its GameObject is loaded. Without this flag, a component whose GameObject is missing is left out.
    /// </summary>
    ForceLoad = 8,
}
