using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A camera with a bird to look at. Whoever stands before its backdrop is seen on a computer, and printed.</summary>
public static class PortraitCameras
{
    /// <param name="sitterX">With the next, the middle of what it sees.</param>
    /// <param name="table">With a computer and a printer.</param>
    public static void AddPortraitCamera(this Stage room, float x, float y, float sitterX, float sitterY, Piece table)
    {
        Piece camera = room.Stand("Portrait camera", x, y, shadow: 56).Layers(StudioCamera);
        Piece bird = camera.Put(StudioCameraBird, -22, -260);
        CameraWithPrinter works = camera.Add<CameraWithPrinter>();
        works.cameraClickable = camera.Clickable;
        works.pictiureToTakePositionGameobject = room.Joint("Sitter", sitterX, sitterY).GameObject;
        works.printedPictureSize = new Vector2(150, 100);
        works.pictureZoom = 0.3f;
        works.pictureQuality = 2;
        (works.computerAnimation, SpriteRenderer screen) = table.AddComputer(-50, -118);
        (Switch printed, SpriteRenderer paper) = table.AddPrinter(80, -118);
        works.spriteRendererComputerToChangeArray = [screen];
        works.spriteRendererPaperToChangeArray = [paper];
        camera.Pressed().CountsAsTap();
        camera.Tapped().Wobbles().Hops(bird, height: 22).Sounds(Sounds.House.Camera)
            .TurnsOff(printed).After(0.9f).TurnsOn(printed);
    }

    // Its first picture is the photograph; a touch shows the next.
    private static (ActionGameObjectAnimator Pictures, SpriteRenderer Photograph) AddComputer(this Piece table, float x, float y)
    {
        Piece computer = table.Thing("Computer", x, y).Layers(Computer);
        Piece screen = computer.Thing("Screen", -75, -30).Glowing();
        SpriteRenderer photograph = screen.Film(ComputerScreen1);
        ActionGameObjectAnimator pictures = computer.FlipBook(
            [Piece.Wrap(photograph.GameObject), .. screen.PutEach(ComputerScreen2, ComputerScreen3, ComputerScreen4)]).Looping();
        computer.Pressed().Sounds(Sounds.Switch.Beep).Does(pictures.Execute);
        return (pictures, photograph);
    }

    private static (Switch Printed, SpriteRenderer Photograph) AddPrinter(this Piece table, float x, float y)
    {
        Piece printer = table.Thing("Printer", x, y).Layers(PrinterBack);
        Piece paper = printer.Thing("Paper", -37, -32).Layers(PrinterPaper);
        Piece photograph = paper.Thing("Photograph").Scaled(0.5f); // half the screen's
        paper.KeepsTheFinger().Answers(Sounds.House.Page);
        printer.Put(PrinterFront).Answers(Sounds.Tap.Plop);
        Switch printed = printer.Switch().Moves(paper, 0, -20, seconds: 0.8f);
        printed.TurnedOn.Sounds(Sounds.Pictures.Printer);
        return (printed, photograph.Renderer);
    }
}
