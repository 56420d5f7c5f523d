using Content.Animals;
using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>A bunny that knows five tricks, and shows the next one at each touch.</summary>
public static class HoppingBunnies
{
    private const string BODY = "Body";
    private const string LOOK = "Body/Look";
    private const float MIDDLE = 42; // pixels above its feet
    private const float HOP = 1.3f; // units
    private const float LISTENS_AGAIN = 0.7f; // seconds after a touch

    private static readonly Asset<AnimatorController> _tricks = new("Animations/Hopping bunny", () =>
    {
        var controller = new AnimatorController();
        AnimationClip[] clips = // but for the first, the bunny plays them by these names
        [
            Trick("At home", 0, (BunnySit, 1, 0, 0)),
            Trick("BunnyAnimation", 0, (BunnyCrouch, 0.12f, 0, 0), (BunnyLeap, 0.16f, HOP / 2, 0.3f), (BunnyLeap, 0.16f, HOP, 0),
                (BunnyLand, 0.12f, HOP, 0), (BunnySit, 0.1f, HOP, 0)),
            Trick("BunnyAnimation2", HOP, (BunnyCrouch, 0.16f, HOP, 0), (BunnyStretch, 0.1f, HOP, 0.1f), (BunnyJump, 0.24f, HOP, 1),
                (BunnyJump, 0.2f, HOP, 0.1f), (BunnyStretch, 0.14f, HOP, 0), (BunnySit, 0.1f, HOP, 0)),
            Trick("BunnyAnimation3", HOP, (BunnyCrouch, 0.16f, HOP, 0), (BunnyBall, 0.24f, HOP / 2, 0.5f), (BunnyBall, 0.24f, 0, 0),
                (BunnyLand, 0.12f, 0, 0), (BunnySit, 0.1f, 0, 0)),
            Trick("BunnyAnimation4", 0, [.. Enumerable.Range(0, 6).Select(step =>
                (step % 2 == 0 ? BunnyDanceLeft : BunnyDanceRight, 0.2f, 0f, 0f)), (BunnySit, 0.1f, 0, 0)]),
            Trick("BunnyAnimation5", 0, (BunnyStretch, 0.3f, 0, 0), (BunnyWave1, 0.22f, 0, 0), (BunnyWave2, 0.22f, 0, 0),
                (BunnyWave1, 0.22f, 0, 0), (BunnyWave2, 0.22f, 0, 0), (BunnySit, 0.1f, 0, 0)),
        ];
        foreach (AnimationClip clip in clips) controller.AddState(clip);
        return controller;
    });

    private static readonly Asset<GameObject> _toy = Toy.Template("White rabbit", () =>
        SittingAnimals.New("White rabbit", Sounds.Pet.Rabbit, size: 1, BunnySit, BunnyStretch, BunnyWave1, BunnyDanceLeft, BunnyDanceRight));

    /// <summary>It hops up to 130 pixels to the right of there, and back.</summary>
    public static void AddHoppingBunny(this Stage room, float x, float y)
    {
        Piece bunny = room.Joint("Bunny's lawn", x, y).Thing("Bunny").AtDepth(y).Lit().Shadow(44, 6);
        bunny.Joint(BODY, 0, -MIDDLE).Put(BunnySit, 0, MIDDLE).Named("Look");
        bunny.Eats().TouchArea(0, -56, 110, 116).Pressed().Sounds(Sounds.Pet.Jump).Sounds(Sounds.Pet.Rabbit);
        bunny.Clickable.inputCoolDown = LISTENS_AGAIN;
        bunny.Add<Animator>().Controller = _tricks;
        bunny.ComesAlong(_toy).Add<CorvelleSecondBunnyHopp>();
    }

    /// <param name="x">Where it begins, in units from home.</param>
    /// <param name="poses">Each with its picture, its seconds, and where it is after these.</param>
    private static AnimationClip Trick(string name, float x, params (Picture Look, float Seconds, float X, float Height)[] poses)
    {
        float time = 0;
        float turned = 0;
        float standing = Board.Units(MIDDLE);
        List<Key<Vector2>> ways = [(0, new Vector2(x, 0))];
        List<Key<float>> heights = [(0, standing)];
        List<Key<float>> turns = [(0, 0)];
        List<Key<Sprite?>> looks = [];
        foreach ((Picture look, float seconds, float to, float height) in poses)
        {
            looks.Add((time, look.Value));
            time += seconds;
            ways.Add((time, new Vector2(to, 0), Ease.Linear));
            heights.Add((time, standing + height));
            if (look == BunnyBall) turned += 180; // rolled up, it turns over
            turns.Add((time, turned, Ease.Linear));
        }
        return new AnimationClip(name)
            .Position("", [.. ways]).Y(BODY, [.. heights]).Angle(BODY, [.. turns]).Sprite(LOOK, [.. looks]);
    }
}
