using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>
/// A bunny that shows the next of its five tricks at each touch. Whoever pulls at it gets another bunny, which is a toy.
/// </summary>
public static class HoppingBunnies
{
    // The parts that the tricks move, by their paths below the bunny.
    private const string BODY = "Body";
    private const string LOOK = "Body/Look";

    private const float MIDDLE_HEIGHT = 42; // pixels from the bunny's feet up to the point about which it turns over
    private const float HOP = 1.3f; // units from the bunny's home to where it hops

    /// <summary>
    /// The five tricks, after a clip in which the bunny sits at home. <see cref="CorvelleSecondBunnyHopp"/> knows their names, and plays
    /// them in this order. Each begins where the one before has ended.
    /// </summary>
    private static readonly Asset<AnimatorController> _tricks = new("Animations/Hopping bunny", () =>
    {
        AnimationClip[] clips =
        [
            NewTrick("At home", startX: 0, new Pose(BunnySit, Seconds: 1)),

            // Hops to the right.
            NewTrick("BunnyAnimation", startX: 0,
                new(BunnyCrouch, 0.12f), new(BunnyLeap, 0.16f, EndX: HOP / 2, EndHeight: 0.3f), new(BunnyLeap, 0.16f, EndX: HOP),
                new(BunnyLand, 0.12f), new(BunnySit, 0.1f)),

            // Jumps high up, and lands at the same place.
            NewTrick("BunnyAnimation2", startX: HOP,
                new(BunnyCrouch, 0.16f), new(BunnyStretch, 0.1f, EndHeight: 0.1f), new(BunnyJump, 0.24f, EndHeight: 1),
                new(BunnyJump, 0.2f, EndHeight: 0.1f), new(BunnyStretch, 0.14f), new(BunnySit, 0.1f)),

            // Turns a somersault back home.
            NewTrick("BunnyAnimation3", startX: HOP,
                new(BunnyCrouch, 0.16f), new(BunnyBall, 0.24f, EndX: HOP / 2, EndHeight: 0.5f, Turn: 180),
                new(BunnyBall, 0.24f, EndX: 0, Turn: 180), new(BunnyLand, 0.12f), new(BunnySit, 0.1f)),

            // Dances.
            NewTrick("BunnyAnimation4", startX: 0,
                new(BunnyDanceLeft, 0.2f), new(BunnyDanceRight, 0.2f), new(BunnyDanceLeft, 0.2f), new(BunnyDanceRight, 0.2f),
                new(BunnyDanceLeft, 0.2f), new(BunnyDanceRight, 0.2f), new(BunnySit, 0.1f)),

            // Stands up and waves.
            NewTrick("BunnyAnimation5", startX: 0,
                new(BunnyStretch, 0.3f), new(BunnyWave1, 0.22f), new(BunnyWave2, 0.22f), new(BunnyWave1, 0.22f), new(BunnyWave2, 0.22f),
                new(BunnySit, 0.1f)),
        ];
        var controller = new AnimatorController();
        foreach (AnimationClip clip in clips) controller.AddState(clip);
        return controller;
    });

    private static readonly Asset<GameObject> _toy = Toy.Template("White rabbit", () => SittingAnimals.New(
        "White rabbit", Sounds.Pet.RabbitSqueaks, size: 1, BunnySit, BunnyStretch, BunnyWave1, BunnyDanceLeft, BunnyDanceRight));

    /// <summary>Adds a bunny, with its feet at this position. Its tricks need room to the right.</summary>
    public static void AddHoppingBunny(this Stage room, float x, float y)
    {
        Piece bunny = room.AddPivot("Bunny's lawn", x, y).AddGroup("Bunny").DrawnAsIfAtY(y).LitByLamps()
            .CastsShadow(radiusX: 44, radiusY: 6);

        // The bunny itself moves to the side, with its shadow. Its body jumps and turns about its middle.
        bunny.AddPivot(BODY, 0, -MIDDLE_HEIGHT).Put(BunnySit, 0, MIDDLE_HEIGHT).Named("Look");
        bunny.Eats().TouchArea(0, -56, width: 110, height: 116).Pressed().Sounds(Sounds.Pet.Jump).Sounds(Sounds.Pet.RabbitSqueaks);
        bunny.Clickable.inputCoolDown = 0.7f; // seconds until the next touch counts, so that something of each trick is seen
        bunny.Add<Animator>().Controller = _tricks;
        bunny.CanBePulledOut(_toy).Add<CorvelleSecondBunnyHopp>();
    }

    /// <summary>Makes the animation of a trick out of a few poses.</summary>
    /// <param name="startX">Where the bunny begins, in units to the right of its home.</param>
    /// <param name="poses">The poses one after another.</param>
    private static AnimationClip NewTrick(string name, float startX, params Pose[] poses)
    {
        float standingHeight = Board.Units(MIDDLE_HEIGHT);
        float time = 0;
        float x = startX;
        float angle = 0;
        List<Key<Vector2>> positions = [(0, new Vector2(startX, 0))];
        List<Key<float>> heights = [(0, standingHeight)];
        List<Key<float>> angles = [(0, 0)];
        List<Key<Sprite?>> looks = [];
        foreach (Pose pose in poses)
        {
            looks.Add((time, pose.Look.Value));
            time += pose.Seconds;
            x = pose.EndX ?? x;
            angle += pose.Turn;
            positions.Add((time, new Vector2(x, 0), Ease.Linear));
            heights.Add((time, standingHeight + pose.EndHeight));
            angles.Add((time, angle, Ease.Linear));
        }
        return new AnimationClip(name)
            .Position(AnimationClip.ITSELF, [.. positions]).Y(BODY, [.. heights]).Angle(BODY, [.. angles]).Sprite(LOOK, [.. looks]);
    }

    /// <summary>A part of a trick in which the bunny shows one picture, while it moves evenly to a point.</summary>
    /// <param name="EndX">Where the bunny is at the end of the pose, in units to the right of its home. Null: where it was.</param>
    /// <param name="EndHeight">How high it is then, in units above the ground.</param>
    /// <param name="Turn">The degrees by which it turns over meanwhile.</param>
    private sealed record Pose(Picture Look, float Seconds, float? EndX = null, float EndHeight = 0, float Turn = 0);
}
