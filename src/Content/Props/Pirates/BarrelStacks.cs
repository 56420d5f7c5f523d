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

    // What happens during the crash, in seconds after the wedge was pulled out.
    private const float SOUND_BEGINS = 0.05f;
    private const float BARRELS_LEAN = 0.1f;
    private const float BARRELS_FALL = 0.4f;
    private const float BARRELS_LIE = 0.75f;
    private const float DUST_SETTLES = 1.3f;
    private const float BARRELS_RETURN = 6;
    private const float DUST_RETURNS = BARRELS_RETURN - 0.05f;
    private const float DUST_SETTLES_AGAIN = BARRELS_RETURN + 0.4f;
    private const float STACK_IS_WHOLE = BARRELS_RETURN + RISE_SECONDS;
    private const float WEDGE_RETURNS = BARRELS_RETURN + 0.6f;

    private const float FALL_SECONDS = 0.35f;
    private const float RISE_SECONDS = 0.3f;
    private const float LANDING_Y = 34; // pixels below the foot of the stack

    // The things on the barrels land tier by tier, those of the two lower tiers only when the barrels lie already.
    private static readonly Tier _topTier = new(Y: -303, LandsAfter: 0.45f);
    private static readonly Tier _middleTier = new(Y: -202, LandsAfter: 0.8f);
    private static readonly Tier _lowestTier = new(Y: -101, LandsAfter: 1.15f);

    private static readonly BarrelTop[] _tops =
    [
        new("Place 1", _topTier, X: 0, LandingX: 70),
        new("Place 2", _middleTier, X: -70, LandingX: -20),
        new("Place 3", _middleTier, X: 70, LandingX: 150),
        new("Place 4", _lowestTier, X: -126, LandingX: -240),
        new("Place 5", _lowestTier, X: 126, LandingX: 250),
    ];

    private static readonly (string Name, float X)[] _dustClouds = [("Dust -90", -90), ("Dust 120", 120)];

    private static readonly Asset<AnimatorController> _tumbling = new("Animations/Barrel stack", () =>
    {
        var controller = new AnimatorController();
        AnimatorState stacked = controller.AddState(Stacked());
        controller.AddState(Crashing()).LeadsTo(stacked);
        return controller;
    });

    /// <summary>Adds the component that breaks the bottles, at each visit. The game finds this field by itself.</summary>
    private static readonly Fitting _breaking = Fitting.AtEachVisit<CorvelleFirstBarrelGame>(STACK, (stack, props) =>
    {
        stack.barrelCrashes = Sounds.ShipDeck.BarrelsTumble;
        stack.breakBottles = Sounds.ShipDeck.BottlesBreak;
        stack.firstSocket = FindSocketsOn(_topTier)[0];
        stack.secondSockets = FindSocketsOn(_middleTier);
        stack.thirdSockets = FindSocketsOn(_lowestTier);

        Socket[] FindSocketsOn(Tier tier) => [.. _tops.Where(top => top.Tier == tier).Select(top => props.Find<Socket>(top.Mark))];
    });

    /// <returns>The holders on the barrels, tier by tier from the top.</returns>
    public static Holder[] AddBarrelStack(this Stage room, float x, float y)
    {
        Piece stack = room.AddFurniture(STACK, x, y, shadowRadius: 170).FindableAs(STACK);
        Piece barrels = stack.Put(BarrelsWhole).Named(BARRELS);
        Holder[] holders = Array.ConvertAll(_tops, stack.AddHolder);
        foreach ((string name, float dustX) in _dustClouds) stack.Put(BarrelDust, dustX, 16).Named(name).Hidden();

        Animator animator = stack.Add<Animator>();
        animator.Controller = _tumbling;
        Piece wedge = stack.AddGroup(WEDGE, 190, 4).Layers(BarrelWedge);
        wedge.Pressed().Sounds(Sounds.Tap.Pop).Event.WireCall(() => animator.Play(CRASH_STATE));
        barrels.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Hops(wedge, height: 22); // the hop shows a child what to pull out
        return holders;
    }

    /// <summary>Makes a bottle that breaks when the stack tumbles.</summary>
    public static Toy NewBottle(Picture whole, Picture broken) =>
        Toy.FromPicture(whole, Stuff.Glass).Breaks(Sounds.Break.Glass, broken).SoundsWhenTapped(Sounds.Tap.Glass);

    private static Holder AddHolder(this Piece stack, BarrelTop top)
    {
        Holder holder = stack.AddSpot(top.X, top.Tier.Y, SocketTagValues.SHELF);
        holder.Named(top.Name).FindableAs(top.Mark);
        return holder;
    }

    /// <summary>Makes the clip that shows the whole stack, with everything in its place.</summary>
    private static AnimationClip Stacked()
    {
        var clip = new AnimationClip(CorvelleFirstBarrelGame.STACKED_STATE);
        clip.Sprite(BARRELS, (0, BarrelsWhole.Value)).Active(WEDGE, (0, true));
        foreach ((string name, _) in _dustClouds) clip.Active(name, (0, false));
        foreach (BarrelTop top in _tops) clip.Position(top.Name, (0, top.Position));
        return clip;
    }

    /// <summary>Makes the clip in which the barrels tumble, lie for some seconds, and roll back.</summary>
    private static AnimationClip Crashing()
    {
        var clip = new AnimationClip(CRASH_STATE) { Length = WEDGE_RETURNS };
        clip.Active(WEDGE, (0, false));
        TumbleBarrels(clip);
        foreach ((string name, _) in _dustClouds) RaiseDust(clip, name);
        foreach (BarrelTop top in _tops) DropFrom(clip, top);

        clip.Call(SOUND_BEGINS, nameof(CorvelleFirstBarrelGame.PlayBarrelCrashSound));
        clip.Call(_topTier.LandsAfter, nameof(CorvelleFirstBarrelGame.PlayDestroySound));

        // Each trigger breaks the bottles of one tier.
        clip.Call(_topTier.LandsAfter, nameof(CorvelleFirstBarrelGame.FirstTrigger));
        clip.Call(_middleTier.LandsAfter, nameof(CorvelleFirstBarrelGame.SecondTrigger));
        clip.Call(_lowestTier.LandsAfter, nameof(CorvelleFirstBarrelGame.ThirdTrigger));
        return clip;
    }

    private static void TumbleBarrels(AnimationClip clip) => clip.Sprite(
        BARRELS,
        (0, BarrelsWhole.Value),
        (BARRELS_LEAN, BarrelsTumbling1.Value),
        (BARRELS_FALL, BarrelsTumbling2.Value),
        (BARRELS_LIE, BarrelsTumbled.Value),
        (BARRELS_RETURN, BarrelsTumbling2.Value),
        (BARRELS_RETURN + RISE_SECONDS / 2, BarrelsTumbling1.Value),
        (STACK_IS_WHOLE, BarrelsWhole.Value));

    /// <summary>Shows a cloud of dust when the barrels have fallen, and once more while they roll back.</summary>
    private static void RaiseDust(AnimationClip clip, string cloud) => clip.Active(
        cloud, (0, false), (BARRELS_LIE, true), (DUST_SETTLES, false), (DUST_RETURNS, true), (DUST_SETTLES_AGAIN, false));

    /// <summary>Lets the holder on a barrel fall to the ground, with the thing in it, and rise again with the barrels.</summary>
    private static void DropFrom(AnimationClip clip, BarrelTop top)
    {
        Vector2 up = top.Position;
        Vector2 down = Board.Offset(top.LandingX, LANDING_Y);
        float landsAfter = top.Tier.LandsAfter;
        clip.Position(top.Name, (0, up), (landsAfter - FALL_SECONDS, up), (landsAfter, down, Ease.InQuad),
            (BARRELS_RETURN, down), (STACK_IS_WHOLE, up, Ease.OutBack));
    }

    /// <summary>Barrels that stand side by side.</summary>
    /// <param name="Y">The y of their tops, in pixels from the foot of the stack.</param>
    /// <param name="LandsAfter">Seconds from when the wedge is pulled out until the things on these barrels hit the ground.</param>
    private sealed record Tier(float Y, float LandsAfter);

    /// <summary>The top of a barrel, on which a thing can stand.</summary>
    /// <param name="Name">The name of its holder, by which the animation finds it.</param>
    /// <param name="LandingX">Where the thing lands as the stack tumbles.</param>
    private sealed record BarrelTop(string Name, Tier Tier, float X, float LandingX)
    {
        /// <summary>The name by which the holder is found at each visit.</summary>
        public string Mark => $"{STACK}/{Name}";

        public Vector2 Position => Board.Offset(X, Tier.Y);
    }
}
