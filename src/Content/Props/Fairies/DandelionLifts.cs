using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>An acorn cup on a dandelion, which carries a fairy, a toy or somebody up to a leaf and down again, by two buttons.</summary>
public static class DandelionLifts
{
    private const float SECONDS = 4;
    // Of the leaf, from the cup beside it.
    private const float LANDING_X = 106;
    private const float LANDING_Y = 16;
    private const int BEFORE_PASSENGERS = 50;

    private static readonly Puff _seeds =
        new("Dandelion seeds", new(LiftSeed) { Count = 3, Size = 0.3f, Speed = 0.7f, Gravity = -0.05f, Seconds = 2, Fan = 80, Spin = 30 });

    /// <summary>Adds one by the cup's bottom, below and above; both buttons stand so far to its right.</summary>
    /// <returns>The cup, and the leaf at the top.</returns>
    public static (Holder Cup, Surface Leaf) AddDandelionLift(
        this Stage room, float x, float y, float topX, float topY, float buttonX, float buttonY)
    {
        Piece lift = room.Thing("Dandelion lift", x, y);
        Piece leaf = lift.Thing("Leaf", topX - x + LANDING_X, topY - y + LANDING_Y).Layers(LiftLanding);
        leaf.Answers(Sounds.Tap.Rustle);
        Surface top = leaf.Shelf(-88, 88, -10).MadeOf(Grounds.Grass);
        leaf.Seat(0, -10, width: 170);
        foreach (float share in new float[] { 0.2f, 0.35f, 0.5f, 0.65f, 0.8f })
            lift.Put(LiftDot, (topX - x) * share, (topY - y) * share).Unmeasured();

        Piece car = lift.Thing("Cup");
        car.Put(LiftBack).Renderer.SortingOrder = -1;
        car.Put(LiftFront).Renderer.SortingOrder = BEFORE_PASSENGERS;
        Holder cup = new Holder(car, Board.Box(0, -50, 120, 150), [.. Tags.Sitting, SocketTagValues.SHELF])
            .ByTheFoot().Choosy().Swapping().Sounding(Sounds.Handle.Sit);

        CorvelleSecondCustomAnimation way = lift.Thing("Start of the lift").Add<CorvelleSecondCustomAnimation>();
        way.targetGObject = car.Transform;
        way.DurationTime = SECONDS;
        way.TransformSpace = SpacePosition.Local;
        way.MoveToPosition = Board.Offset(topX - x, topY - y);
        way.AnimationCurve_X = AnimationCurve.Through((0, 0), (0.3f, 0.9f), (0.6f, 0.15f), (1, 1)); // it sways
        way.AnimationCurve_y = AnimationCurve.EaseInOut();
        lift.AddButtons(way, buttonX - x, buttonY - y);
        lift.When(way.OnAnimationExecuteStart).Sounds(Sounds.FairyChest.Drift).Puffs(_seeds, 0, -200);
        lift.When(way.OnAnimationRevertStart).Sounds(Sounds.FairyChest.Drift).Puffs(_seeds, topX - x, topY - y - 200);
        return (cup, top);
    }

    /// <summary>The one that leads nowhere is down, and both are on the way.</summary>
    private static void AddButtons(this Piece lift, CorvelleSecondCustomAnimation way, float x, float y)
    {
        Switch up = lift.Switch();
        Switch down = lift.Switch(isOn: true);
        up.Button(LiftButtonUp, LiftButtonUpPressed, x, y).Sounds(Sounds.Switch.Button)
            .Event.WireCall(() => way.PlayExecuteAnimation(resumeA: false));
        down.Button(LiftButtonDown, LiftButtonDownPressed, x, y + 104).Sounds(Sounds.Switch.Button)
            .Event.WireCall(() => way.PlayRevertAnimation(resumeA: false));
        lift.When(way.OnAnimationExecuteStart).TurnsOn(up);
        lift.When(way.OnAnimationExecuteEnd).TurnsOn(up).TurnsOff(down);
        lift.When(way.OnAnimationRevertStart).TurnsOn(down);
        lift.When(way.OnAnimationRevertEnd).TurnsOn(down).TurnsOff(up);
        lift.When(way.OnAnimationInterupted).TurnsOn(down).TurnsOff(up);
    }
}
