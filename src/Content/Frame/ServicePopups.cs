using Framework.UI;
using static Content.Pictures.Ui;

namespace Content;

/// <summary>
/// Four popups with messages for grown-ups. They say that the disk is full, that there is no internet, that the family's core app is
/// needed, or that the device's battery saving keeps that app from running.
/// </summary>
internal static class ServicePopups
{
    private const float WIDTH = 680; // pixels
    private const float HEIGHT = 590; // pixels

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

        // This popup comes last, and so is in front of the others: a button of another popup may open it.
        popups.PopupMessage = canvas.AddPopup<UIPopupMessage>(PopupQuestion, Texts.ERROR_MESSAGES_NO_INTERNET, out popup);
        popup.AddButton("OK").GameObject.AddComponent<UICloseButton>().Target = popups.PopupMessage;

        // Panels and buttons are still without pictures. This component gives them those of App.Informations when the game starts.
        canvas.Add<UITextureSetter>().Popups =
            [popups.PopupMessage, popups.PopupNoSpace, popups.BigPopupCoreApp, popups.PopupCoreApp];
    }

    /// <param name="picture">Shows what the message is about.</param>
    /// <param name="messageKey">One of <see cref="Texts"/>.</param>
    /// <param name="sheet">The whole popup, to which its buttons are to be added.</param>
    private static T AddPopup<T>(this Widget canvas, Picture picture, string messageKey, out Widget sheet) where T : UIPopup, new()
    {
        sheet = canvas.AddCover(typeof(T).Name, Palette.Dim);

        // When the panel gets its picture, it shrinks to that picture's size. The fitter then stretches it to the size of the frame again.
        Widget panel = sheet.AddPart("Frame", 0, -20).Sized(WIDTH, HEIGHT).AddPart("Panel");
        panel.Add<Image>().Type = ImageType.Sliced;
        AspectFitter fitter = panel.Add<AspectFitter>();
        fitter.Mode = AspectMode.FitInParent;
        fitter.AspectRatio = WIDTH / HEIGHT;

        sheet.Put(picture, 0, -90).Scaled(0.94f);
        T popup = sheet.Add<T>();
        popup.HideOnStart = true;
        Widget message = sheet.AddText(messageKey, size: 30, Palette.Plum, x: 0, y: 138).Sized(WIDTH - 100, 116);
        popup.Message = message.GameObject.GetRequiredComponent<Text>();
        return popup;
    }

    /// <summary>Adds a button at the popup's lower edge.</summary>
    /// <param name="x">Its distance from the middle of the popup, in pixels.</param>
    private static Button AddButton(this Widget popup, string name, float x = 0)
    {
        // Some popups animate the scale of their buttons. So it is the holder, not the button, that has the larger scale.
        Widget holder = popup.AddPart(name, x, 270).Scaled(1.3f);
        Widget face = holder.AddPart("Button");
        Image image = face.Add<Image>();
        Button button = face.Add<Button>();
        button.TargetGraphic = image;
        return button;
    }
}
