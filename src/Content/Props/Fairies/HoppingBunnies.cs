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
    /// The five tricks, after a clip in which the bunny sits at home. <see cref="CorvelleSecondBunnyHopp"/> plays the tricks by their
    /// names. Each begins where the one before has ended.
    /// </summary>
    private static readonly Asset<AnimatorController> _tricks = new("Animations/Hopping bunny", () =>
    {
        AnimationClip[] clips =
        [
            NewTrick("At home", 0, (BunnySit, 1, 0, 0)),
            NewTrick("BunnyAnimation", 0, (BunnyCrouch, 0.12f, 0, 0), (BunnyLeap, 0.16f, HOP / 2, 0.3f), (BunnyLeap, 0.16f, HOP, 0),
                (BunnyLand, 0.12f, HOP, 0), (BunnySit, 0.1f, HOP, 0)),
            NewTrick("BunnyAnimation2", HOP, (BunnyCrouch, 0.16f, HOP, 0), (BunnyStretch, 0.1f, HOP, 0.1f), (BunnyJump, 0.24f, HOP, 1),
                (BunnyJump, 0.2f, HOP, 0.1f), (BunnyStretch, 0.14f, HOP, 0), (BunnySit, 0.1f, HOP, 0)),
            NewTrick("BunnyAnimation3", HOP, (BunnyCrouch, 0.16f, HOP, 0), (BunnyBall, 0.24f, HOP / 2, 0.5f), (BunnyBall, 0.24f, 0, 0),
                (BunnyLand, 0.12f, 0, 0), (BunnySit, 0.1f, 0, 0)),
            NewTrick("BunnyAnimation4", 0, (BunnyDanceLeft, 0.2f, 0, 0), (BunnyDanceRight, 0.2f, 0, 0), (BunnyDanceLeft, 0.2f, 0, 0),
                (BunnyDanceRight, 0.2f, 0, 0), (BunnyDanceLeft, 0.2f, 0, 0), (BunnyDanceRight, 0.2f, 0, 0), (BunnySit, 0.1f, 0, 0)),
            NewTrick("BunnyAnimation5", 0, (BunnyStretch, 0.3f, 0, 0), (BunnyWave1, 0.22f, 0, 0), (BunnyWave2, 0.22f, 0, 0),
                (BunnyWave1, 0.22f, 0, 0), (BunnyWave2, 0.22f, 0, 0), (BunnySit, 0.1f, 0, 0)),
        ];
        var controller = new AnimatorController();
        foreach (AnimationClip clip in clips) controller.AddState(clip);
        return controller;
    });

    private static readonly Asset<GameObject> _toy = Toy.Template("White rabbit", () => SittingAnimals.New(
        "White rabbit", Sounds.Pet.Rabbit, size: 1, BunnySit, BunnyStretch, BunnyWave1, BunnyDanceLeft, BunnyDanceRight));

    /// <summary>Adds a bunny, with its feet at this position. It hops up to 130 pixels to the right, and back.</summary>
    public static void AddHoppingBunny(this Stage room, float x, float y)
    {
        Piece bunny = room.AddPivot("Bunny's lawn", x, y).AddGroup("Bunny").DrawnAsIfAtY(y).LitByLamps()
            .CastsShadow(radiusX: 44, radiusY: 6);
        bunny.AddPivot(BODY, 0, -MIDDLE_HEIGHT).Put(BunnySit, 0, MIDDLE_HEIGHT).Named("Look");
        bunny.Eats().TouchArea(0, -56, width: 110, height: 116).Pressed().Sounds(Sounds.Pet.Jump).Sounds(Sounds.Pet.Rabbit);
        bunny.Clickable.inputCoolDown = 0.7f; // seconds until the next touch counts, so that each trick is seen
        bunny.Add<Animator>().Controller = _tricks;
        bunny.CanBePulledOut(_toy).Add<CorvelleSecondBunnyHopp>();
    }

    /// <summary>Makes the animation of a trick out of a few poses.</summary>
    /// <param name="startX">Where the bunny begins, in units to the right of its home.</param>
    /// <param name="poses">
    /// The poses one after another. Each has a picture, the seconds for which it is shown, and where the bunny is at their end: in units to
    /// the right of its home, and above the ground.
    /// </param>
    private static AnimationClip NewTrick(
        string name, float startX, params (Picture Look, float Seconds, float EndX, float EndHeight)[] poses)
    {
        float time = 0;
        float angle = 0;
        float standingHeight = Board.Units(MIDDLE_HEIGHT);
        List<Key<Vector2>> positions = [(0, new Vector2(startX, 0))];
        List<Key<float>> heights = [(0, standingHeight)];
        List<Key<float>> angles = [(0, 0)];
        List<Key<Sprite?>> looks = [];
        foreach ((Picture look, float seconds, float endX, float endHeight) in poses)
        {
            looks.Add((time, look.Value));
            time += seconds;
            positions.Add((time, new Vector2(endX, 0), Ease.Linear));
            heights.Add((time, standingHeight + endHeight));
            if (look == BunnyBall) angle += 180; // two of these poses are a somersault
            angles.Add((time, angle, Ease.Linear));
        }
        return new AnimationClip(name)
            .Position("", [.. positions]).Y(BODY, [.. heights]).Angle(BODY, [.. angles]).Sprite(LOOK, [.. looks]);
    }
}
