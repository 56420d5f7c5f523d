namespace Content;

/// <summary>
/// What the pages about other games have in common: a background that covers the whole screen, and a button that closes them.
/// </summary>
internal static class PromotionPages
{
    /// <summary>Makes the canvas of a page, with a picture of a sky behind it.</summary>
    /// <param name="leastWidth">The width that the page needs. In a smaller window, the page is scaled down.</param>
    /// <param name="leastHeight">The height that the page needs.</param>
    public static Widget New(string name, float leastWidth, float leastHeight)
    {
        Widget canvas = Widget.Overlay(name, CanvasOrder.PROMOTION_PAGES);
        canvas.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = new Vector2(leastWidth, leastHeight);
        Widget sky = canvas.AddCover("Sky", Palette.Sky).Put(Pictures.Promo.Page);
        AspectFitter shape = sky.Add<AspectFitter>();
        shape.Mode = AspectMode.CoverParent;
        shape.AspectRatio = sky.Rect.Size.X / sky.Rect.Size.Y;
        return canvas;
    }

    /// <summary>Adds a part that covers the canvas except for areas where the device hides it, such as behind a camera.</summary>
    public static Widget AddSafePart(this Widget canvas)
    {
        Widget part = canvas.AddPart("Safe area").Stretched();
        part.Add<SafeArea>();
        return part;
    }

    /// <summary>Adds a cross that closes the page.</summary>
    /// <param name="x">Pixels from the page's upper right corner to the middle of the cross.</param>
    /// <param name="y">Pixels from that corner down.</param>
    public static Button AddCloseButton(this Widget page, float x, float y)
    {
        Widget cross = page.Put(Pictures.Ui.ButtonClose, x, y).AnchoredAt(1, 1).Named("Close page");
        Button button = cross.AsButton();
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites.Pressed = Pictures.Ui.ButtonClosePressed;
        return button;
    }
}
