namespace Framework.Core;

/// <summary>Beside a <see cref="Shareable"/>: is told just before and after the object is written to its own file.</summary>
public interface IShareableSaveEvents
{
    void BeforeSave();

    void AfterSave();
}
