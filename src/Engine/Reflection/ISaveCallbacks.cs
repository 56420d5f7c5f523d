namespace Engine;

/// <summary>
/// For objects and records whose state isn't only in saved fields. They write it into saved fields before these are read, and read it from
/// there after they were set. Saves, clones and JSON all do this.
/// </summary>
public interface ISaveCallbacks
{
    /// <summary>Called before the saved fields are read.</summary>
    void BeforeSave();

    /// <summary>Called when all saved fields have been set.</summary>
    void AfterLoad();
}
