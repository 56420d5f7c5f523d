namespace Framework.Core;

/// <summary>A component beside a character's <see cref="Shareable"/>. It tells which page of the character menu shows them.</summary>
public interface IShareableCategoryProvider
{
    int GetShareableCategory();
}
