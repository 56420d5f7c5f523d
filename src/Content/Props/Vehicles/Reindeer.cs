using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A reindeer of many parts, which trots, floats, scratches the snow and rears up.</summary>
internal static class Reindeer
{
    private static readonly Color _far = Color.Hex(0xe6d6ce);

    private const float HOOFS = 106; // below its middle
    private const string HIND = "Body/Hind leg";
    private const string FAR_HIND = "Body/Far hind leg";
    private const string FORE = "Body/Foreleg";
    private const string FAR_FORE = "Body/Far foreleg";

    // Degrees, clockwise: of each leg and its shank, the head, the tail, and all of it.
    private static readonly Pose _standing = new((0, 0), (0, 0), (0, 0), (0, 0), 0, 0, 0);
    private static readonly Pose _scraping = new((0, 0), (0, 0), (-34, 70), (0, 0), 16, 30, 0);
    private static readonly Pose _rearing = new((20, 0), (14, 0), (-70, 96), (-46, 80), 10, 40, -16);
    private static readonly Pose _stretched = new((46, 20), (20, 40), (-58, 20), (-30, 60), -6, 20, -4);
    private static readonly Pose _gathered = new((-30, 60), (-8, 40), (34, 40), (8, 30), 6, -10, 4);
    private static readonly Pose _floating = new((52, 44), (40, 50), (-64, 84), (-50, 78), -8, 24, -6);
    private static readonly Pose _bobbing = new((46, 50), (46, 44), (-58, 78), (-56, 84), -4, 14, -3);

    private static readonly Asset<AnimatorController> _moves = new("Animations/Reindeer", () =>
    {
        var moves = new AnimatorController();
        moves.AddState(Clip("Standing", loops: true, (0, _standing), (1, _standing)));
        moves.AddTriggeredState(Clip("Idle1", loops: true, (0, _standing), (1, _standing)), BLEND);
        moves.AddTriggeredState(
            Clip("Idle2", loops: false, (0, _standing), (0.3f, _scraping), (0.6f, _standing), (0.9f, _scraping), (1.3f, _standing)), BLEND);
        moves.AddTriggeredState(Clip("Idle3", loops: false, (0, _standing), (0.4f, _rearing), (1, _rearing), (1.4f, _standing)), BLEND);
        moves.AddTriggeredState(Clip("Run", loops: true, (0, _stretched), (0.22f, _gathered), (0.44f, _stretched)), BLEND);
        moves.AddTriggeredState(Clip("Float", loops: true, (0, _floating), (0.7f, _bobbing), (1.4f, _floating)), BLEND);
        return moves;
    });

    private const float BLEND = 0.2f; // seconds

    /// <param name="x">Of its middle, and <paramref name="y"/> where it stands.</param>
    public static Animator AddReindeer(this Piece sleigh, float x, float y, bool withScarf)
    {
        Piece reindeer = sleigh.Thing("Reindeer", x, y - HOOFS);
        Piece body = reindeer.Joint("Body");
        Leg("Far hind leg", ReindeerThigh, -50, 12, isFar: true);
        Leg("Far foreleg", ReindeerLeg, 56, 14, isFar: true);
        body.Joint("Tail", -90, -12).Put(ReindeerTail);
        Leg("Hind leg", ReindeerThigh, -62, 14, isFar: false);
        Leg("Foreleg", ReindeerLeg, 44, 16, isFar: false);
        body.Put(ReindeerBody);
        body.Put(ReindeerHarness, 4, 0);
        if (withScarf) body.Put(ReindeerScarf, 76, -48);
        Piece head = body.Joint("Head", 80, -66);
        head.Put(ReindeerHead);
        head.Put(ReindeerEye, 22, -28);
        reindeer.Eats().Pressed().Wobbles().Sounds(Sounds.Called.Snort);

        Animator animator = reindeer.Add<Animator>();
        animator.Controller = _moves;
        return animator;

        void Leg(string name, Picture thigh, float legX, float legY, bool isFar)
        {
            Piece leg = body.Joint(name, legX, legY);
            Piece upper = leg.Put(thigh);
            Piece lower = leg.Joint("Shank", 0, 40).Put(ReindeerShank);
            if (!isFar) return;
            upper.Tinted(_far);
            lower.Tinted(_far);
        }
    }

    private static AnimationClip Clip(string name, bool loops, params (float Time, Pose Pose)[] poses)
    {
        var clip = new AnimationClip(name) { Loops = loops };
        Turn("Body", pose => pose.Whole);
        Turn("Body/Head", pose => pose.Head);
        Turn("Body/Tail", pose => pose.Tail);
        Leg(HIND, pose => pose.Hind);
        Leg(FAR_HIND, pose => pose.FarHind);
        Leg(FORE, pose => pose.Fore);
        Leg(FAR_FORE, pose => pose.FarFore);
        return clip;

        void Leg(string path, Func<Pose, (float Leg, float Shank)> angles)
        {
            Turn(path, pose => angles(pose).Leg);
            Turn($"{path}/Shank", pose => angles(pose).Shank);
        }

        void Turn(string path, Func<Pose, float> angle) =>
            clip.Angle(path, [.. poses.Select(key => new Key<float>(key.Time, -angle(key.Pose)))]);
    }

    private sealed record Pose(
        (float, float) Hind, (float, float) FarHind, (float, float) Fore, (float, float) FarFore, float Head, float Tail, float Whole);
}
