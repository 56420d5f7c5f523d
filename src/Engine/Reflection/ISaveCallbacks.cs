namespace Engine;

/// <summary>Lets an object or record put its state into saved fields, and take it out of them again.</summary>
public interface ISaveCallbacks
{
    /// <summary>Before its saved fields are read for a clone, for JSON or for a save.</summary>
    void BeforeSave();

    /// <summary>After the last of its saved fields was set.</summary>
    void AfterLoad();
}
