using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A toy duck that is a camera, and a small screen that belongs to it. At a tap, the duck photographs what is around it, and the photograph
/// appears on the screen, wherever in the room that is.
/// </summary>
public static class ToyCameras
{
    private const string LENS = "Toy camera/Eye";
    private const string SCREEN = "Toy camera/Screen";
    private const float LENS_Z = -10; // units: in front of everything in the room

    // The Camera component is never saved, so it is added at each visit. It is off until a photograph is taken.
    private static readonly Fitting _lens = Fitting.AtEachVisit<Camera>(LENS, (lens, _) =>
    {
        lens.OrthographicSize = 1.4f;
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

        // The screen is found by its mark at each photograph, since either toy may have been carried to another place and back.
        CameraCapture capture = lens.Add<CameraCapture>();
        DynamicGetReference screen = lens.Add<DynamicGetReference>();
        screen.crossSceneReference = Fittings.ReferenceTo(SCREEN);
        screen.serializableType = typeof(Draggable);

        // The duck is hidden while it takes the photograph, or it would be in the picture.
        duck.Tapped.Hides(duck.Look).Event.WireCall(() => capture.Capture(screen.Supplied<Draggable>(), TextureFormat.Rgba32, 2));
        duck.Tapped.Shows(duck.Look).ShowsBriefly(buttonDown, seconds: 0.3f);
    }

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
