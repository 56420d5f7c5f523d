using Framework.Extensions;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>Where the phone's games are played: far above every room, under a camera of their own.</summary>
internal static class PhoneGameStage
{
    private const float HIGH_ABOVE = 1000; // units

    // Its screen, turned on its side, is then larger than any window.
    private const float PHONE_FILLS_SCREEN = 3.4f;

    public static void Build()
    {
        var stage = new GameObject("Phone games");
        stage.Transform.Y = HIGH_ABOVE;
        Widget canvas = Widget.Overlay("Phone game screen", CanvasOrder.PHONE_GAMES);

        PhoneMiniGameAnimation animation = stage.AddComponent<PhoneMiniGameAnimation>();
        (animation.originalPhoneCanvasUniformScale, animation.scaledPhoneCanvasUniformScale) = (1, PHONE_FILLS_SCREEN);
        animation.canvasTransform = AddPhone(canvas).Rect;
        animation.phoneMiniGameUI = PhoneGameScreen.AddTo(canvas);
        animation.miniGameCamera = AddCamera(stage.Transform);
    }

    private static Widget AddPhone(Widget canvas)
    {
        Widget phone = canvas.Part("Phone");
        phone.Put(PhoneBody);
        phone.Put(PhoneScreen);
        phone.GameObject.IsActiveSelf = false;
        return phone;
    }

    private static Camera AddCamera(Transform stage)
    {
        Camera camera = new GameObject("Camera", stage).AddComponent<Camera>();
        (camera.OrthographicSize, camera.BackgroundColor, camera.Depth) = (Board.Units(Board.HEIGHT / 2), Palette.Sky, 1);
        camera.IsEnabled = false;
        return camera;
    }
}
