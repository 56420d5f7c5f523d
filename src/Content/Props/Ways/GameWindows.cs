using LanguageLocalization.Core;
using static Content.Pictures.Vehicles;

namespace Content.Ways;

/// <summary>The window about a game that is not there: what opens it needs a canvas, the template, and how large it gets.</summary>
internal static class GameWindows
{
    private const float MIDDLE = 190; // pixels above its tip

    public static readonly Asset<GameObject> Template = new("Street/Window", MakeWindow);

    public static Canvas AddCanvasForWindows(this Piece scenery)
    {
        Canvas canvas = scenery.Joint("Windows about games").GameObject.AddComponent<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 1;
        return canvas;
    }

    /// <param name="size">Units a pixel.</param>
    public static StreetPopUpHandler.PopupAnimationProperties Opening(float size) =>
        new() { WaitTime = 4, EndScale = new Vector2(size), offsetFromCameraBounds = new Vector2(3.4f, 2.4f) };

    // By its tip. The family's name is on it in pictures only.
    private static GameObject MakeWindow()
    {
        Widget window = Widget.Loose("Window about a game").Scaled(0);
        Widget sheet = window.Put(GamePopup, 0, MIDDLE);
        StreetPopUp popup = window.Add<StreetPopUp>();
        popup.Icon = sheet.Put(MapPlace, 0, -330).Sized(84, 84).Image;
        popup.SampleImages = [.. (new float[] { -164, 0, 164 }).Select(x => sheet.Put(MapPlace, x, -198).Sized(84, 84).Image)];
        popup.TallowaySign = new StreetPopUp.Sign { GameObject = sheet.Part("Sign").GameObject };
        Widget soon = sheet.Put(SignSoon, 188, -330).Scaled(0.8f);
        popup.GameName = soon.Add<LocalizedText>();
        popup.GameName.Text = soon.Part("Words", 0, 62).Sized(150, 40).Write(26, Palette.Plum);
        popup.OkButton = sheet.Put(Pictures.Ui.ButtonYes, 0, -46).Scaled(0.8f).Pressable();
        return window.GameObject;
    }
}
