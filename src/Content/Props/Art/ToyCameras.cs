using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A duck with a lens. A tap on it shows what is around it on a screen that can be anywhere else in the room.</summary>
public static class ToyCameras
{
    private const string EYE = "Toy camera/Eye";
    private const string SCREEN = "Toy camera/Screen";
    private const float SEES_FROM = -10; // units before the room

    private static readonly Fitting _lens = Fitting.Of<Camera>(EYE, (lens, _) =>
    {
        lens.OrthographicSize = 1.4f;
        lens.IsEnabled = false;
        lens.GetRequiredComponent<CameraCapture>().cam = lens;
    });

    public static void AddToyCamera(this Stage room, float x, float y, float screenX, float screenY)
    {
        Toy screen = room.Toy("Hand screen", Stuff.Plastic, screenX, screenY, look =>
        {
            look.Film(HandScreenBlank);
            look.Put(HandScreenFrame);
        }).Says(Sounds.Switch.Beep);
        screen.Root.Marked(SCREEN); // either may be carried to another place and back

        Toy duck = room.Toy(ToyCamera, Stuff.Plastic, x, y).Says(Sounds.House.Camera).UsedWhenGiven();
        Piece up = duck.Look.Put(ToyCameraButton, 30, -66);
        Piece down = duck.Look.Put(ToyCameraButtonPressed, 30, -66);
        Piece eye = duck.Root.Joint("Eye", 0, -190).Marked(EYE);
        eye.Transform.LocalZ = SEES_FROM;

        CameraCapture capture = eye.Add<CameraCapture>();
        DynamicGetReference shown = eye.Add<DynamicGetReference>();
        shown.crossSceneReference = Fittings.ReferenceTo(SCREEN);
        shown.serializableType = typeof(Draggable);
        duck.Tapped.Hides(duck.Look).Event.WireCall(() => capture.Capture(shown.Supplied<Draggable>(), TextureFormat.Rgba32, 2));
        duck.Tapped.Shows(duck.Look).Flashes(down, seconds: 0.3f);
    }
}
