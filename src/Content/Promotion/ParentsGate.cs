using static Content.Pictures.Promo;

namespace Content;

/// <summary>The sum that a grown-up solves before the game leads out of itself. A tap anywhere beside it takes it away.</summary>
public static class ParentsGate
{
    private const float SUM_Y = -156;
    private const float KEYS_X = 4;
    private const float KEYS_Y = -24;
    private const float KEY_STEP = 120;
    private const float KEYS_A_SECOND = 40;
    private const float OPENS_IN = 0.3f;

    private static readonly Color _ink = Color.Hex(0x5b6fd0);

    public static readonly Asset<ParentalGate> Template = new("Menus/ParentsGate", () =>
    {
        Widget canvas = Widget.Overlay("Parents' gate", CanvasOrder.PARENTS_GATE);
        Widget dim = canvas.AddCover("Dim", Palette.Dim);
        Widget window = dim.AddPart("Window", 0, 16);
        window.Put(Gate).Touchable().Add<Button>().Transition = SelectableTransition.None; // keeps touches from the dim around it

        window.Put(Pictures.Ui.PopupParents, -206, 130).Scaled(0.74f);
        Text[] numbers = [window.AddNumber(-200), window.AddNumber(0)];
        window.Put(GatePlus, -100, SUM_Y);
        window.Put(GateEquals, 100, SUM_Y);
        window.Put(GateAnswer, 200, SUM_Y);
        Button[] keys = [.. Enumerable.Range(0, 9).Select(window.AddKey)];
        AnimationChainEnableElements coming = window.Add<AnimationChainEnableElements>();
        coming.gameObjectsToEnable = [.. keys.Select(key => key.GameObject)];
        coming.elementsPerSecond = KEYS_A_SECOND;

        // The cross is where one looks for a way out, but a child who came by mistake need not hit it.
        Widget cross = window.Put(Pictures.Ui.ButtonClose, 366, -296).Touchable();
        Button close = dim.Add<Button>().Showing(cross.Image, Pictures.Ui.ButtonClosePressed);

        ParentalGate gate = canvas.Add<ParentalGate>();
        gate.SetParts(keys, numbers, close);
        canvas.GameObject.Animate(new AnimationClip("Opening")
            .Alpha("Dim", (0, 0), (OPENS_IN, Palette.Dim.A))
            .Scale("Dim/Window", (0, 0.6f), (OPENS_IN, 1, Ease.OutBack)));
        return gate;
    });

    private static Text AddNumber(this Widget window, float x)
    {
        window.Put(GatePlace, x, SUM_Y);
        return window.AddPart("Number", x, SUM_Y).Sized(96, 104).AsText(size: 84, _ink);
    }

    private static Button AddKey(this Widget window, int index)
    {
        string name = $"promo/gate-key-{index + 1}";
        Widget key = window.Put(Pictures.Named(name), KEYS_X + index % 3 * KEY_STEP, KEYS_Y + index / 3 * KEY_STEP).Touchable();
        var controller = new AnimatorController();
        controller.AddState(new AnimationClip("Coming").Scale("", (0, 0), (0.2f, 1, Ease.OutBack)));
        controller.AddTriggeredState(new AnimationClip("Tapped").Scale("", (0, 1), (0.08f, 0.86f), (0.3f, 1, Ease.OutBack)));
        key.Add<Animator>().Controller = controller;
        return key.Add<Button>().Showing(key.Image, Pictures.Named($"{name}-pressed"));
    }

    private static Button Showing(this Button button, Image face, Picture pressed)
    {
        button.TargetGraphic = face;
        button.Transition = SelectableTransition.SpriteSwap;
        button.Sprites.Pressed = pressed;
        return button;
    }
}
