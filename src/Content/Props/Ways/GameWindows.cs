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
        canvas.SortingOrder = CanvasOrder.GAME - 1; // behind the menus
        return canvas;
    }

    /// <summary>Returns how a window opens: it grows, waits for some seconds and shrinks again.</summary>
    /// <param name="scale">The size of the open window, in units per pixel.</param>
    public static StreetPopUpHandler.PopupAnimationProperties Opening(float scale) => new()
    {
        WaitTime = 4, // seconds
        EndScale = new Vector2(scale),
        offsetFromCameraBounds = new Vector2(3.4f, 2.4f), // units from the window's tip to the edges of the screen, at least
    };

    /// <summary>
    /// Makes the template of a window. Its pivot is its tip, out of which the window grows. All its pictures are above that.
    /// </summary>
    private static GameObject MakeWindow()
    {
        Widget window = Widget.Detached("Window about a game").Scaled(0); // invisible until it grows
        Widget sheet = window.Put(GamePopup, 0, 190);
        StreetPopUp popup = window.Add<StreetPopUp>();
        popup.Icon = AddImage(0, -330);
        popup.SampleImages = [AddImage(-164, -198), AddImage(0, -198), AddImage(164, -198)];

        // The component wants a sign with the name of the family. This one is empty, because the name is drawn in the pictures.
        popup.TallowaySign = new StreetPopUp.Sign { GameObject = sheet.AddPart("Sign").GameObject };

        // Despite its name, GameName says "coming soon".
        Widget comingSoon = sheet.Put(SignSoon, 188, -330).Scaled(0.8f);
        popup.GameName = comingSoon.Add<LocalizedText>();
        popup.GameName.Text = comingSoon.AddPart("Words", 0, 62).Sized(150, 40).AsText(size: 26, Palette.Plum);
        popup.OkButton = sheet.Put(Pictures.Ui.ButtonYes, 0, -46).Scaled(0.8f).AsButton();
        return window.GameObject;

        Image AddImage(float x, float y) => sheet.Put(MapPlace, x, y).Sized(IMAGE_SIZE, IMAGE_SIZE).Image;
    }
}
