using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// An acorn cup that hangs from a dandelion. It carries a fairy, a toy or a person up to a leaf and down again. Two buttons move it.
/// </summary>
public static class DandelionLifts
{
    private const float RIDE_SECONDS = 4;
    private const float BUTTON_SPACING = 104; // pixels from the upper button to the lower one

    // The leaf, in pixels from the cup beside it.
    private const float LEAF_X = 106;
    private const float LEAF_Y = 16;

    // Sorting orders of the cup's two pictures.
    private const int BEHIND_PASSENGERS = -1;
    private const int BEFORE_PASSENGERS = 50;

    private static readonly float[] _dots = [0.2f, 0.35f, 0.5f, 0.65f, 0.8f]; // where dots mark the way, as shares of the whole way

    private static readonly Puff _seeds =
        new("Dandelion seeds",
            new(LiftSeed)
            {
                Count = 3,
                Size = 0.3f,
                Speed = 0.7f,
                Gravity = -0.05f,
                Seconds = 2,
                SpreadDegrees = 80,
                SpinDegreesPerSecond = 30,
            });

    /// <summary>Adds the lift with its cup, its leaf and its buttons. The position is the bottom of the cup while it is down.</summary>
    /// <param name="topX">The x of the cup's bottom while it is up.</param>
    /// <param name="topY">The y of the cup's bottom while it is up.</param>
    /// <param name="buttonX">The x of both buttons.</param>
    /// <param name="buttonY">The y of the upper button.</param>
    /// <returns>The cup, and the leaf at the top.</returns>
    public static (Holder Cup, Surface Leaf) AddDandelionLift(
        this Stage room, float x, float y, float topX, float topY, float buttonX, float buttonY)
    {
        float wayX = topX - x;
        float wayY = topY - y;
        Piece lift = room.AddGroup("Dandelion lift", x, y);
        Surface leaf = lift.AddLeaf(wayX + LEAF_X, wayY + LEAF_Y);
        foreach (float share in _dots) lift.Put(LiftDot, wayX * share, wayY * share).IgnoredByFingers();

        Piece car = lift.AddGroup("Cup");
        car.Put(LiftBack).Renderer.SortingOrder = BEHIND_PASSENGERS;
        car.Put(LiftFront).Renderer.SortingOrder = BEFORE_PASSENGERS;
        Holder cup = new Holder(car, Board.Box(0, -50, width: 120, height: 150), [.. Tags.Sitting, SocketTagValues.SHELF])
            .HoldsByTheFoot().RequiresExactAim().DropsOldestWhenFull().ReceivesWithSound(Sounds.Handling.Sit);

        // This component moves the cup. The object on which it is marks the lower end of the way.
        CorvelleSecondCustomAnimation ride = lift.AddGroup("Start of the lift").Add<CorvelleSecondCustomAnimation>();
        ride.targetGObject = car.Transform;
        ride.DurationTime = RIDE_SECONDS;
        ride.TransformSpace = SpacePosition.Local;
        ride.MoveToPosition = Board.Offset(wayX, wayY);
        ride.AnimationCurve_X = AnimationCurve.Through((0, 0), (0.3f, 0.9f), (0.6f, 0.15f), (1, 1)); // the cup drifts to and fro
        ride.AnimationCurve_y = AnimationCurve.EaseInOut();
        lift.AddButtons(ride, buttonX - x, buttonY - y);
        lift.When(ride.OnAnimationExecuteStart).Sounds(Sounds.FairyChest.Drift).Puffs(_seeds, 0, -200);
        lift.When(ride.OnAnimationRevertStart).Sounds(Sounds.FairyChest.Drift).Puffs(_seeds, wayX, wayY - 200);
        return (cup, leaf);
    }

    /// <summary>Adds the leaf at the top, on which toys can lie and somebody can sit.</summary>
    private static Surface AddLeaf(this Piece lift, float x, float y)
    {
        Piece leaf = lift.AddGroup("Leaf", x, y).Layers(LiftLanding);
        leaf.WobblesWhenPressed(Sounds.Tap.Rustle);
        Surface surface = leaf.AddShelf(left: -88, right: 88, y: -10).MadeOf(Grounds.Grass);
        leaf.AddSeat(0, -10, width: 170);
        return surface;
    }

    /// <summary>
    /// Adds the buttons for up and down. While the cup is up, the upper button stays pressed and does nothing. While the cup is down, the
    /// lower one does so, and while the cup moves, both do.
    /// </summary>
    private static void AddButtons(this Piece lift, CorvelleSecondCustomAnimation ride, float x, float y)
    {
        // Each of these switches keeps its button pressed while it is on. A touch of a button only starts a ride, and the ride turns the
        // switches on and off.
        Switch isUpPressed = lift.AddSwitch();
        Switch isDownPressed = lift.AddSwitch(isOn: true);
        Moment goUp = isUpPressed.AddButton(LiftButtonUp, LiftButtonUpPressed, x, y);
        goUp.Sounds(Sounds.Switch.Button).Event.WireCall(() => ride.PlayExecuteAnimation(resumeA: false)); // begins a new ride
        Moment goDown = isDownPressed.AddButton(LiftButtonDown, LiftButtonDownPressed, x, y + BUTTON_SPACING);
        goDown.Sounds(Sounds.Switch.Button).Event.WireCall(() => ride.PlayRevertAnimation(resumeA: false));

        // The ride is "executed" on the way up, and "reverted" on the way down. A save interrupts it: the cup is put down, and the buttons
        // are set to that. If the game was only paused, the cup goes on from where it was. So the end of a ride has to set both buttons.
        lift.When(ride.OnAnimationExecuteStart).TurnsOn(isUpPressed);
        lift.When(ride.OnAnimationExecuteEnd).TurnsOn(isUpPressed).TurnsOff(isDownPressed);
        lift.When(ride.OnAnimationRevertStart).TurnsOn(isDownPressed);
        lift.When(ride.OnAnimationRevertEnd).TurnsOn(isDownPressed).TurnsOff(isUpPressed);
        lift.When(ride.OnAnimationInterupted).TurnsOn(isDownPressed).TurnsOff(isUpPressed);
    }
}
