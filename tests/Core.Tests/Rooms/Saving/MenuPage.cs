namespace Core.Tests;

/// <summary>Says in which category of the people strip a shareable is, and notes whether it is being saved.</summary>
[Saved]
public class MenuPage : Behaviour, IShareableCategoryProvider, IShareableSaveEvents
{
    public int category;
    public bool isBeingSaved;

    public int GetShareableCategory() => category;

    public void BeforeSave() => isBeingSaved = true;

    public void AfterSave() => isBeingSaved = false;
}
