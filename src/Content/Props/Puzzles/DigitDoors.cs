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
}
