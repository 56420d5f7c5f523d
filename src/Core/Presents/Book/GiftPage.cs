namespace Framework.Core;

/// <summary>A page of the sticker book, with the stickers of one game of the family.</summary>
public class GiftPage : Behaviour
{
    /// <param name="set">The stickers of this page.</param>
    public void Show(ItemSet set)
    {
        foreach ((int index, GiftItem sticker) in set.items.Index())
        {
            bool isCollected = index <= set.current;
            sticker.OrNone()?.SetActive(isCollected);
        }
        GameObject.IsActiveSelf = true;
    }

    public void Hide() => GameObject.IsActiveSelf = false;
}
