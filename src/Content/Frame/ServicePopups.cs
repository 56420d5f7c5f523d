using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>The four popups for grown-ups. Their panels and buttons are bare, and get this app's pictures at the start.</summary>
internal static class ServicePopups
{
    private const float WIDTH = 680;
    private const float HEIGHT = 590;
    private const float BUTTONS_Y = 270;
    private const float BUTTON_SCALE = 1.3f;

    public static void Build()
    {
        Widget canvas = Widget.Overlay("Service popups", CanvasOrder.SERVICE_POPUPS);
        UIScreenManager popups = canvas.Add<UIScreenManager>();

        popups.PopupNoSpace = canvas.AddPopup<UIPopupNoSpace>(PopupSpace, Texts.ERROR_MESSAGES_NO_SPACE, out Widget popup);
        popups.PopupNoSpace.Exit = popup.AddButton("OK");

        popups.BigPopupCoreApp = canvas.AddPopup<UIBigPopupCoreApp>(PopupParents, Texts.POPUP_GAME_SHARING_LUMARET, out popup);
        popups.BigPopupCoreApp.goToStoreButton = popup.AddButton("Store", x: 110);
        popups.BigPopupCoreApp.exitButton = popup.AddButton("Close", x: -110);

        popups.PopupCoreApp = canvas.AddPopup<UISmallPopupCoreApp>(PopupParents, Texts.POPUP_BATTERY_OPTIMIZATION_LUMARET, out popup);
        popups.PopupCoreApp.exitButton = popup.AddButton("OK");

        // In front of the others, for one of them may lead to it.
        popups.PopupMessage = canvas.AddPopup<UIPopupMessage>(PopupQuestion, Texts.ERROR_MESSAGES_NO_INTERNET, out popup);
        popup.AddButton("OK").GameObject.AddComponent<UICloseButton>().Target = popups.PopupMessage;

        canvas.Add<UITextureSetter>().Popups =
            [popups.PopupMessage, popups.PopupNoSpace, popups.BigPopupCoreApp, popups.PopupCoreApp];
    }

    private static T AddPopup<T>(this Widget canvas, Picture picture, string key, out Widget sheet) where T : UIPopup, new()
    {
        sheet = canvas.Cover(typeof(T).Name, Palette.Dim);

        // Getting its picture shrinks the panel to that picture's size; the fitter stretches it again.
        Widget panel = sheet.Part("Frame", 0, -20).Sized(WIDTH, HEIGHT).Part("Panel");
        panel.Add<Image>().Type = ImageType.Sliced;
        AspectFitter fitter = panel.Add<AspectFitter>();
        fitter.Mode = AspectMode.FitInParent;
        fitter.AspectRatio = WIDTH / HEIGHT;

        sheet.Put(picture, 0, -90).Scaled(0.94f);
        T popup = sheet.Add<T>();
        popup.HideOnStart = true;
        popup.Message = sheet.Say(key, 30, Palette.Plum, 0, 138).Sized(WIDTH - 100, 116).GameObject.GetRequiredComponent<Text>();
        return popup;
    }

    // A popup scales its buttons itself, so each sits in a holder of the size that they should have.
    private static Button AddButton(this Widget popup, string name, float x = 0)
    {
        Widget face = popup.Part(name, x, BUTTONS_Y).Scaled(BUTTON_SCALE).Part("Button");
        Image image = face.Add<Image>();
        Button button = face.Add<Button>();
        button.TargetGraphic = image;
        return button;
    }
}
