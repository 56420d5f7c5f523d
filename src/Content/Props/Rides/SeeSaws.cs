using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A see-saw. One person alone on it sinks to the ground, and two go up and down. A tap makes it swing, or stops it.
/// </summary>
public static class SeeSaws
{
    // The saved names by which the component finds its parts at each visit.
    private const string SEE_SAW = "See-saw";
    private const string PLANK = "See-saw/Plank";
    private const string LEFT_ARM = "See-saw/Left arm";
    private const string RIGHT_ARM = "See-saw/Right arm";
    private const string LEFT_SEAT = "See-saw/Left seat";
    private const string RIGHT_SEAT = "See-saw/Right seat";

    // In pixels.
    private const float AXLE_HEIGHT = 72;
    private const float SEAT_DISTANCE = 180; // from the axle
    private const float SEAT_ABOVE_PLANK = 18;

    // CorvelleFirstSeeSaw moves the arms up and down by a fixed distance, which would hardly tilt such a long plank. So they are scaled up
    // by this factor, and the seats on them are scaled down again. A longer plank needs a larger factor to tilt as much.
    private const float ARM_SCALE = 2.4f;

    // The game finds this field by itself.
    private static readonly Fitting _swinging = Fitting.AtEachVisit<CorvelleFirstSeeSaw>(SEE_SAW, (seeSaw, props) =>
    {
        seeSaw.leftArm = props.Find<Transform>(LEFT_ARM);
        seeSaw.rightArm = props.Find<Transform>(RIGHT_ARM);
        seeSaw.leftSocket = props.Find<Socket>(LEFT_SEAT);
        seeSaw.rightSocket = props.Find<Socket>(RIGHT_SEAT);
        seeSaw.plank = props.Find<Transform>(PLANK);
        seeSaw.easeType = Ease.InOutSine;
        seeSaw.loopSound = Sounds.Playground.SeeSaw;
        props.Find<Clickable>(SEE_SAW).onPointerTap += _ => seeSaw.PlayAnimation();
    });

    /// <summary>Adds the see-saw by the middle of its foot.</summary>
    /// <returns>The two seats.</returns>
    public static (Holder Left, Holder Right) AddSeeSaw(this Stage room, float x, float y)
    {
        Piece seeSaw = room.AddFurniture(SEE_SAW, x, y, shadowRadius: 150).FindableAs(SEE_SAW);
        seeSaw.Put(SeeSawBoard, 0, -AXLE_HEIGHT).FindableAs(PLANK);
        Piece arms = seeSaw.AddGroup("Arms", 0, -FindArmsHeight()).Scaled(ARM_SCALE);
        Holder left = arms.AddArm("Left", LEFT_ARM, -SEAT_DISTANCE);
        left.FindableAs(LEFT_SEAT);
        Holder right = arms.AddArm("Right", RIGHT_ARM, SEAT_DISTANCE);
        right.FindableAs(RIGHT_SEAT);

        Piece foot = seeSaw.Put(SeeSawFoot);
        seeSaw.TouchArea(0, -50, width: 300, height: 100).Pressed().Wobbles(foot);
        return (left, right);
    }

    /// <summary>
    /// Returns how high the parent of the arms must be above the foot of the see-saw, so that both seats are on the plank when it is level.
    /// In pixels.
    /// </summary>
    private static float FindArmsHeight()
    {
        const float LEVEL_ARM_Y = (CorvelleFirstSeeSaw.RAISED_Y + CorvelleFirstSeeSaw.LOWERED_Y) / 2; // units, before the parent is scaled

        float fromParentToSeat = Board.Pixels(LEVEL_ARM_Y) * ARM_SCALE;
        float fromFootToSeat = AXLE_HEIGHT + SEAT_ABOVE_PLANK;
        return fromFootToSeat - fromParentToSeat;
    }

    /// <summary>Adds an arm, which is raised at first, with its seat.</summary>
    /// <param name="mark">The name by which the component finds the arm.</param>
    /// <param name="x">The x of the seat, in pixels from the axle.</param>
    /// <returns>The seat.</returns>
    private static Holder AddArm(this Piece arms, string name, string mark, float x)
    {
        Piece arm = arms.AddGroup(name, x / ARM_SCALE, -Board.Pixels(CorvelleFirstSeeSaw.RAISED_Y)).FindableAs(mark);
        Holder seat = arm.AddGroup("At full size").Scaled(1 / ARM_SCALE).AddSeat(0, 0, width: 150);

        // The seat is in front of the hands of people who swing behind the see-saw. Otherwise, those hands would take what is let go over
        // the seat.
        seat.GetOrAdd<SortingGroup>().SortingOrder = (int)Depth.Held + 1;
        return seat;
    }
}
