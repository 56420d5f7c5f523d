using Framework.UI;

namespace Framework.Core;

public static class GiftBookSetup
{
    public const string HOLDER_NAME = "Gift Menu Holder";

    /// <summary>Makes the gift book on the main menu's canvas; none without its template or its holder.</summary>
    public static GiftMenu? SetupGiftMenu(this MenuManagerData data, MenuMain menuMain)
    {
        if (data.giftMenu == null)
        {
            Debug.LogWarning("No GiftMenu found for this game group!");
            return null;
        }
        if (menuMain.GetComponentAbove<Canvas>(includeInactive: true)?.Transform.FindChild(HOLDER_NAME) is not { } holder)
        {
            Debug.LogWarning("Couldn't find parent folder for GiftMenu!");
            return null;
        }

        holder.DestroyChildren();
        GiftMenu book = Object.Clone(data.giftMenu, holder);
        book.Init(menuMain, data.giftShow!);
        return book;
    }
}
