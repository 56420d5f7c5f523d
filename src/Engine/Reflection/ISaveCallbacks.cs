namespace Engine;

/// <summary>
/// For classes and structs with state outside their saved fields. <see cref="BeforeSave"/> copies this state into saved fields, and
/// <see cref="AfterLoad"/> takes it from there again. Both are called for saves, clones and JSON.
/// </summary>
public interface ISaveCallbacks
{
    /// <summary>Called before the saved fields are written to a save, a clone or JSON.</summary>
    void BeforeSave();

    /// <summary>Called when all saved fields have been set.</summary>
    void AfterLoad();
}
