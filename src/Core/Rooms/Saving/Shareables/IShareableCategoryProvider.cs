namespace Framework.Core;

/// <summary>Beside a character's <see cref="Shareable"/>: tells on which page of the character menu it belongs.</summary>
public interface IShareableCategoryProvider
{
    int GetShareableCategory();
}
