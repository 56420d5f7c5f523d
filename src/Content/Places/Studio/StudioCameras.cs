using Content.Art;
using Content.Games;
using Content.Toys;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>The cameras of the art room, a copier, and the boards and screens that show their pictures.</summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place; those of drawings on a board or a line count from its middle.
/// </remarks>
internal static class StudioCameras
{
    public static void AddStudioCameras(this Stage room)
    {
        room.AddPhotoCorner();
        Holder cork = room.AddCorkBoard(1810, 215);
        cork.Drawing(DrawingFish, -130, 60);
        cork.Drawing(DrawingRainbowBegun, 0, -10);
        cork.Drawing(DrawingMum, 130, 70);
        room.AddPhotoLine(2250, 60).Drawing(DrawingFlower, -110, 90);
        room.AddInstantCamera(2250, 612);
        room.Toy(CuddlyToys.TeddyBear, 2250, 704, height: 104).Named("Model").Says(Sounds.Voice.Baby.Giggle);
        room.Toy(Balls.SoccerBall, 2332, 726);

        room.AddCopier(3670, 606).Drawing(DrawingCat, 0);
        SpriteRenderer leftScreen = room.AddScreen(3670, 200);
        SpriteRenderer rightScreen = room.AddScreen(4396, 180);
        Surface boards = room.AddFilmedStage(4043, 640, leftScreen, rightScreen);
        boards.Person(StudioPeople.Rafe, -76);
        boards.Person(StudioPeople.Celeste, 84);
        room.AddToyCamera(1130, 716, screenX: 1290, screenY: 682);
    }

    /// <summary>Adds a camera that takes portraits before a backdrop, and the computer that shows and prints them.</summary>
    private static void AddPhotoCorner(this Stage room)
    {
        Piece roll = room.Stand("Backdrop", 450, 600, shadow: 150);
        Piece cloth = roll.Put(PhotoBackdrop);
        cloth.Tapped().Wobbles().Sounds(Sounds.Door.CurtainOpen)
            .Cycles(cloth, PhotoBackdrop, PhotoBackdropMeadow, PhotoBackdropSea);
        Piece table = room.Stand("Computer table", 838, 606, shadow: 136).Layers(ComputerTable).Answers(Sounds.Tap.Wood);
        room.AddPortraitCamera(664, 656, sitterX: 435, sitterY: 480, table);
        table.Shelf(left: -134, right: 134, y: -116).MadeOf(Grounds.Wood);
        room.Person(StudioPeople.Ginny, 435, 672);
    }
}
