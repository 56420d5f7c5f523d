using static Content.Pictures.Promo;

namespace Content;

/// <summary>
/// The template of a window with a sum, which a grown-up has to solve before the game opens another program or a web page
/// (<see cref="ParentalGate"/>). A tap beside the window closes it.
/// </summary>
public static class ParentsGate
{
    private const int KEY_COUNT = 9; // the digits from 1 to 9
    private const int KEYS_IN_ROW = 3;

    // Positions are pixels from the middle of the window.
    private const float SUM_Y = -156;
    private const float FIRST_KEY_X = 4; // to the right of the picture of the parents
    private const float FIRST_KEY_Y = -24;
    private const float KEY_SPACING = 120;

    private const float KEYS_PER_SECOND = 40; // they appear one after another
    private const float OPENING_SECONDS = 0.3f;

    private static readonly Color _textColor = Color.Hex(0x5b6fd0);

    public static readonly Asset<ParentalGate> Template = new("Menus/ParentsGate", () =>
    {
        Widget canvas = Widget.Overlay("Parents' gate", CanvasOrder.PARENTS_GATE);
        Widget dim = canvas.AddCover("Dim", Palette.Dim);
        Widget window = dim.AddPart("Window", 0, 16);

        // A button that does nothing, so that a touch on the window doesn't close it.
        Button paper = window.Put(Gate).Touchable().Add<Button>();
        paper.Transition = SelectableTransition.None;

        window.Put(Pictures.Ui.PopupParents, -206, 130).Scaled(0.74f);

        // The sum, from left to right: a number, a plus, a number, an equals sign, and a place for the answer.
        Text[] numbers = [window.AddNumber(-200), window.AddNumber(0)];
        window.Put(GatePlus, -100, SUM_Y);
        window.Put(GateEquals, 100, SUM_Y);
        window.Put(GateAnswer, 200, SUM_Y);

        var keys = new Button[KEY_COUNT];
        for (int i = 0; i < KEY_COUNT; i++) keys[i] = window.AddKey(i);
        AnimationChainEnableElements appearing = window.Add<AnimationChainEnableElements>();
        appearing.gameObjectsToEnable = [.. keys.Select(key => key.GameObject)];
        appearing.elementsPerSecond = KEYS_PER_SECOND;

        // The whole dim sheet is the button that closes the window, so that a child who came here by mistake needn't hit the cross. The
        // cross is the picture of that button, and changes while it is pressed.
        Widget cross = window.Put(Pictures.Ui.ButtonClose, 366, -296).Touchable();
        Button close = dim.Add<Button>().WithPictures(cross.Image, Pictures.Ui.ButtonClosePressed);

        ParentalGate gate = canvas.Add<ParentalGate>();
        gate.SetParts(keys, numbers, close);
        canvas.GameObject.Animate(new AnimationClip("Opening")
            .Alpha("Dim", (0, 0), (OPENING_SECONDS, Palette.Dim.A))
            .Scale("Dim/Window", (0, 0.6f), (OPENING_SECONDS, 1, Ease.OutBack)));
        return gate;
    });

    private static Text AddNumber(this Widget window, float x)
    {
        window.Put(GatePlace, x, SUM_Y);
        return window.AddPart("Number", x, SUM_Y).Sized(96, 104).AsText(size: 84, _textColor);
    }

    private static Button AddKey(this Widget window, int index)
    {
        string picture = $"promo/gate-key-{index + 1}"; // each digit has a picture, and another one that ends in "-pressed"
        float x = FIRST_KEY_X + index % KEYS_IN_ROW * KEY_SPACING;
        float y = FIRST_KEY_Y + index / KEYS_IN_ROW * KEY_SPACING;
        Widget key = window.Put(Pictures.Named(picture), x, y).Touchable();
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Coming").Scale(AnimationClip.ITSELF, (0, 0), (0.2f, 1, Ease.OutBack)));
        controller.AddTriggeredState(new AnimationClip("Tapped")
            .Scale(AnimationClip.ITSELF, (0, 1), (0.08f, 0.86f), (0.3f, 1, Ease.OutBack)));
        key.Add<Animator>().Controller = controller;
        return key.Add<Button>().WithPictures(key.Image, Pictures.Named($"{picture}-pressed"));
    }

    /// <param name="face">The image that changes while the button is pressed.</param>
    private static Button WithPictures(this Button button, Image face, Picture pressed)
    {
        button.TargetGraphic = face;
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites.Pressed = pressed;
        return button;
    }
}
