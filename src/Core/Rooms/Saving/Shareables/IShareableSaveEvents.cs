namespace Framework.Core;

/// <summary>A component beside a <see cref="Shareable"/>. It is called just before and after the object's own file is written.</summary>
public interface IShareableSaveEvents
{
    void BeforeSave();

    void AfterSave();
}
