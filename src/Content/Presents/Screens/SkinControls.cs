using static Content.Pictures.Ui;

namespace Content;

/// <summary>The skins button in the upper right corner, the icons that it shows on the furniture, and their chooser.</summary>
public static class SkinControls
{
    // Before all in the room, behind the strip of people.
    private const int ICON_ORDER = 32000;
    private const int CHOOSER_ORDER = ICON_ORDER + 100;
    private const float CHOOSER_ABOVE_ICON = 210;

    public static readonly Asset<Button> MenuButton = new("Menus/SkinsButton", () =>
    {
        Widget face = Widget.Detached("Corner").Put(ButtonSkins, -66, 62).AnchoredAt(1, 1).Named("Skins button");
        AnimationClip jumping = new AnimationClip(SkinsNotificationsHandler.ANIMATION_NAME) { Loops = true, Length = 1.2f }
            .Scale("", (0, 1), (0.2f, 1.7f), (0.8f, 1, Ease.OutBounce));
        face.Put(BadgeNew, -38, 36).GameObject.Animate(jumping);
        return face.AsButton();
    });

    public static readonly Asset<SkinController> Chooser = new("Menus/SkinChooser", () =>
    {
        Piece root = Piece.Wrap(new GameObject("Skin chooser"));
        root.AtSortingOrder(CHOOSER_ORDER);
        Piece card = root.AddGroup("Card", 0, -CHOOSER_ABOVE_ICON);
        SpriteRenderer panel = card.Put(Panel).Renderer;
        panel.DrawMode = SpriteDrawMode.Sliced;
        panel.Size = new Vector2(2.7f, 2.4f);
        Piece preview = card.Put(DayGift, 0, -14).Scaled(1.35f);
        card.TouchArea(0, 0, width: 270, height: 240); // what lies behind it is left alone

        SkinController chooser = root.Add<SkinController>();
        chooser.skinPreviewIcon = preview.Renderer;
        chooser.previousSkinButton = card.AddButton(ButtonLeft, -146, 0, Sounds.Ui.Swipe);
        chooser.nextSkinButton = card.AddButton(ButtonRight, 146, 0, Sounds.Ui.Swipe);
        chooser.applySkinButton = card.AddButton(ButtonYes, 0, 112, Sounds.Magic.Sparkle);
        new Moment(chooser.ShowNextSkin!, card, preview).Wobbles();
        new Moment(chooser.ShowPreviousSkin!, card, preview).Wobbles();
        return chooser;
    });

    /// <summary>Hidden until the skins button shows it, with one of its two marks.</summary>
    internal static SpriteRenderer AddSkinIcon(this Piece wardrobe)
    {
        Piece icon = wardrobe.AtSortingOrder(ICON_ORDER).Glowing().Put(ButtonRing).Named("Skin icon").Scaled(0.8f);
        icon.Put(ButtonSkins).Renderer.SortingOrder = 1;
        icon.AddGroup("New").Layers(ButtonSkinsOn).Hidden().Put(BadgeNew, 36, -36);
        icon.Pressed().Sounds(Sounds.Ui.Click);
        return icon.Hidden().Renderer;
    }

    private static Clickable AddButton(this Piece card, Picture face, float x, float y, SoundAsset sound)
    {
        Piece button = card.Put(face, x, y).Scaled(0.9f);
        button.Pressed().Wobbles();
        Clickable clickable = button.GetOrAdd<Clickable>();
        clickable.clickSound = sound;
        clickable.inputCoolDown = 0;
        return clickable;
    }
}
