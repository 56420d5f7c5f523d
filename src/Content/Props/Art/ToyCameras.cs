using Framework.Extensions;
using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A duck with a lens. A tap on it shows what is around it on a screen that can be anywhere else in the room.</summary>
public static class ToyCameras
{
    private const float SEES_FROM = -10; // units before the room

    public static void AddToyCamera(this Stage room, float x, float y, float screenX, float screenY)
    {
        Toy screen = room.Toy("Hand screen", Stuff.Plastic, screenX, screenY, look =>
        {
            look.Film(HandScreenBlank);
            look.Put(HandScreenFrame);
        }).Says(Sounds.Switch.Beep);

        Toy duck = room.Toy(ToyCamera, Stuff.Plastic, x, y).Says(Sounds.House.Camera);
        Piece up = duck.Look.Put(ToyCameraButton, 30, -66), down = duck.Look.Put(ToyCameraButtonPressed, 30, -66);
        Piece eye = duck.Root.Joint("Eye", 0, -70);
        eye.Transform.LocalZ = SEES_FROM;
        Camera lens = eye.Add<Camera>();
        (lens.OrthographicSize, lens.IsEnabled) = (1.1f, false);

        CameraCapture capture = duck.Root.Add<CameraCapture>();
        (capture.cam, Draggable shown) = (lens, screen.Draggable);
        duck.Tapped.Hides(duck.Look).Event.WireCall(() => capture.Capture(shown, TextureFormat.Rgba32, 2));
        duck.Tapped.Shows(duck.Look).Flashes(down, seconds: 0.3f);
    }
}
