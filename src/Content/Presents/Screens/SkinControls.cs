using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// The controls by which a child gives furniture another skin, which is a new look. A button in the corner of the screen shows an icon on
/// each piece of furniture that has several skins. A tap on an icon opens the chooser above it.
/// </summary>
public static class SkinControls
{
    // Sorting orders: in front of everything in the room, but behind the strip of people at the screen's edge.
    private const int ICON_ORDER = 32000;
    private const int CHOOSER_ORDER = ICON_ORDER + 100;

    // The card of the chooser, in pixels.
    private const float CARD_Y = -210; // from the icon
    private const float CARD_WIDTH = 270;
    private const float CARD_HEIGHT = 240;

    /// <summary>The button in the upper right corner of the screen. Its badge jumps while there is a new skin.</summary>
    public static readonly Asset<Button> MenuButton = new("Menus/SkinsButton", () =>
    {
        Widget face = Widget.Detached("Corner").Put(ButtonSkins, -66, 62).AnchoredAt(1, 1).Named("Skins button");

        // Each pair is a time in seconds, and the size of the badge then.
        AnimationClip jumping = new AnimationClip(SkinsNotificationsHandler.ANIMATION_NAME) { Loops = true, Length = 1.2f }
            .Scale(AnimationClip.ITSELF, (0, 1), (0.2f, 1.7f), (0.8f, 1, Ease.OutBounce));
        face.Put(BadgeNew, -38, 36).GameObject.Animate(jumping);
        return face.AsButton();
    });

    /// <summary>The chooser: a card with a picture of the skin, an arrow on either side, and a button that applies the skin.</summary>
    public static readonly Asset<SkinController> Chooser = new("Menus/SkinChooser", () =>
    {
        Piece root = Piece.Wrap(new GameObject("Skin chooser"));
        root.AtSortingOrder(CHOOSER_ORDER);
        Piece card = root.AddGroup("Card", 0, CARD_Y);
        SpriteRenderer panel = card.Put(Panel).Renderer;
        panel.DrawMode = SpriteDrawMode.Sliced;
        panel.Size = new Vector2(CARD_WIDTH, CARD_HEIGHT) / Sprite.DEFAULT_PIXELS_PER_UNIT;
        Piece preview = card.Put(DayGift, 0, -14).Scaled(1.35f); // SkinController replaces this picture by that of the skin
        card.TouchArea(0, 0, CARD_WIDTH, CARD_HEIGHT); // keeps touches from what lies behind the card

        SkinController chooser = root.Add<SkinController>();
        chooser.skinPreviewIcon = preview.Renderer;
        chooser.previousSkinButton = card.AddButton(ButtonLeft, -146, 0, Sounds.Ui.Swipe);
        chooser.nextSkinButton = card.AddButton(ButtonRight, 146, 0, Sounds.Ui.Swipe);
        chooser.applySkinButton = card.AddButton(ButtonYes, 0, 112, Sounds.Magic.Sparkle);

        // Whenever an arrow shows another skin, its picture wobbles.
        card.When(chooser.ShowNextSkin!).Wobbles(preview);
        card.When(chooser.ShowPreviousSkin!).Wobbles(preview);
        return chooser;
    });

    /// <summary>Adds the icon of a piece of furniture. It is hidden until the button in the corner shows it.</summary>
    /// <param name="iconPlace">Draws nothing else. It gets in front of everything in the room, and stays bright at night.</param>
    internal static SpriteRenderer AddSkinIcon(this Piece iconPlace)
    {
        Piece icon = iconPlace.AtSortingOrder(ICON_ORDER).Glowing().Put(ButtonRing).Named("Skin icon").Scaled(0.8f);

        // Skin knows the two marks of the icon by their order: first the usual one, and then the one for a new skin.
        Piece usualMark = icon.Put(ButtonSkins);
        usualMark.Renderer.SortingOrder = 1;
        Piece newMark = icon.AddGroup("New").Layers(ButtonSkinsOn).Hidden();
        newMark.Put(BadgeNew, 36, -36);

        icon.Pressed().Sounds(Sounds.Ui.Click);
        return icon.Hidden().Renderer;
    }

    private static Clickable AddButton(this Piece card, Picture face, float x, float y, SoundAsset sound)
    {
        Piece button = card.Put(face, x, y).Scaled(0.9f);
        button.Pressed().Wobbles();
        Clickable clickable = button.GetOrAdd<Clickable>();
        clickable.clickSound = sound;
        clickable.inputCoolDown = 0; // a child taps the arrows quickly
        return clickable;
    }
}
