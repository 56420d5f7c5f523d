namespace Core.Tests;

/// <summary>Puts a shareable on a page of the strip, and notes whether it is being saved.</summary>
[Saved]
public class MenuPage : Behaviour, IShareableCategoryProvider, IShareableSaveEvents
{
    public int category;
    public bool isBeingSaved;

    public int GetShareableCategory() => category;

    public void BeforeSave() => isBeingSaved = true;

    public void AfterSave() => isBeingSaved = false;
}
