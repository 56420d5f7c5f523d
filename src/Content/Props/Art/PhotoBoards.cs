using static Content.Pictures.Pool;

namespace Content.Art;

/// <summary>
/// A board for funny photos, with a painted mermaid and a painted diver. Both have a hole in place of a face. People who are put behind the
/// board look through these holes.
/// </summary>
public static class PhotoBoards
{
    private const float HOLE_TO_CHIN = 55; // pixels from the middle of a hole down to the chin of the person behind it

    public static void AddPhotoBoard(this Stage room, float x, float y)
    {
        Piece board = room.AddFurniture("Photo board", x, y, shadowRadius: 190);
        board.AddHole("Mermaid", -92, -226);
        board.AddHole("Diver", 98, -190);
        Piece flash = board.AddGroup("Flash", 0, -330).Glowing().Layers(Pictures.Studio.PhotoFlash);

        // Only the foot of the board takes touches. Elsewhere, a finger reaches the people behind the board.
        Piece front = board.AddGroup("Front").Layers(PhotoBoard).TouchArea(0, -44, width: 380, height: 88);
        front.Pressed().Wobbles().ShowsBriefly(flash, seconds: 0.25f).Sounds(Sounds.House.Camera);
    }

    private static void AddHole(this Piece board, string name, float x, float y) =>
        board.AddSeat(x, y + HOLE_TO_CHIN).TakesOnly([Tags.FaceHole, .. Tags.Sitting]).Named(name);
}
