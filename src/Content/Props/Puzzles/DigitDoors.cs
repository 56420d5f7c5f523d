using static Content.Pictures.Cellar;

namespace Content.Puzzles;

/// <summary>A cask to sit in. Its lid is open for as long as the four wheels above it show the figures on a sign.</summary>
public static class DigitDoors
{
    private const float WHEELS_Y = -404; // pixels
    private const float LID_Y = -168; // pixels

    private static readonly float[] _wheels = [-109, -36.5f, 36.5f, 109];

    /// <param name="signX">With its y, the sign's nail.</param>
    /// <param name="inside">What lies on the cushion, beside the seat.</param>
    public static void AddDigitDoor(this Stage room, float x, float y, float signX, float signY, Action<Holder> inside)
    {
        Piece cask = room.Stand("Digit cask", x, y, shadow: 180);
        cask.Put(FiguresBoard, 0, WHEELS_Y);
        DoorWithDigitsPin door = cask.Add<DoorWithDigitsPin>();
        cask.Add<DataHolderBool>().values = [false];
        door.digits = [.. _wheels.Select(wheel => cask.AddWheel(wheel, WHEELS_Y, 64, (72, 92), FigureWheel1, FigureWheel2, FigureWheel3))];
        door.digitPinText = room.AddCodeSign(signX, signY + 104, FiguresSign, digitsX: 0, digitsY: -40, size: 44);

        cask.Put(CaskInside);
        Piece within = cask.Thing("Inside");
        inside(within.Container(52, -86, width: 110));
        within.Seat(-36, -86, width: 130).ForChildren();
        cask.Layers(CaskFront).Answers(Sounds.Tap.Wood);

        Switch open = cask.Switch();
        open.SwingsOpen(cask.Thing("Lid", 0, LID_Y), within, CaskDoor1, CaskDoor2, CaskDoor3, CaskDoor4).Open.Answers(Sounds.Tap.Wood);
        open.TurnedOn.Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Sparkles, 0, LID_Y);
        open.TurnedOff.Sounds(Sounds.Door.CupboardClose);
        cask.When(door.PinMatched).TurnsOn(open);
        cask.When(door.PinRuined).TurnsOff(open);
    }

    /// <summary>Adds a wheel with a figure of that size on it. A touch turns it by one.</summary>
    internal static DoorWithDigitsPin.Digit AddWheel(
        this Piece door, float x, float y, int size, (float Width, float Height) touched, params Picture[] turning)
    {
        Piece wheel = door.Thing("Wheel", x, y);
        Piece drum = wheel.Put(turning[0]);
        TextMesh figure = wheel.Lettering("0", 0, 0, size);
        figure.Color = Palette.Plum;
        wheel.TouchArea(0, 0, touched.Width, touched.Height).Pulled().Cycles(drum, turning)
            .Hops(Piece.Wrap(figure.GameObject), height: 12, seconds: 0.25f).Sounds(Sounds.Puzzle.Wheel)
            .CountsAsTap();
        return new() { digitText = figure, clickbale = wheel.Clickable };
    }

    /// <summary>Adds the sign that shows the code, by its picture's pivot; the figures' middle is that far from there.</summary>
    internal static TextMesh AddCodeSign(
        this Stage room, float x, float y, Picture look, float digitsX, float digitsY, int size)
    {
        Piece sign = room.Thing("Figures sign", x, y);
        TextMesh code = sign.Lettering("", digitsX, digitsY, size);
        code.Color = Color.White;
        Piece.Wrap(code.GameObject).Put(look, -digitsX, -digitsY).Renderer.SortingOrder = -1;
        sign.TouchArea(digitsX, digitsY, 192, 90).Answers(Sounds.Tap.Wood);
        return code;
    }
}
