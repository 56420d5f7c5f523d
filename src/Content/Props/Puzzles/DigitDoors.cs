using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>
/// A large cask to sit in, with four wheels above it. Its lid is open while the wheels show the code that is on a sign.
/// </summary>
public static class DigitDoors
{
    private const float WHEELS_Y = -404; // pixels
    private const float LID_Y = -168; // pixels
    private const float NAIL_HEIGHT = 104; // pixels from the pivot of the sign's picture up to the nail on which the sign hangs

    private static readonly float[] _wheelXs = [-109, -36.5f, 36.5f, 109]; // pixels

    /// <summary>Adds the cask by the middle of its foot, and the sign by the nail on which it hangs.</summary>
    /// <param name="fill">Puts things onto the cushion in the cask, beside the seat.</param>
    public static void AddDigitDoor(this Stage room, float x, float y, float signX, float signY, Action<Holder> fill)
    {
        Piece cask = room.AddFurniture("Digit cask", x, y, shadowRadius: 180);
        cask.Put(FiguresBoard, 0, WHEELS_Y);
        DoorWithDigitsPin codeLock = cask.Add<DoorWithDigitsPin>();
        cask.Add<DataHolderBool>().values = [false]; // the lock saves here whether it is open
        codeLock.digits = [.. _wheelXs.Select(wheelX =>
            cask.AddDigitWheel(wheelX, WHEELS_Y, fontSize: 64, touchArea: (72, 92), FigureWheel1, FigureWheel2, FigureWheel3))];
        codeLock.digitPinText = room.AddCodeSign(signX, signY + NAIL_HEIGHT, FiguresSign, digitsX: 0, digitsY: -40, fontSize: 44);

        cask.Put(CaskInside);
        Piece inside = cask.AddGroup("Inside");
        fill(inside.AddContainer(52, -86, width: 110));
        inside.AddSeat(-36, -86, width: 130).ForChildren();
        cask.Layers(CaskFront).WobblesWhenPressed(Sounds.Tap.Wood);

        Switch open = cask.AddSwitch();
        Piece lid = cask.AddGroup("Lid", 0, LID_Y);
        Piece openLid = open.SwingsOpen(lid, inside, CaskDoor1, CaskDoor2, CaskDoor3, CaskDoor4).Open;
        openLid.WobblesWhenPressed(Sounds.Tap.Wood);
        open.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, LID_Y);
        open.TurnedOff.Sounds(Sounds.Door.CupboardClose);
        cask.When(codeLock.PinMatched).TurnsOn(open);
        cask.When(codeLock.PinRuined).TurnsOff(open);
    }

    /// <summary>Adds a wheel with a digit on it. Each touch turns it to the next digit.</summary>
    /// <param name="touchArea">The size of the area that takes touches, in pixels.</param>
    /// <param name="frames">The wheel in different positions. Each touch shows the next one.</param>
    internal static DoorWithDigitsPin.Digit AddDigitWheel(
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
    /// <param name="digitsX">Where the middle of the code is, from the picture's pivot.</param>
    internal static TextMesh AddCodeSign(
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
