using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// A reindeer for a <see cref="Sleighs">sleigh</see>. Its body, head, tail and legs are pictures of their own, which turn about their
/// joints. So it can stand, scrape the snow, rear up, run and fly.
/// </summary>
internal static class Reindeer
{
    private static readonly Color _farLegColor = Color.Hex(0xe6d6ce);

    private const float HOOF_Y = 106; // pixels from the middle of the reindeer down to its hoofs
    private const float BLEND_SECONDS = 0.2f; // from one movement to the next

    // The names by which the movements find the parts.
    private const string BODY = "Body";
    private const string HEAD = "Head";
    private const string TAIL = "Tail";
    private const string HIND_LEG = "Hind leg";
    private const string FAR_HIND_LEG = "Far hind leg";
    private const string FORELEG = "Foreleg";
    private const string FAR_FORELEG = "Far foreleg";
    private const string SHANK = "Shank"; // the lower part of each leg

    // Each leg has two angles: its own, and that of its shank.
    //                                          hind leg, far hind leg, foreleg, far foreleg
    private static readonly Pose _standing = new((0, 0), (0, 0), (0, 0), (0, 0), Head: 0, Tail: 0, Body: 0);
    private static readonly Pose _scraping = new((0, 0), (0, 0), (-34, 70), (0, 0), Head: 16, Tail: 30, Body: 0);
    private static readonly Pose _rearing = new((20, 0), (14, 0), (-70, 96), (-46, 80), Head: 10, Tail: 40, Body: -16);
    private static readonly Pose _stretched = new((46, 20), (20, 40), (-58, 20), (-30, 60), Head: -6, Tail: 20, Body: -4);
    private static readonly Pose _gathered = new((-30, 60), (-8, 40), (34, 40), (8, 30), Head: 6, Tail: -10, Body: 4);
    private static readonly Pose _floating = new((52, 44), (40, 50), (-64, 84), (-50, 78), Head: -8, Tail: 24, Body: -6);
    private static readonly Pose _bobbing = new((46, 50), (46, 44), (-58, 78), (-56, 84), Head: -4, Tail: 14, Body: -3);

    /// <summary>The movements. <see cref="SantaVehicleTask"/> starts them by these names.</summary>
    private static readonly Asset<AnimatorController> _moves = new("Animations/Reindeer", () =>
    {
        var moves = new AnimatorController();
        moves.AddState(NewClip("Standing", loops: true, (0, _standing), (1, _standing))); // the first state is the one at the beginning
        AddMove(NewClip("Idle1", loops: true, (0, _standing), (1, _standing)));
        AddMove(NewClip(
            "Idle2", loops: false, (0, _standing), (0.3f, _scraping), (0.6f, _standing), (0.9f, _scraping), (1.3f, _standing)));
        AddMove(NewClip("Idle3", loops: false, (0, _standing), (0.4f, _rearing), (1, _rearing), (1.4f, _standing)));
        AddMove(NewClip("Run", loops: true, (0, _stretched), (0.22f, _gathered), (0.44f, _stretched)));
        AddMove(NewClip("Float", loops: true, (0, _floating), (0.7f, _bobbing), (1.4f, _floating)));
        return moves;

        void AddMove(AnimationClip clip) => moves.AddTriggeredState(clip, BLEND_SECONDS);
    });

    /// <summary>Adds a reindeer. A touch makes it wobble and snort, and it can be fed.</summary>
    /// <param name="x">The middle of the reindeer.</param>
    /// <param name="y">The height of its hoofs.</param>
    /// <param name="withScarf">Whether the reindeer wears a scarf.</param>
    /// <returns>The component that plays its movements.</returns>
    public static Animator AddReindeer(this Piece sleigh, float x, float y, bool withScarf)
    {
        Piece reindeer = sleigh.AddGroup("Reindeer", x, y - HOOF_Y);
        Piece body = reindeer.AddPivot(BODY);
        body.AddFarLeg(FAR_HIND_LEG, ReindeerThigh, -50, 12);
        body.AddFarLeg(FAR_FORELEG, ReindeerLeg, 56, 14);
        body.AddPivot(TAIL, -90, -12).Put(ReindeerTail);
        body.AddLeg(HIND_LEG, ReindeerThigh, -62, 14);
        body.AddLeg(FORELEG, ReindeerLeg, 44, 16);
        body.Put(ReindeerBody);
        body.Put(ReindeerHarness, 4, 0);
        if (withScarf) body.Put(ReindeerScarf, 76, -48);
        Piece head = body.AddPivot(HEAD, 80, -66);
        head.Put(ReindeerHead);
        head.Put(ReindeerEye, 22, -28);
        reindeer.Eats().Pressed().Wobbles().Sounds(Sounds.CalledVehicle.ReindeerSnorts);

        Animator animator = reindeer.Add<Animator>();
        animator.Controller = _moves;
        return animator;
    }

    /// <summary>Adds a leg of two parts, which bends at the knee. The position is that of the hip or the shoulder.</summary>
    private static Piece AddLeg(this Piece body, string name, Picture upperLeg, float x, float y)
    {
        Piece leg = body.AddPivot(name, x, y);
        leg.Put(upperLeg);
        leg.AddPivot(SHANK, 0, 40).Put(ReindeerShank); // its pivot is at the knee
        return leg;
    }

    /// <summary>Adds a leg on the side that faces away, which is drawn darker.</summary>
    private static void AddFarLeg(this Piece body, string name, Picture upperLeg, float x, float y) =>
        body.AddLeg(name, upperLeg, x, y).Tinted(_farLegColor);

    /// <summary>Makes a movement that goes from one pose to the next.</summary>
    /// <param name="poses">Each pose, and the time in seconds at which the reindeer is in it.</param>
    private static AnimationClip NewClip(string name, bool loops, params (float Time, Pose Pose)[] poses)
    {
        var clip = new AnimationClip(name) { Loops = loops };
        AnimatePart(BODY, pose => pose.Body);
        AnimatePart($"{BODY}/{HEAD}", pose => pose.Head);
        AnimatePart($"{BODY}/{TAIL}", pose => pose.Tail);
        AnimateLeg(HIND_LEG, pose => pose.HindLeg);
        AnimateLeg(FAR_HIND_LEG, pose => pose.FarHindLeg);
        AnimateLeg(FORELEG, pose => pose.Foreleg);
        AnimateLeg(FAR_FORELEG, pose => pose.FarForeleg);
        return clip;

        void AnimateLeg(string leg, Func<Pose, (float Leg, float Shank)> getAngles)
        {
            AnimatePart($"{BODY}/{leg}", pose => getAngles(pose).Leg);
            AnimatePart($"{BODY}/{leg}/{SHANK}", pose => getAngles(pose).Shank);
        }

        // The angles of a pose are clockwise, and those of a clip counter-clockwise.
        void AnimatePart(string path, Func<Pose, float> getAngle) =>
            clip.Angle(path, [.. poses.Select(key => new Key<float>(key.Time, -getAngle(key.Pose)))]);
    }

    /// <summary>
    /// The angles of all parts, in degrees clockwise. Each leg has two: that of the whole leg, and how far its shank is bent at the knee.
    /// The far legs are those on the side that faces away.
    /// </summary>
    private sealed record Pose(
        (float Leg, float Shank) HindLeg, (float Leg, float Shank) FarHindLeg,
        (float Leg, float Shank) Foreleg, (float Leg, float Shank) FarForeleg,
        float Head, float Tail, float Body);
}
