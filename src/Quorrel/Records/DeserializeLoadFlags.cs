namespace Quorrel;

/// <summary>Why a record is asked for, and how far its load may go.</summary>
[Flags]
public enum DeserializeLoadFlags
{
    /// <summary>Only an object that is loaded already will do.</summary>
    DoNotLoad = 1,

    /// <summary>A scene object is made switched off, so that nothing wakes before all is in place.</summary>
    RootObjectLoad = 2,

    /// <summary>A field refers to the object.</summary>
    DependencyLoad = 4,

    /// <summary>A component's scene object is loaded too, if it has not been.</summary>
    ForceLoad = 8,
}
