using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A camera that photographs the people in front of a backdrop. The photograph appears on a computer, and comes out of a printer. A toy
/// bird hops on the camera, for people to look at.
/// </summary>
public static class PortraitCameras
{
    private const float PHOTOGRAPH_WIDTH = 150; // pixels on the computer's screen
    private const float PHOTOGRAPH_HEIGHT = 100; // pixels on the computer's screen
    private const float PRINTING_DELAY = 0.9f; // seconds from the photograph until the paper comes out of the printer

    /// <summary>Adds the camera with its foot at this position, and its computer and printer on a table.</summary>
    /// <param name="sitterX">The x of the middle of what is photographed.</param>
    /// <param name="sitterY">The y of the middle of what is photographed.</param>
    /// <param name="table">The table on which the computer and the printer stand.</param>
    public static void AddPortraitCamera(this Stage room, float x, float y, float sitterX, float sitterY, Piece table)
    {
        Piece camera = room.AddFurniture("Portrait camera", x, y, shadowRadius: 56).Layers(StudioCamera);
        Piece bird = camera.Put(StudioCameraBird, -22, -260);
        CameraWithPrinter lens = camera.Add<CameraWithPrinter>(); // takes the photographs, and shows them on screen and paper
        lens.cameraClickable = camera.Clickable;
        lens.pictiureToTakePositionGameobject = room.AddPivot("Sitter", sitterX, sitterY).GameObject;
        lens.printedPictureSize = new Vector2(PHOTOGRAPH_WIDTH, PHOTOGRAPH_HEIGHT);
        lens.pictureZoom = 0.3f; // the height of what is photographed, as a share of the screen's height
        lens.pictureQuality = 2; // twice as many pixels across and upwards as the screen shows
        (ActionGameObjectAnimator pictures, SpriteRenderer screen) = table.AddComputer(-50, -118);
        (Switch printed, SpriteRenderer paper) = table.AddPrinter(80, -118);
        lens.computerAnimation = pictures;
        lens.spriteRendererComputerToChangeArray = [screen];
        lens.spriteRendererPaperToChangeArray = [paper];
        camera.Pressed().CountsAsTap();
        camera.Tapped().Wobbles().Hops(bird, height: 22).Sounds(Sounds.House.Camera)
            .TurnsOff(printed).After(PRINTING_DELAY).TurnsOn(printed);
    }

    /// <summary>Adds the computer.</summary>
    /// <returns>The pictures on the screen, which change at each touch, and the first of them, which shows the photograph.</returns>
    private static (ActionGameObjectAnimator Pictures, SpriteRenderer Photograph) AddComputer(this Piece table, float x, float y)
    {
        Piece computer = table.AddGroup("Computer", x, y).Layers(Computer);
        Piece screen = computer.AddGroup("Screen", -75, -30).Glowing();
        SpriteRenderer photograph = screen.Film(ComputerScreen1);
        Piece[] otherPictures = screen.PutEach(ComputerScreen2, ComputerScreen3, ComputerScreen4);
        ActionGameObjectAnimator pictures =
            computer.AddPartStepAnimation([Piece.Wrap(photograph.GameObject), .. otherPictures]).Looping();
        computer.Pressed().Sounds(Sounds.Switch.Beep).Does(pictures.Execute);
        return (pictures, photograph);
    }

    /// <summary>Adds the printer.</summary>
    /// <returns>A switch that is on while the paper is out of the printer, and what shows the photograph on the paper.</returns>
    private static (Switch Printed, SpriteRenderer Photograph) AddPrinter(this Piece table, float x, float y)
    {
        Piece printer = table.AddGroup("Printer", x, y).Layers(PrinterBack);
        Piece paper = printer.AddGroup("Paper", -37, -32).Layers(PrinterPaper);
        Piece photograph = paper.AddGroup("Photograph").Scaled(0.5f); // half as large as on the computer's screen
        paper.KeepsRoomFromSliding().WobblesWhenPressed(Sounds.House.Page);
        printer.Put(PrinterFront).WobblesWhenPressed(Sounds.Tap.Plop);
        Switch printed = printer.AddSwitch().Moves(paper, 0, -20, seconds: 0.8f);
        printed.TurnedOn.Sounds(Sounds.PictureMachine.Printer);
        return (printed, photograph.Renderer);
    }
}
