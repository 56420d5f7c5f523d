using LanguageLocalization.Core;
using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>
/// The small window about a game of the family that is not installed or not published yet. Signs, bubbles and maps open it: see
/// <see cref="StreetPopUp"/>.
/// </summary>
internal static class GameWindows
{
    private const float IMAGE_SIZE = 84; // pixels

    public static readonly Asset<GameObject> Template = new("Street/Window", MakeWindow);

    /// <summary>Adds the canvas on which the windows open, in front of the room.</summary>
    public static Canvas AddCanvasForWindows(this Piece scenery)
    {
        Canvas canvas = scenery.AddPivot("Windows about games").GameObject.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 1;
        return canvas;
    }

    /// <summary>Returns how a window opens.</summary>
    /// <param name="scale">Size of the open window, in units for each of its pixels.</param>
    public static StreetPopUpHandler.PopupAnimationProperties Opening(float scale) =>
        new() { WaitTime = 4, EndScale = new Vector2(scale), offsetFromCameraBounds = new Vector2(3.4f, 2.4f) };

    // The window's pivot is its tip, out of which it grows. Its pictures are above that.
    private static GameObject MakeWindow()
    {
        Widget window = Widget.Detached("Window about a game").Scaled(0);
        Widget sheet = window.Put(GamePopup, 0, 190);
        StreetPopUp popup = window.Add<StreetPopUp>();
        popup.Icon = AddImage(0, -330);
        popup.SampleImages = [AddImage(-164, -198), AddImage(0, -198), AddImage(164, -198)];
        // empty: the name is part of the pictures
        popup.TallowaySign = new StreetPopUp.Sign { GameObject = sheet.AddPart("Sign").GameObject };
        Widget comingSoon = sheet.Put(SignSoon, 188, -330).Scaled(0.8f);
        popup.GameName = comingSoon.Add<LocalizedText>();
        popup.GameName.Text = comingSoon.AddPart("Words", 0, 62).Sized(150, 40).AsText(size: 26, Palette.Plum);
        popup.OkButton = sheet.Put(Pictures.Ui.ButtonYes, 0, -46).Scaled(0.8f).AsButton();
        return window.GameObject;

        Image AddImage(float x, float y) => sheet.Put(MapPlace, x, y).Sized(IMAGE_SIZE, IMAGE_SIZE).Image;
    }
}
