namespace Framework.Core;

/// <summary>A page over the whole game that promotes other games. <see cref="PromotionScreenSystem{T}"/> opens it.</summary>
public interface ICrossPromoScreen
{
    /// <summary>Fills the page. Called once, right after the page was created.</summary>
    /// <param name="configuration">Which games the web host wants to be shown. Null if it could not be loaded.</param>
    void Show(IFileClient fileClient, CrossPromoConfiguration? configuration);

    /// <summary>Removes the page from the screen.</summary>
    void Close();
}
