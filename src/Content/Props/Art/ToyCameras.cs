using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A toy duck that is a camera, and a small screen that belongs to it. At a tap, the duck photographs what is around it, and the photograph
/// appears on the screen, wherever in the room that is.
/// </summary>
public static class ToyCameras
{
    // The names by which the lens and the screen are found at each visit.
    private const string LENS = "Toy camera/Eye";
    private const string SCREEN = "Toy camera/Screen";

    private const float LENS_Z = -10; // units: in front of everything in the room
    private const float PHOTOGRAPHED_HEIGHT = 2.8f; // units
    private const float QUALITY = 2; // twice as many pixels across and upwards as the screen shows

    // The lens has a saved CameraCapture, which needs a Camera. That is never saved, so it is added at each visit, and is off until a
    // photograph is taken. The game finds this field by its type.
    private static readonly Fitting _lens = Fitting.AtEachVisit<Camera>(LENS, (lens, _) =>
    {
        lens.OrthographicSize = PHOTOGRAPHED_HEIGHT / 2;
        lens.IsEnabled = false;
        lens.GetRequiredComponent<CameraCapture>().cam = lens;
    });

    /// <summary>Adds the duck at the first position, and the screen at the second.</summary>
    public static void AddToyCamera(this Stage room, float x, float y, float screenX, float screenY)
    {
        room.AddHandScreen(screenX, screenY);

        Toy duck = room.AddToy(ToyCamera, Stuff.Plastic, x, y).SoundsWhenTapped(Sounds.House.Camera).UsedWhenGiven();
        duck.Look.Put(ToyCameraButton, 30, -66);
        Piece buttonDown = duck.Look.Put(ToyCameraButtonPressed, 30, -66);
        Piece lens = duck.Root.AddPivot("Eye", 0, -190).FindableAs(LENS);
        lens.Transform.LocalZ = LENS_Z;

        // The screen is found by its name at each photograph. Either toy may have been carried to another place and back, and is a new
        // object then.
        CameraCapture capture = lens.Add<CameraCapture>();
        DynamicGetReference screen = lens.Add<DynamicGetReference>();
        screen.crossSceneReference = FindableObjects.ReferenceTo(SCREEN);
        screen.serializableType = typeof(Draggable);

        // A tap does these three things in this order: the duck would be in its own photograph if it were not hidden.
        duck.Tapped.Hides(duck.Look);
        duck.Tapped.Event.WireCall(() => capture.Capture(screen.Supplied<Draggable>(), TextureFormat.Rgba32, QUALITY));
        duck.Tapped.Shows(duck.Look);
        duck.Tapped.ShowsBriefly(buttonDown, seconds: 0.3f);
    }

    /// <summary>Adds the small screen, which is blank until the duck takes a photograph.</summary>
    private static void AddHandScreen(this Stage room, float x, float y)
    {
        Toy screen = room.AddToy("Hand screen", Stuff.Plastic, x, y, look =>
        {
            look.Film(HandScreenBlank);
            look.Put(HandScreenFrame);
        }).SoundsWhenTapped(Sounds.Switch.Beep);
        screen.Root.FindableAs(SCREEN);
    }
}
