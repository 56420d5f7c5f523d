namespace Framework.Core;

/// <summary>A sticker of the gift book: a shadow until it is collected.</summary>
public class GiftItem : Behaviour
{
    public Color disabledColor = Color.Black.WithAlpha(0.5f);

    private List<Graphic>? graphics;

    public void SetActive(bool active)
    {
        graphics ??= GetComponentsBelow<Graphic>(includeInactive: true);
        foreach (Graphic graphic in graphics) graphic.Color = active ? Color.White : disabledColor;
    }
}
