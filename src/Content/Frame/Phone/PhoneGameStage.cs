using static Content.Pictures.Ui;

namespace Content;

/// <summary>Where the phone's games are played: far above every room, under a camera of their own.</summary>
internal static class PhoneGameStage
{
    private const float HIGH_ABOVE = 1000; // units

    // Its screen, turned on its side, is then larger than any window.
    private const float PHONE_FILLS_SCREEN = 3.5f;
    private const float SHIELD = 4000; // pixels

    public static void Build()
    {
        var stage = new GameObject("Phone games");
        stage.Transform.Y = HIGH_ABOVE;
        Widget canvas = Widget.Overlay("Phone game screen", CanvasOrder.PHONE_GAMES);

        PhoneMiniGameAnimation animation = stage.AddComponent<PhoneMiniGameAnimation>();
        animation.originalPhoneCanvasUniformScale = 1;
        animation.scaledPhoneCanvasUniformScale = PHONE_FILLS_SCREEN;
        animation.canvasTransform = AddPhone(canvas).Rect;
        animation.phoneMiniGameUI = PhoneGameScreen.AddTo(canvas);
        animation.miniGameCamera = AddCamera(stage.Transform);
    }

    // It takes the place of the one that the child holds, and must look like it.
    private static Widget AddPhone(Widget canvas)
    {
        Widget phone = canvas.Part("Phone", 0, ToyPhone.MIDDLE_Y);
        phone.Part("Shield").Sized(SHIELD, SHIELD).Add<Image>().Color = Color.Clear; // an eager finger must hit no door behind
        phone.Put(PhoneBody);
        phone.Put(Pictures.Ui.PhoneScreen);
        phone.Put(ButtonBack, -ToyPhone.BUTTONS_X, ToyPhone.BUTTONS_Y);
        phone.Put(ButtonHome, ToyPhone.BUTTONS_X, ToyPhone.BUTTONS_Y);
        phone.GameObject.IsActiveSelf = false;
        return phone;
    }

    private static Camera AddCamera(Transform stage)
    {
        Camera camera = new GameObject("Camera", stage).AddComponent<Camera>();
        camera.OrthographicSize = Board.Units(Board.HEIGHT / 2);
        camera.BackgroundColor = Palette.Sky;
        camera.Depth = 1;
        camera.IsEnabled = false;
        return camera;
    }
}
