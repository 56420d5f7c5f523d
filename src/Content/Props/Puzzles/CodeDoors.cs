using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>A locker with three wheels on its door. The door is open while the wheels show the code that is on a sign.</summary>
public static class CodeDoors
{
    private const float WHEELS_Y = -402; // pixels

    private static readonly float[] _wheelXs = [-55, 0, 55]; // pixels
    private static readonly float[] _shelfYs = [-16, -122, -226]; // pixels

    /// <summary>Adds the locker by the middle of its foot, and the sign by its picture's pivot.</summary>
    /// <param name="fill">Puts things onto the three shelves, which it gets from the lowest to the highest.</param>
    public static void AddCodeDoor(this Stage room, float x, float y, float signX, float signY, Action<Surface[]> fill)
    {
        Piece locker = room.AddFurniture("Code door", x, y, shadowRadius: 100).Layers(CodeDoorRoom);
        Piece inside = locker.AddGroup("Inside");
        fill([.. _shelfYs.Select(shelfY => inside.AddShelf(left: -62, right: 62, shelfY))]);
        Piece shutDoor = locker.Put(CodeDoorClosed);
        locker.Put(CodeDoorFrame);
        Piece openDoor = locker.Put(CodeDoorOpen);

        DoorWithDigitsPin codeLock = locker.Add<DoorWithDigitsPin>();
        locker.Add<DataHolderBool>().values = [false]; // the lock saves here whether it is open
        codeLock.digits = [.. _wheelXs.Select(wheelX =>
            locker.AddDigitWheel(wheelX, WHEELS_Y, fontSize: 46, touchArea: (54, 92), Wheel, WheelTurning, Wheel))];
        codeLock.digitPinText = room.AddCodeSign(signX, signY, CodeSign, digitsX: 19, digitsY: 13, fontSize: 40);

        shutDoor.Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        Switch open = locker.AddSwitch().Hides(shutDoor).Shows(openDoor).Shows(inside);
        open.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Confetti, 0, -200);
        open.TurnedOff.Sounds(Sounds.Door.CupboardClose);
        locker.When(codeLock.PinMatched).TurnsOn(open);
        locker.When(codeLock.PinRuined).TurnsOff(open);
    }
}
