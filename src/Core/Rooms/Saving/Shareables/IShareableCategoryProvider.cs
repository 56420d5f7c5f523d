namespace Framework.Core;

/// <summary>Tells which page of the character menu shows a person. A component beside that person's <see cref="Shareable"/>.</summary>
public interface IShareableCategoryProvider
{
    /// <summary>Returns the number of the page, from 0 up.</summary>
    int GetShareableCategory();
}
