namespace Content;

/// <summary>What the pages over the game have in common: a bright sky, and a cross in the corner.</summary>
internal static class PromotionPages
{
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

    /// <summary>Adds the part of the canvas that nothing covers, such as a camera in the screen.</summary>
    public static Widget AddSafePart(this Widget canvas)
    {
        Widget part = canvas.AddPart("Safe area").Stretched();
        part.Add<SafeArea>();
        return part;
    }

    public static Button AddCross(this Widget page, float x, float y)
    {
        Widget cross = page.Put(Pictures.Ui.ButtonClose, x, y).AnchoredAt(1, 1).Named("Close page");
        Button button = cross.AsButton();
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites.Pressed = Pictures.Ui.ButtonClosePressed;
        return button;
    }
}
