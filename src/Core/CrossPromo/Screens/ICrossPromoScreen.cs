namespace Framework.Core;

/// <summary>A page over the whole game.</summary>
public interface ICrossPromoScreen
{
    void Show(IFileClient fileClient, CrossPromoConfiguration? configuration);

    void Close();
}
