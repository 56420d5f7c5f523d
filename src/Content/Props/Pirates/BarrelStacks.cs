using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A stack of barrels, on which bottles and other things stand. When its wedge is pulled out, the stack tumbles, everything on it falls
/// down, and the bottles break. Some seconds later, the barrels roll back and the stack is whole again.
/// </summary>
public static class BarrelStacks
{
    private const string STACK = "Barrel stack";

    // The names of the moving parts, by which the animation finds them.
    private const string BARRELS = "Barrels";
    private const string WEDGE = "Wedge";

    private const string CRASH_STATE = "Crash"; // of the animator

    // Seconds after the wedge was pulled out.
    private const float TOP_LANDS = 0.45f;
    private const float MIDDLE_TIER_LANDS = 0.8f;
    private const float LOWEST_TIER_LANDS = 1.15f;
    private const float BARRELS_LIE = 0.75f;
    private const float BARRELS_RETURN = 6;

    private const float FALL_SECONDS = 0.35f;
    private const float RISE_SECONDS = 0.3f;
    private const float LANDING_Y = 34; // pixels below the foot of the stack

    private static readonly float[] _dustXs = [-90, 120]; // pixels from the middle of the stack

    /// <summary>The tops of the barrels, on which things stand, tier by tier from the top.</summary>
    private static readonly BarrelTop[] _tops =
    [
        new(0, -303, LandingX: 70, TOP_LANDS),
        new(-70, -202, LandingX: -20, MIDDLE_TIER_LANDS), new(70, -202, LandingX: 150, MIDDLE_TIER_LANDS),
        new(-126, -101, LandingX: -240, LOWEST_TIER_LANDS), new(126, -101, LandingX: 250, LOWEST_TIER_LANDS),
    ];

    private static readonly Asset<AnimatorController> _tumbling = new("Animations/Barrel stack", () =>
    {
        var controller = new AnimatorController();
        AnimatorState stacked = controller.AddState(Stacked());
        controller.AddState(Crashing()).LeadsTo(stacked);
        return controller;
    });

    private static readonly Fitting _crashing = Fitting.AtEachVisit<CorvelleFirstBarrelGame>(STACK, (stack, props) =>
    {
        stack.barrelCrashes = Sounds.ShipDeck.BarrelsTumble;
        stack.breakBottles = Sounds.ShipDeck.BottlesBreak;
        Socket[] tops = [.. _tops.Select((_, index) => props.Find<Socket>(MarkOfTop(index)))];
        stack.firstSocket = tops[0];
        stack.secondSockets = tops[1..3];
        stack.thirdSockets = tops[3..];
    });

    /// <returns>The holders on the barrels, tier by tier from the top.</returns>
    public static Holder[] AddBarrelStack(this Stage room, float x, float y)
    {
        Piece stack = room.AddFurniture(STACK, x, y, shadowRadius: 170).FindableAs(STACK);
        Piece barrels = stack.Put(BarrelsWhole).Named(BARRELS);
        Holder[] tops = [.. _tops.Select((top, index) => stack.AddTop(top, index))];
        foreach (float dustX in _dustXs) stack.Put(BarrelDust, dustX, 16).Named(NameOfDust(dustX)).Hidden();

        Animator animator = stack.Add<Animator>();
        animator.Controller = _tumbling;
        Piece wedge = stack.AddGroup(WEDGE, 190, 4).Layers(BarrelWedge);
        wedge.Pressed().Sounds(Sounds.Tap.Pop).Event.WireCall(() => animator.Play(CRASH_STATE));
        barrels.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Hops(wedge, height: 22); // the hop shows a child what to pull out
        return tops;
    }

    /// <summary>Makes a bottle that breaks when the stack tumbles.</summary>
    public static Toy NewBottle(Picture whole, Picture broken) =>
        Toy.FromPicture(whole, Stuff.Glass).Breaks(Sounds.Break.Glass, broken).SoundsWhenTapped(Sounds.Tap.Glass);

    private static Holder AddTop(this Piece stack, BarrelTop top, int index)
    {
        Holder holder = stack.AddSpot(top.X, top.Y, SocketTagValues.SHELF);
        holder.Named(NameOfTop(index)).FindableAs(MarkOfTop(index));
        return holder;
    }

    private static string NameOfTop(int index) => $"Place {index + 1}";

    private static string MarkOfTop(int index) => $"{STACK}/{NameOfTop(index)}";

    private static string NameOfDust(float x) => $"Dust {x}";

    /// <summary>Shows the whole stack, with everything in its place.</summary>
    private static AnimationClip Stacked()
    {
        var clip = new AnimationClip(CorvelleFirstBarrelGame.STACKED_STATE);
        clip.Sprite(BARRELS, (0, BarrelsWhole.Value)).Active(WEDGE, (0, true));
        foreach (float dustX in _dustXs) clip.Active(NameOfDust(dustX), (0, false));
        foreach ((int index, BarrelTop top) in _tops.Index())
            clip.Position(NameOfTop(index), (0, Board.Offset(top.X, top.Y)));
        return clip;
    }

    /// <summary>Lets the barrels tumble, lie for some seconds, and roll back.</summary>
    private static AnimationClip Crashing()
    {
        var clip = new AnimationClip(CRASH_STATE) { Length = BARRELS_RETURN + 0.6f };
        clip.Active(WEDGE, (0, false));
        clip.Sprite(BARRELS,
            (0, BarrelsWhole.Value), (0.1f, BarrelsTumbling1.Value), (0.4f, BarrelsTumbling2.Value), (BARRELS_LIE, BarrelsTumbled.Value),
            (BARRELS_RETURN, BarrelsTumbling2.Value), (BARRELS_RETURN + 0.15f, BarrelsTumbling1.Value),
            (BARRELS_RETURN + RISE_SECONDS, BarrelsWhole.Value));
        foreach (float dustX in _dustXs)
        {
            clip.Active(NameOfDust(dustX), (0, false), (BARRELS_LIE, true), (1.3f, false),
                (BARRELS_RETURN - 0.05f, true), (BARRELS_RETURN + 0.4f, false));
        }
        foreach ((int index, BarrelTop top) in _tops.Index())
        {
            Vector2 up = Board.Offset(top.X, top.Y);
            Vector2 down = Board.Offset(top.LandingX, LANDING_Y);
            clip.Position(NameOfTop(index), (0, up), (top.LandsAfter - FALL_SECONDS, up), (top.LandsAfter, down, Ease.InQuad),
                (BARRELS_RETURN, down), (BARRELS_RETURN + RISE_SECONDS, up, Ease.OutBack));
        }
        return clip
            .Call(0.05f, nameof(CorvelleFirstBarrelGame.PlayBarrelCrashSound))
            .Call(TOP_LANDS, nameof(CorvelleFirstBarrelGame.PlayDestroySound))
            .Call(TOP_LANDS, nameof(CorvelleFirstBarrelGame.FirstTrigger))
            .Call(MIDDLE_TIER_LANDS, nameof(CorvelleFirstBarrelGame.SecondTrigger))
            .Call(LOWEST_TIER_LANDS, nameof(CorvelleFirstBarrelGame.ThirdTrigger));
    }

    /// <summary>The top of a barrel, and where and when the thing on it lands as the stack tumbles.</summary>
    /// <param name="LandsAfter">Seconds after the wedge was pulled out.</param>
    private sealed record BarrelTop(float X, float Y, float LandingX, float LandsAfter);
}
