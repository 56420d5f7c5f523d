namespace Framework.Core;

/// <summary>All that a <see cref="PromotionScreenSystem{T}"/> has to know of the page that it opens.</summary>
public interface ICrossPromoScreen
{
    void Show(IFileClient fileClient, CrossPromoConfiguration? configuration);

    void Close();
}
