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

        // A board with children's drawings, and a line on which photographs dry.
        Holder cork = room.AddCorkBoard(1810, 215);
        cork.AddDrawing(DrawingFish, -130, 60);
        cork.AddDrawing(DrawingRainbowBegun, 0, -10);
        cork.AddDrawing(DrawingMum, 130, 70);
        room.AddPhotoLine(2250, 60).AddDrawing(DrawingFlower, -110, 90);

        // The instant camera, and what a child may photograph with it.
        room.AddInstantCamera(2250, 612);
        room.AddToy(CuddlyToys.TeddyBear, 2250, 704, height: 104).Named("Model").SoundsWhenTapped(Sounds.Voice.Baby.Giggle);
        room.AddToy(Balls.SoccerBall, 2332, 726);

        room.AddCopier(3670, 606).AddDrawing(DrawingCat, 0);

        // A stage that is filmed, between the two screens that show the film.
        SpriteRenderer leftScreen = room.AddScreen(3670, 200);
        SpriteRenderer rightScreen = room.AddScreen(4396, 180);
        Surface boards = room.AddFilmedStage(4043, 640, leftScreen, rightScreen);
        boards.AddPerson(StudioPeople.Rafe, -76);
        boards.AddPerson(StudioPeople.Celeste, 84);

        room.AddToyCamera(1130, 716, screenX: 1290, screenY: 682); // near the left end of the room
    }

    /// <summary>Adds a camera that takes portraits before a backdrop, and the computer that shows and prints them.</summary>
    private static void AddPhotoCorner(this Stage room)
    {
        Piece roll = room.AddFurniture("Backdrop", 450, 600, shadowRadius: 150);
        Piece cloth = roll.Put(PhotoBackdrop);
        cloth.Tapped().Wobbles().Sounds(Sounds.Door.CurtainOpen)
            .Cycles(cloth, PhotoBackdrop, PhotoBackdropMeadow, PhotoBackdropSea);
        Piece table = room.AddFurniture("Computer table", 838, 606, shadowRadius: 136).Layers(ComputerTable)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        room.AddPortraitCamera(664, 656, sitterX: 435, sitterY: 480, table);
        table.AddShelf(left: -134, right: 134, y: -116).MadeOf(Grounds.Wood);
        room.AddPerson(StudioPeople.Ginny, 435, 672);
    }
}
