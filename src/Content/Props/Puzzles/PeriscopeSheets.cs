namespace Content.Puzzles;

/// <summary>
/// What lies over the screen while a child looks through one of the <see cref="Periscopes"/>: a sheet that covers everything for a moment
/// on the way there and back, and the button that leads back.
/// </summary>
internal static class PeriscopeSheets
{
    private const float FADE_SECONDS = 0.7f;
    private const float EXIT_MARGIN = 62; // pixels from the upper right corner of the screen

    private static readonly Color _color = Color.Hex(0x4a3f78);
    private static readonly Vector2 _designedScreenSize = new(Board.VIEW_WIDTH, Board.HEIGHT);

    /// <summary>Adds the sheet and the button. <see cref="CorvelleSecondPeriscopeNavigator"/> finds them by their component.</summary>
    public static void AddSheet()
    {
        Widget screen = Widget.Overlay("Way into the periscope", CanvasOrder.PHONE_GAMES);
        screen.GameObject.GetRequiredComponent<CanvasScaler>().ReferenceSize = _designedScreenSize;
        CorvelleSecondCanvasManagerMG transition = screen.Add<CorvelleSecondCanvasManagerMG>();
        Color transparent = _color.WithAlpha(0);
        transition.transitionIMG = screen.AddCover("Sheet", transparent).Image;
        transition.transitionTime = FADE_SECONDS;
        transition.color1 = transparent;
        transition.color2 = _color;
        transition.exitButton = screen.Put(Pictures.Fishing.Exit, -EXIT_MARGIN, EXIT_MARGIN).AnchoredAt(1, 1).Scaled(1.15f).AsButton();
        transition.exitButton.Transition = SelectableTransition.SpriteSwap;
        transition.exitButton.Sprites = new StateSprites { Pressed = Pictures.Fishing.ExitPressed };
    }
}
