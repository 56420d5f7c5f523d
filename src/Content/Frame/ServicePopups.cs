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

    /// <summary>Adds the popups to the main scene. They stay hidden until <see cref="UIScreenManager"/> is told to show one.</summary>
    public static void Build()
    {
        Widget canvas = Widget.Overlay("Service popups", CanvasOrder.SERVICE_POPUPS);
        UIScreenManager popups = canvas.Add<UIScreenManager>();

        popups.PopupNoSpace = canvas.AddPopup<UIPopupNoSpace>(PopupSpace, Texts.ERROR_MESSAGES_NO_SPACE);
        popups.PopupNoSpace.Exit = popups.PopupNoSpace.AddButton("OK");

        popups.BigPopupCoreApp = canvas.AddPopup<UIBigPopupCoreApp>(PopupParents, Texts.POPUP_GAME_SHARING_LUMARET);
        popups.BigPopupCoreApp.goToStoreButton = popups.BigPopupCoreApp.AddButton("Store", x: 110);
        popups.BigPopupCoreApp.exitButton = popups.BigPopupCoreApp.AddButton("Close", x: -110);

        popups.PopupCoreApp = canvas.AddPopup<UISmallPopupCoreApp>(PopupParents, Texts.POPUP_BATTERY_OPTIMIZATION_LUMARET);
        popups.PopupCoreApp.exitButton = popups.PopupCoreApp.AddButton("OK");

        // This popup comes last, and so is in front of the others: a button of another popup may open it.
        popups.PopupMessage = canvas.AddPopup<UIPopupMessage>(PopupQuestion, Texts.ERROR_MESSAGES_NO_INTERNET);
        popups.PopupMessage.AddButton("OK").GameObject.AddComponent<UICloseButton>().Target = popups.PopupMessage;

        // Panels and buttons are still without pictures. This component gives them those of App.Informations when the game starts.
        canvas.Add<UITextureSetter>().Popups =
            [popups.PopupMessage, popups.PopupNoSpace, popups.BigPopupCoreApp, popups.PopupCoreApp];
    }

    /// <summary>Adds a popup without buttons: a sheet that dims the screen, with a panel, a picture and a message.</summary>
    /// <param name="picture">Shows what the message is about.</param>
    /// <param name="messageKey">One of <see cref="Texts"/>.</param>
    private static T AddPopup<T>(this Widget canvas, Picture picture, string messageKey) where T : UIPopup, new()
    {
        Widget sheet = canvas.AddCover(typeof(T).Name, Palette.Dim);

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
    /// <param name="x">The distance of the button's middle from that of the popup, in pixels.</param>
    private static Button AddButton(this UIPopup popup, string name, float x = 0)
    {
        const float BUTTONS_Y = 270; // pixels below the middle of the popup

        // Some popups animate the scale of their buttons. So it is the holder, not the button, that has the larger scale.
        Widget holder = new Widget((RectTransform)popup.Transform).AddPart(name, x, BUTTONS_Y).Scaled(1.3f);
        Widget face = holder.AddPart("Button");
        Image image = face.Add<Image>();
        Button button = face.Add<Button>();
        button.TargetGraphic = image;
        return button;
    }
}
