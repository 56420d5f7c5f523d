using static Content.Pictures.Pool;

namespace Content.Art;

/// <summary>A painted mermaid and a painted diver without faces: whoever is put behind the board lends them theirs.</summary>
public static class PhotoBoards
{
    private const float CHIN = 55; // pixels below the middle of a hole

    public static void AddPhotoBoard(this Stage room, float x, float y)
    {
        Piece board = room.Stand("Photo board", x, y, shadow: 190);
        AddHole("Mermaid", -92, -226);
        AddHole("Diver", 98, -190);
        Piece flash = board.Thing("Flash", 0, -330).Glowing().Layers(Pictures.Studio.PhotoFlash);

        // Only its foot takes touches, or no finger would get at who is behind it.
        Piece front = board.Thing("Front").Layers(PhotoBoard).TouchArea(0, -44, 380, 88);
        front.Pressed().Wobbles().Flashes(flash, seconds: 0.25f).Sounds(Sounds.House.Camera);

        void AddHole(string name, float holeX, float holeY) =>
            board.Seat(holeX, holeY + CHIN).Taking([Tags.FaceHole, .. Tags.Sitting]).Named(name);
    }
}
