using Content.Art;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>All that takes, shows, prints and copies pictures.</summary>
/// <remarks>
/// From 300 to 980 the photo corner: backdrop, camera, screen and printer. The pin board hangs from 1600 to 2020, with the pupils'
/// desks below it. From 2060 to 2440 the instant camera, below the line on which photographs dry. From 3560 to 3780 the copier,
/// with a screen above it, and from 3800 to 4440 the stage with its camera and the other screen. The toy camera lies on the floor.
/// </remarks>
internal static class StudioCameras
{
    public static void AddStudioCameras(this Stage room)
    {
        room.AddPhotoCorner();
        Holder cork = room.AddCorkBoard(1810, 215);
        cork.Drawing(DrawingFish, -130, 60);
        cork.Drawing(DrawingMum, 130, 70);
        room.AddPhotoLine(2250, 60).Drawing(DrawingFlower, -110, 90);
        room.AddInstantCamera(2250, 612);
        room.Toy(Icons.TeddyBear, Stuff.Plush, 2250, 704, high: 104).Doll().Named("Model").Says(Sounds.Voice.Baby.Giggle).Tapped.Hops();

        room.AddCopier(3670, 606).Drawing(DrawingCat, 0);
        Surface boards = room.AddFilmedStage(4043, 640, room.AddScreen(3670, 200), room.AddScreen(4396, 180));
        boards.Person(StudioPeople.Milo, -76);
        boards.Person(StudioPeople.Celeste, 84);
        room.AddToyCamera(1130, 716, 1290, 682);
    }

    private static void AddPhotoCorner(this Stage room)
    {
        room.Stand("Backdrop", 450, 600, shadow: 150).Layers(PhotoBackdrop).Answers(Sounds.Door.CurtainOpen);
        Piece table = room.Stand("Computer table", 838, 606, shadow: 136).Layers(ComputerTable).Answers(Sounds.Tap.Wood);
        room.AddPortraitCamera(664, 656, sitterX: 435, sitterY: 480, table);
        room.Person(StudioPeople.Ginny, 435, 672);
    }
}
