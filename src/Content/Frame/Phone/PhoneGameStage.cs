using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// Adds the place where the games of the toy phone are played. It is far above every room and has a camera of its own. When a game starts,
/// a copy of the phone turns on its side and grows until its screen fills the window.
/// </summary>
internal static class PhoneGameStage
{
    private const float STAGE_Y = 1000; // units

    public static void Build()
    {
        var stage = new GameObject("Phone games");
        stage.Transform.Y = STAGE_Y;
        Widget canvas = Widget.Overlay("Phone game screen", CanvasOrder.PHONE_GAMES);

        PhoneMiniGameAnimation animation = stage.AddComponent<PhoneMiniGameAnimation>();
        animation.originalPhoneCanvasUniformScale = 1;
        animation.scaledPhoneCanvasUniformScale = 3.5f; // makes the phone's screen larger than any window
        animation.canvasTransform = AddPhoneCopy(canvas).Rect;
        animation.phoneMiniGameUI = PhoneGameScreen.AddTo(canvas);
        animation.miniGameCamera = AddCamera(stage.Transform);
    }

    /// <summary>
    /// Adds the picture of the phone that turns and grows. It takes the place of the phone that the child was using, so it must look the
    /// same and lie at the same spot.
    /// </summary>
    private static Widget AddPhoneCopy(Widget canvas)
    {
        const float SHIELD_SIZE = 4000; // pixels: larger than any window

        Widget phone = canvas.AddPart("Phone", 0, ToyPhone.MIDDLE_Y);

        // Keeps touches from the room behind the phone.
        phone.AddPart("Shield").Sized(SHIELD_SIZE, SHIELD_SIZE).Add<Image>().Color = Color.Clear;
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
        camera.Depth = 1; // draws after the room's camera
        camera.IsEnabled = false; // until a game is played
        return camera;
    }
}
