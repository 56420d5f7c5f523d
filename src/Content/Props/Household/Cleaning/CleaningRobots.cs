using static Content.Pictures.Cellar;

namespace Content.Household;

/// <summary>A robot that leaves its dock for a round over the floor. It sweeps up the rubbish, and takes along whoever is on it.</summary>
public static class CleaningRobots
{
    private const float SPEED = 1.2f; // units a second
    private const float BACK = -46; // y of its upper side

    /// <param name="x">Of the dock; the robot rests before it.</param>
    /// <param name="corners">Of its round, in pixels of the room.</param>
    public static void AddCleaningRobot(this Stage room, float x, float y, params (float X, float Y)[] corners)
    {
        Piece dock = room.Stand("Robot's dock", x, y, shadow: 60).Layers(RobotDock);
        (float X, float Y) home = (x, y + 44);
        Piece robot = room.Stand("Cleaning robot", home.X, home.Y).Shadow(78, 7);
        Piece brush = robot.Put(RobotBrush1);
        robot.Layers(RobotBody);
        Piece asleep = robot.Put(RobotFaceAsleep);
        Piece awake = robot.Put(RobotFaceAwake);
        // No shelf: what falls while it drives would land on the floor behind it.
        robot.Container(0, BACK, width: 150, reach: 210)
            .Taking(SocketTagValues.SHELF, SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

        Piece mouth = robot.Thing("Mouth", 0, 0);
        mouth.GameObject.AddTrigger(Board.Box(0, -12, 150, 26));
        DraggableKiller hunger = mouth.Add<DraggableKiller>();
        hunger.sound = Sounds.Food.Slurp;
        hunger.suckeSpeed = 1.5f;
        hunger.ignoreDraggableWithTag = Rubbish.Tag;

        Piece route = room.Joint("Robot's round", home.X, home.Y);
        PolygonCollider2D outline = route.Add<PolygonCollider2D>();
        // Only a drawing: it must notice nothing.
        outline.IsTrigger = true;
        outline.IsEnabled = false;
        outline.Points = [default, .. corners.Select(corner => Board.Offset(corner.X - home.X, corner.Y - home.Y))];

        CleaningRobot driver = robot.Add<CleaningRobot>();
        driver.polygonCollider = outline;
        driver.loopSound = Sounds.Toy.Clockwork;

        Switch driving = dock.Switch().Hides(asleep).Shows(awake).Flickers(brush, 0.1f, RobotBrush1, RobotBrush2);
        driving.Lasts(LengthOf([.. outline.Points, default]) / SPEED).Sounds(Sounds.Kitchen.Ding);
        dock.BeforeSave().TurnsOff(driving);

        Moment button = dock.Button(RobotButton, RobotButtonPressed, 0, -82).Sounds(Sounds.Switch.Button);
        Moment touch = robot.TouchArea(0, -28, 160, 68).Pressed().Wobbles().Sounds(Sounds.Toy.Robot);
        foreach (Moment start in new Moment[] { button, touch }) start.Does(driver.ToggleMovement).Flips(driving);
    }

    private static float LengthOf(Vector2[] way) =>
        way.Zip(way.Skip(1), (from, to) => Vector2.Distance(from, to)).Sum();
}
