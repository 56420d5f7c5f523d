namespace Framework.Core;

/// <summary>
/// Changes a thing for its own file alone. A component beside the thing's <see cref="Shareable"/>, which is called just before and just
/// after that file is written. The room's file gets the thing as it is.
/// </summary>
public interface IShareableSaveEvents
{
    void BeforeSave();

    void AfterSave();
}
