using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>
/// A robot that sweeps the floor. A touch on it, or on the button of its dock, sends it on a round: it sucks in the rubbish on its way, and
/// takes along whoever stands on it. At the end, it is back at its dock.
/// </summary>
public static class CleaningRobots
{
    private const float TOP_Y = -46; // pixels from the robot's foot

    /// <summary>Adds the dock with its foot at this position, and the robot in front of it.</summary>
    /// <param name="corners">The corners of the robot's round, in pixels of the room.</param>
    public static void AddCleaningRobot(this Stage room, float x, float y, params (float X, float Y)[] corners)
    {
        Piece dock = room.AddFurniture("Robot's dock", x, y, shadowRadius: 60).Layers(RobotDock);
        (float X, float Y) home = (x, y + 44);
        Piece robot = room.AddFurniture("Cleaning robot", home.X, home.Y).CastsShadow(radiusX: 78, radiusY: 7);
        Piece brush = robot.Put(RobotBrush1);
        robot.Layers(RobotBody);
        Piece asleep = robot.Put(RobotFaceAsleep);
        Piece awake = robot.Put(RobotFaceAwake);

        // The top of the robot is a container, and not a shelf. What falls onto a shelf that moves would land on the floor behind it.
        robot.AddContainer(0, TOP_Y, width: 150, reachAbove: 210)
            .TakesOnly(SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);
        robot.AddMouth();

        PolygonCollider2D route = room.AddRoute(home, corners);
        CleaningRobot driver = robot.Add<CleaningRobot>();
        driver.polygonCollider = route;
        driver.loopSound = Sounds.Toy.Clockwork;

        // This switch only changes how the robot looks. It goes off when the robot has had the time for its round. Before a save, both go
        // back: the switch here, and the robot by its component.
        Switch driving = dock.AddSwitch().Hides(asleep).Shows(awake).Animates(brush, secondsEach: 0.1f, RobotBrush1, RobotBrush2);
        driving.TurnsOffAfter(MeasureRound(route.Points) / PathFollow.USUAL_SPEED).Sounds(Sounds.Kitchen.Ding);
        dock.BeforeSave().TurnsOff(driving);

        Moment button = dock.AddButton(RobotButton, RobotButtonPressed, 0, -82).Sounds(Sounds.Switch.Button);
        Moment touch = robot.TouchArea(0, -28, width: 160, height: 68).Pressed().Wobbles().Sounds(Sounds.Toy.Robot);
        foreach (Moment start in new Moment[] { button, touch })
            start.Does(driver.ToggleMovement).Flips(driving); // both either begin the round or end it
    }

    /// <summary>Adds the part of the robot that sucks in rubbish.</summary>
    private static void AddMouth(this Piece robot)
    {
        Piece mouth = robot.AddGroup("Mouth", 0, 0);
        mouth.GameObject.AddTrigger(Board.Box(0, -12, width: 150, height: 26));
        DraggableKiller suction = mouth.Add<DraggableKiller>();
        suction.sound = Sounds.Food.Slurp;
        suction.suckeSpeed = 3 * DraggableKiller.SWALLOWING_PROGRESS; // swallows a piece in a third of a second
        suction.ignoreDraggableWithTag = Rubbish.Tag; // the saved name says the opposite: the robot takes only rubbish
    }

    /// <summary>Adds the outline of the robot's round, which begins and ends at its home.</summary>
    private static PolygonCollider2D AddRoute(this Stage room, (float X, float Y) home, (float X, float Y)[] corners)
    {
        Piece route = room.AddPivot("Robot's round", home.X, home.Y);
        PolygonCollider2D outline = route.Add<PolygonCollider2D>();

        // CleaningRobot only reads the corners. The outline must not touch anything.
        outline.IsTrigger = true;
        outline.IsEnabled = false;
        outline.Points = [default, .. corners.Select(corner => Board.Offset(corner.X - home.X, corner.Y - home.Y))];
        return outline;
    }

    /// <summary>Returns the length of the way along all corners and back to the first one, in units.</summary>
    private static float MeasureRound(Vector2[] corners)
    {
        Vector2[] round = [.. corners, corners[0]];
        return round.Zip(round.Skip(1), (from, to) => Vector2.Distance(from, to)).Sum();
    }
}
