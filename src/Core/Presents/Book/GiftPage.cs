namespace Framework.Core;

/// <summary>One game's page of the gift book.</summary>
public class GiftPage : Behaviour
{
    public void Show(ItemSet set)
    {
        foreach ((int index, GiftItem sticker) in set.items.Index()) sticker.OrNone()?.SetActive(index <= set.current);
        GameObject.IsActiveSelf = true;
    }

    public void Hide() => GameObject.IsActiveSelf = false;
}
