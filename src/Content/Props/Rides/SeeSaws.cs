using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A see-saw: whoever sits on it alone sinks, two go up and down, and a tap sets it swinging or stops it.</summary>
public static class SeeSaws
{
    private const string SEE_SAW = "See-saw";
    private const string PLANK = "See-saw/Plank";
    private const string LEFT_ARM = "See-saw/Left arm";
    private const string RIGHT_ARM = "See-saw/Right arm";
    private const string LEFT_SEAT = "See-saw/Left seat";
    private const string RIGHT_SEAT = "See-saw/Right seat";
    private const float AXLE = 72;
    private const float SEATS_OUT = 180;
    private const float SEATS_ABOVE_PLANK = 18;
    private const float LEVERAGE = 2.4f; // the arms' own way would hardly tilt so long a plank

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

    public static (Holder Left, Holder Right) AddSeeSaw(this Stage room, float x, float y)
    {
        const float LEVEL = (CorvelleFirstSeeSaw.RAISED_Y + CorvelleFirstSeeSaw.LOWERED_Y) / 2;

        Piece seeSaw = room.Stand(SEE_SAW, x, y, shadow: 150).FindableAs(SEE_SAW);
        seeSaw.Put(SeeSawBoard, 0, -AXLE).FindableAs(PLANK);
        Piece arms = seeSaw.Thing("Arms", 0, Board.Pixels(LEVEL) * LEVERAGE - AXLE - SEATS_ABOVE_PLANK).Scaled(LEVERAGE);
        Holder left = arms.AddArm("Left", LEFT_ARM, -SEATS_OUT);
        left.FindableAs(LEFT_SEAT);
        Holder right = arms.AddArm("Right", RIGHT_ARM, SEATS_OUT);
        right.FindableAs(RIGHT_SEAT);

        Piece foot = seeSaw.Put(SeeSawFoot);
        seeSaw.TouchArea(0, -50, 300, 100).Pressed().Wobbles(foot);
        return (left, right);
    }

    private static Holder AddArm(this Piece arms, string name, string mark, float x)
    {
        Holder seat = arms.Thing(name, x / LEVERAGE, -Board.Pixels(CorvelleFirstSeeSaw.RAISED_Y)).FindableAs(mark)
            .Thing("At full size").Scaled(1 / LEVERAGE).Seat(0, 0, width: 150);
        seat.GetOrAdd<SortingGroup>().SortingOrder = (int)Depth.Held + 1; // asked before the hands of those who swing behind it
        return seat;
    }
}
