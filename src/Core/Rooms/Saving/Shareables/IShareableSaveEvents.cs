namespace Framework.Core;

/// <summary>
/// A component that changes a <see cref="Shareable"/> for the shareable's own file, and then changes it back. The room's file gets the
/// shareable as it is in the game. The component must be on the same object as the <see cref="Shareable"/>.
/// </summary>
public interface IShareableSaveEvents
{
    /// <summary>Called just before the shareable's own file is written.</summary>
    void BeforeSave();

    /// <summary>Called just after the shareable's own file was written, or could not be written.</summary>
    void AfterSave();
}
