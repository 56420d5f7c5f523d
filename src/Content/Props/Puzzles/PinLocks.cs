namespace Content.Puzzles;

/// <summary>
/// The parts of locks that open while some wheels show the right digits: see <see cref="CodeDoors"/> and <see cref="DigitDoors"/>.
/// </summary>
internal static class PinLocks
{
    /// <summary>Adds a wheel with a digit on it. Each touch turns it to the next digit.</summary>
    /// <param name="touchArea">The size of the area that takes touches, in pixels.</param>
    /// <param name="frames">The wheel in different positions. Each touch shows the next one.</param>
    public static DoorWithDigitsPin.Digit AddDigitWheel(
        this Piece door, float x, float y, int fontSize, (float Width, float Height) touchArea, params Picture[] frames)
    {
        Piece wheel = door.AddGroup("Wheel", x, y);
        Piece drum = wheel.Put(frames[0]);
        TextMesh digit = wheel.AddLettering("0", 0, 0, fontSize);
        digit.Color = Palette.Plum;
        Moment touched = wheel.TouchArea(0, 0, touchArea.Width, touchArea.Height).Pulled();
        touched.Cycles(drum, frames).Hops(Piece.Wrap(digit.GameObject), height: 12, seconds: 0.25f);
        touched.Sounds(Sounds.Puzzle.DigitWheel).CountsAsTap();
        return new() { digitText = digit, clickbale = wheel.Clickable }; // the misspelt name is saved
    }

    /// <summary>Adds a sign for the code of a lock, by the pivot of its picture. The lock writes the code into the returned text.</summary>
    /// <param name="digitsX">With <paramref name="digitsY"/>, the middle of the code, in pixels from the picture's pivot.</param>
    public static TextMesh AddCodeSign(
        this Stage room, float x, float y, Picture picture, float digitsX, float digitsY, int fontSize)
    {
        Piece sign = room.AddGroup("Figures sign", x, y);
        TextMesh code = sign.AddLettering("", digitsX, digitsY, fontSize);
        code.Color = Color.White;

        // DoorWithDigitsPin shows and hides the picture together with the text. For that, the picture has to be a part of the text.
        Piece.Wrap(code.GameObject).Put(picture, -digitsX, -digitsY).Renderer.SortingOrder = -1; // behind the digits
        sign.TouchArea(digitsX, digitsY, width: 192, height: 90).WobblesWhenPressed(Sounds.Tap.Wood);
        return code;
    }
}
