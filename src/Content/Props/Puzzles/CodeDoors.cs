using static Content.Pictures.Station;

namespace Content.Puzzles;

/// <summary>A locker that opens while its three wheels show the code on a sign.</summary>
public static class CodeDoors
{
    private const float WHEELS_Y = -402;

    private static readonly float[] _wheels = [-55, 0, 55];
    private static readonly float[] _shelves = [-16, -122, -226];

    /// <param name="signX">With its y, the sign's pivot.</param>
    /// <param name="fill">What lies on its three shelves, from below.</param>
    public static void AddCodeDoor(this Stage room, float x, float y, float signX, float signY, Action<Surface[]> fill)
    {
        Piece locker = room.Stand("Code door", x, y, shadow: 100).Layers(CodeDoorRoom);
        Piece within = locker.Thing("Inside");
        fill([.. _shelves.Select(shelf => within.Shelf(-62, 62, shelf))]);
        Piece shut = locker.Put(CodeDoorClosed);
        locker.Put(CodeDoorFrame);
        Piece open = locker.Put(CodeDoorOpen);

        DoorWithDigitsPin door = locker.Add<DoorWithDigitsPin>();
        locker.Add<DataHolderBool>().values = [false];
        door.digits = [.. _wheels.Select(wheel => locker.AddWheel(wheel, WHEELS_Y, 46, (54, 92), Wheel, WheelTurning, Wheel))];
        door.digitPinText = room.AddCodeSign(signX, signY, CodeSign, digitsX: 19, digitsY: 13, size: 40);

        shut.Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        Switch solved = locker.Switch().Hides(shut).Shows(open).Shows(within);
        solved.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Confetti, 0, -200);
        solved.TurnedOff.Sounds(Sounds.Door.CupboardClose);
        locker.When(door.PinMatched).TurnsOn(solved);
        locker.When(door.PinRuined).TurnsOff(solved);
    }
}
