namespace Framework.UI;

/// <summary>The book of stickers.</summary>
public class GiftMenu : Behaviour
{
    public void OpenBook(bool silent) => GameObject.IsActiveSelf = true;
}
